#pragma once

#include "tools/sound/Band.h"

/// Tones, bursts of noise or notes that a sound is made of.
struct Layer {
    /// A number that is drawn anew between two ends each time.
    struct Range {
        double low, high;
    };
    std::string source; ///< tone, noise, or an instrument of the band

    Range at{0, 0};                 ///< seconds
    Range every{0, 0};              ///< in a loop, seconds from one to the next
    Range times{1, 1}, gap{.1, .1}; ///< how many follow each other each time, and how soon
    Range pitch{440, 440};          ///< hertz; of noise the middle
    Range glide{1, 1};              ///< the pitch at the end, as a factor
    Range rise{.003, .003};         ///< seconds to full loudness
    Range fall{.2, .2};             ///< and back to silence
    Range level{0, 0};              ///< decibels
    Range pan{0, 0};                ///< -1 left to 1 right
    Range width{1, 1};              ///< of noise: octaves
    Range bright{0, 0};             ///< of a tone: how loud each overtone is, against the one below
    Range beat{0, 0};               ///< of a tone: how many times a second it comes and goes
};

/// A short sound, or the sound of a place that goes on for ever.
struct Effect {
    std::string name;
    double loudness = -20; ///< LUFS
    double loop = 0;       ///< seconds; 0 is heard once
    std::vector<Layer> layers;

    /// All that a file describes. Throws an Error that names file and line.
    static std::vector<Effect> read(const std::filesystem::path& path);

    Wave render(Band& band) const;
};
