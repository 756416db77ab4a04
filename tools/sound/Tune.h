#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

/// A note as it is written. Times are in beats, which are quarters, from the start of its part.
struct WrittenNote {
    double at, length;
    int pitch; ///< 60 is the C in the middle
};

/// What others accompany with. Tones are counted from C, 0 to 11, the root first.
struct Chord {
    double at;
    int bass;
    std::vector<int> tones;
};

/// What an accompanying instrument plays again and again: a sign for each step, "." for none.
struct Pattern {
    int bars = 1;
    std::vector<std::string> signs;
};

/// A few bars, as the A of A A' B A.
struct TunePart {
    double length = 0;
    std::vector<Chord> chords;
    std::map<std::string, std::vector<WrittenNote>> voices; ///< by instrument, or several that play the same
    std::map<std::string, Pattern> patterns;                ///< by instrument
};

/// A piece of music as note text. See content/music/README.md for how it is written.
struct Tune {
    /// Throws an Error that names file, line and bar.
    static Tune read(const std::filesystem::path& path);

    double seconds() const;

    double tempo = 90; ///< beats a minute
    double bar = 4;
    double pulse = 1; ///< from one stressed note to the next
    std::vector<int> scale;
    std::vector<TunePart> parts; ///< in the order they are played
};
