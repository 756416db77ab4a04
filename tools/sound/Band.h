#pragma once

#include "tools/sound/Wave.h"

#include <map>
#include <memory>
#include <string>

/// How an instrument joins in by itself, when a tune only names chords.
enum class Role { None, Chords, Bass, Drums };

struct Instrument {
    int bank, preset; ///< in the soundfont
    float level;      ///< decibels
    float pan;        ///< -1 left to 1 right
    float room;       ///< how much of it the room gives back, 0 to 1
    float ring;       ///< seconds that a note sounds on after its end
    Role role = Role::None;
    int low = 0, high = 0; ///< pitches within which it accompanies

    /// Pitches that the soundfont has louder than their neighbours, and by how many decibels.
    struct {
        int low = 0, high = -1;
        float level = 0;
    } loud;
};

struct Note {
    double at, length; ///< seconds
    std::string instrument;
    int pitch;
    float loudness; ///< 0 to 1; louder is brighter too
};

/// The instruments that all music and many sounds are played with: a list of them, and a soundfont.
class Band {
public:
    /// Throws an Error that names file and line. The soundfont is read when the first note is played.
    Band(std::filesystem::path soundfont, const std::filesystem::path& list);
    ~Band();

    const Instrument& instrument(const std::string& name) const; ///< throws when there is none
    /// With as much time at its end as notes and room take to fade.
    Wave play(const std::vector<Note>& notes);

private:
    struct Synth;
    std::filesystem::path soundfont_;
    std::unique_ptr<Synth> synth_;
    std::map<std::string, Instrument> instruments_;
};

/// "C4" is 60.
int pitchNamed(std::string_view name);
