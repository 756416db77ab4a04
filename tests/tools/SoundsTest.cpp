#include "engine/audio/VorbisReader.h"
#include "engine/content/Content.h"
#include "tools/sound/Effect.h"

#include <gtest/gtest.h>

namespace fs = std::filesystem;

/// A sound as players have it.
static Wave decoded(const fs::path& file) {
    engine::VorbisReader reader(file);
    std::vector<engine::VorbisReader::Frame> frames(size_t(reader.length()));
    reader.read(frames.data(), frames.size());
    Wave wave(double(frames.size()) / Wave::rate);
    wave.lengthen(frames.size());
    for (size_t i = 0; i < frames.size(); i++)
        wave.left[i] = float(frames[i][0]) / 32768, wave.right[i] = float(frames[i][1]) / 32768;
    return wave;
}

static void expectLoudness(const fs::path& file, double promised, double seconds) {
    constexpr double heard = 0.5; // decibels that nobody notices
    Wave wave = decoded(file);
    EXPECT_NEAR(wave.loudness(seconds), promised, heard) << file;
    EXPECT_LT(wave.peak(), 0.999f) << file << " is cut off";
}

TEST(SoundsTest, EffectsAreAsLoudAsTheirTextsPromise) {
    constexpr double moment = 0.2;
    for (const auto& text : fs::directory_iterator("content/sounds")) {
        if (text.path().extension() != ".txt") continue;
        for (const Effect& effect : Effect::read(text.path()))
            expectLoudness("build/content/sounds" / text.path().stem() / (effect.name + ".ogg"), effect.loudness,
                           effect.loop > 0 ? effect.loop : moment);
    }
}

TEST(SoundsTest, NoTuneIsLouderThanAnother) {
    for (const auto& tune : fs::directory_iterator("build/content/music"))
        if (tune.path().extension() == ".ogg")
            expectLoudness(tune.path(), -21, double(engine::VorbisReader(tune.path()).length()) / Wave::rate);
}
