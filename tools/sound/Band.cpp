/*
 * Renders notes to a stereo wave with FluidSynth. The constructor reads the list of instruments;
 * play() looks them up, turns each note into a strike and a release, sorts these by time and has
 * the synthesizer fill the wave from one to the next. The synthesizer is made at the first play()
 * and kept, together with the channels that instruments have been given. Calls of play() on one
 * Band share it and so must not overlap.
 */
#include "tools/sound/Band.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <algorithm>
#include <cmath>
#include <fluidsynth.h>
#include <fstream>
#include <sstream>

using engine::Error;

int pitchNamed(std::string_view name) {
    // Semitones above C, listed from A to G because the letter is the index.
    static constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7};
    if (name.size() < 2 || name[0] < 'A' || name[0] > 'G') throw Error("'" + std::string(name) + "' is no pitch");
    int sign = name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0;
    // Octaves begin at C, and C-1 would be 0. "Bb3" is 11 - 1 + 12 * 4 = 58.
    return steps[name[0] - 'A'] + sign + 12 * (1 + int(engine::parseInteger(name.substr(sign ? 2 : 1))));
}

static Role roleNamed(const std::string& name) {
    if (name == "chords") return Role::Chords;
    if (name == "bass") return Role::Bass;
    if (name == "drums") return Role::Drums;
    throw Error("'" + name + "' is neither chords, bass nor drums");
}

// Defined here so that the header needs nothing of FluidSynth. Owns both handles.
struct Band::Synth {
    fluid_settings_t* settings;
    fluid_synth_t* synth;
    std::map<std::string, int> channels;

    explicit Synth(const std::filesystem::path& soundfont) {
        fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
        settings = new_fluid_settings();
        // Has to be the rate of the wave, since play() turns seconds into samples with it. Like
        // the other settings it is made before the synthesizer that is created from them.
        fluid_settings_setnum(settings, "synth.sample-rate", Wave::rate);
        fluid_settings_setnum(settings, "synth.gain", 4); // one note about as loud as a full tone
        fluid_settings_setint(settings, "synth.polyphony", 256);
        fluid_settings_setint(settings, "synth.chorus.active", 0);
        fluid_settings_setint(settings, "synth.dynamic-sample-loading", 1);
        // A wooden room: short, and darker than what is played in it.
        fluid_settings_setnum(settings, "synth.reverb.room-size", 0.6);
        fluid_settings_setnum(settings, "synth.reverb.damp", 0.5);
        fluid_settings_setnum(settings, "synth.reverb.width", 0.8);
        fluid_settings_setnum(settings, "synth.reverb.level", 0.6);
        synth = new_fluid_synth(settings);
        if (fluid_synth_sfload(synth, soundfont.c_str(), 1) == FLUID_FAILED)
            throw Error("can't read " + soundfont.string());
    }
    ~Synth() {
        // The synthesizer uses the settings, so it goes first.
        delete_fluid_synth(synth);
        delete_fluid_settings(settings);
    }

    /// The channel on which an instrument is played; it sits down there the first time.
    int channelOf(const std::string& name, const Instrument& player) {
        // emplace leaves a known name its channel; a new one gets the next free number, counted
        // before it is inserted.
        auto [seat, isNew] = channels.emplace(name, int(channels.size()));
        int channel = seat->second;
        if (!isNew) return channel;
        // The 1 is the id of the soundfont, the first and only one loaded.
        fluid_synth_program_select(synth, channel, 1, player.bank, player.preset);
        // Volume goes by 40 dB for a factor of ten, hence the 40: -12 dB gives 63. A level above 0
        // would leave the controller's range, which ends at 127.
        fluid_synth_cc(synth, channel, 7, int(127 * std::pow(10.f, player.level / 40)));
        // Left is 1, the middle 64 and right 127.
        fluid_synth_cc(synth, channel, 10, int(64 + 63 * player.pan));
        fluid_synth_cc(synth, channel, 91, int(127 * player.room));
        return channel;
    }
};

Band::Band(std::filesystem::path soundfont, const std::filesystem::path& list)
    : soundfont_(std::move(soundfont)) {
    std::ifstream file(list);
    if (!file) throw Error("can't read " + list.string());
    std::string line;
    for (int number = 1; std::getline(file, line); number++) try {
            // A '#' begins a comment even within a word, so a sharp has to be written as a flat in
            // the list: Db4 for C#4.
            std::istringstream words(line.substr(0, line.find('#')));
            std::string name, role, low, high;
            if (!(words >> name)) continue;
            if (name == "loud") {
                float level;
                if (!(words >> name >> low >> high >> level)) throw Error("which notes are how much too loud?");
                // Sets this part alone, so the line may stand before or after that of the
                // instrument itself.
                instruments_[name].loud = {pitchNamed(low), pitchNamed(high), level};
                continue;
            }
            Instrument& i = instruments_[name];
            // These six are required. The role may follow, and after it both pitches.
            if (!(words >> i.bank >> i.preset >> i.level >> i.pan >> i.room >> i.ring))
                throw Error("a number is missing");
            if (words >> role) i.role = roleNamed(role);
            if (words >> low >> high) i.low = pitchNamed(low), i.high = pitchNamed(high);
        } catch (const Error& error) {
            throw Error(list.string() + ":" + std::to_string(number) + ": " + error.what());
        }
}

// Stands here because unique_ptr needs the complete Synth to delete it.
Band::~Band() = default;

const Instrument& Band::instrument(const std::string& name) const {
    auto found = instruments_.find(name);
    if (found == instruments_.end()) throw Error("the band has no " + name);
    return found->second;
}

namespace {

struct Stroke {
    size_t sample;
    int channel, pitch, velocity; ///< 0 lets the note go
};

} // namespace

Wave Band::play(const std::vector<Note>& notes) {
    constexpr double fading = 4; // seconds
    if (!synth_) synth_ = std::make_unique<Synth>(soundfont_);
    std::vector<Stroke> strokes;
    double end = 0;
    for (const Note& note : notes) {
        const Instrument& player = instrument(note.instrument);
        int channel = synth_->channelOf(note.instrument, player);
        double over = note.at + note.length + double(player.ring);
        bool isLoud = note.pitch >= player.loud.low && note.pitch <= player.loud.high;
        // Softens a pitch that the soundfont has too loud: 6 dB make a factor of 0.71, so a
        // loudness of 0.8 becomes 0.57.
        float stroke = note.loudness * (isLoud ? std::pow(10.f, -player.loud.level / 40) : 1);
        // At least 1, because a velocity of 0 marks a release; full loudness gives 127. The time
        // must not be negative, as size_t can't hold it.
        strokes.push_back({size_t(note.at * Wave::rate), channel, note.pitch, int(1 + stroke * 126)});
        strokes.push_back({size_t(over * Wave::rate), channel, note.pitch, 0});
        end = std::max(end, over);
    }
    // Stable, so that a note too short for one sample is still struck before it is let go. The
    // other way round its count would miss 0 and it would sound on.
    std::stable_sort(strokes.begin(), strokes.end(), [](auto& a, auto& b) { return a.sample < b.sample; });

    Wave wave(end + fading);
    size_t at = 0;
    // Fills both sides from at up to sample. The difference is unsigned, so this relies on the
    // sorted order.
    auto playUntil = [&](size_t sample) {
        fluid_synth_write_float(synth_->synth, int(sample - at), wave.left.data(), int(at), 1, wave.right.data(),
                                int(at), 1);
        at = sample;
    };
    std::map<std::pair<int, int>, int> held; // a pitch that was struck again is let go once
    for (const Stroke& stroke : strokes) {
        playUntil(stroke.sample);
        // Struck at 0 s and 1 s with releases at 2 s and 3 s, a pitch counts 1, 2, 1, 0 and is let
        // go at 3 s; otherwise the first release would cut off the second note.
        int& count = held[{stroke.channel, stroke.pitch}];
        if (stroke.velocity)
            count++, fluid_synth_noteon(synth_->synth, stroke.channel, stroke.pitch, stroke.velocity);
        else if (--count == 0)
            fluid_synth_noteoff(synth_->synth, stroke.channel, stroke.pitch);
    }
    // The rest after the last release, in which notes and room fade.
    playUntil(wave.size());
    return wave;
}
