/*
 * Turns a tune into timed notes for a band. Performer first lays the chords of all parts end to
 * end on one line of beats. Then it walks the parts in order, plays the written voices, and has
 * the other instruments repeat their patterns over those chords. Both ways end in play, which
 * turns beats into seconds and varies time and loudness. Grips carry over from chord to chord, so
 * the order of the parts matters.
 */
#include "tools/sound/Performance.h"

#include "engine/fields/Error.h"
#include "engine/math/Random.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <sstream>

using engine::Error;

/// A chord as a guitar holds it, from low to high.
using Grip = std::array<int, 4>;

static bool has(const Chord& chord, int pitch) {
    return std::find(chord.tones.begin(), chord.tones.end(), pitch % 12) != chord.tones.end();
}

/// Evenly over its range, to begin with.
static Grip spread(const Instrument& player) {
    Grip grip;
    for (int i = 0; i < 4; i++) grip[size_t(i)] = player.low + (player.high - player.low) * i / 3;
    return grip;
}

/// The one that holds all tones of the chord and moves the fingers least.
static Grip nextGrip(const Chord& chord, const Grip& last, const Instrument& player) {
    std::vector<int> pitches;
    for (int pitch = player.low; pitch <= player.high; pitch++)
        if (has(chord, pitch)) pitches.push_back(pitch);
    // Kept if the player's range has fewer than four pitches of the chord.
    Grip best = last;
    int least = 1000;
    auto weigh = [&](const Grip& grip) {
        int way = 0;
        for (size_t i = 0; i < grip.size(); i++) {
            // One point for each half tone that a finger moves: from 57 60 64 69 to a C chord, 55
            // 60 64 67 costs 4 and 60 64 67 72 costs 13. A tone left out costs 100, far more than
            // such moves.
            way += std::abs(grip[i] - last[i]);
            if (i > 0 && grip[i] - grip[i - 1] < 3) way += grip[i] - grip[i - 1] == 1 ? 12 : 3; // they would rub
        }
        for (int tone : chord.tones)
            if (std::none_of(grip.begin(), grip.end(), [&](int pitch) { return pitch % 12 == tone; })) way += 100;
        if (way < least) least = way, best = grip;
    };
    size_t count = pitches.size();
    for (size_t a = 0; a < count; a++)
        for (size_t b = a + 1; b < count; b++)
            for (size_t c = b + 1; c < count; c++)
                for (size_t d = c + 1; d < count; d++) weigh({pitches[a], pitches[b], pitches[c], pitches[d]});
    return best;
}

// The lowest pitch of that tone from low up. The first remainder may be negative: tone 4 and low
// 41 give -1, which becomes 11, so the pitch is 52.
static int placed(int tone, int low) { return low + ((tone - low) % 12 + 12) % 12; }

/// 1 and 5 are the chord's bass and fifth, 8 the bass an octave up, > the step that leads to the next chord.
static int bassPitch(char sign, const Chord& chord, const Chord& next, const std::vector<int>& scale, int low) {
    int bass = placed(chord.bass, low);
    if (sign == '1') return bass;
    if (sign == '8') return bass + 12;
    if (sign == '5') return placed(has(chord, chord.tones[0] + 7) ? chord.tones[0] + 7 : chord.tones[0] + 6, low);
    if (sign != '>') throw Error(std::string("the bass can't play '") + sign + "'");
    // Comes to the next bass from the side of the present one. In C major with low 28, going from
    // C at 36 to F at 29, it tries 30, which is not in the scale, and plays 31.
    int aim = placed(next.bass, low), step = aim > bass ? -1 : 1, pitch = aim + step;
    while (std::find(scale.begin(), scale.end(), pitch % 12) == scale.end()) pitch += step;
    return pitch;
}

static int drumPitch(char sign) {
    switch (sign) {
    case 'k': return 36; // kick
    case 't': return 38; // tap
    case 'w': return 40; // swirl of the brush
    case 'h': return 42; // closed hat
    case 's': return 70; // shaker
    case 'j': return 54; // tambourine
    case 'b': return 76; // wood block
    default: throw Error(std::string("no drum is called '") + sign + "'");
    }
}

namespace {

class Performer {
public:
    Performer(const Tune& tune, const Band& band)
        : tune_(tune)
        , band_(band) {
        double start = 0;
        for (const TunePart& part : tune.parts) {
            for (Chord chord : part.chords) {
                chord.at += start;
                chords_.push_back(chord);
            }
            start += part.length;
        }
        // pitch() uses the chord before `next`, so one has to sound from beat 0.
        if (chords_.empty() || chords_[0].at > 0) throw Error("a tune begins with a chord");
        // Also the end mark for the search in accompany: at each step of a pattern there is still
        // a later chord to find.
        chords_.push_back(chords_[0]); // it starts again
        chords_.back().at = start;
    }

    std::vector<Note> perform() {
        double start = 0;
        for (const TunePart& part : tune_.parts) {
            for (auto& [voice, written] : part.voices) {
                std::istringstream names(voice);
                for (std::string name; names >> name;)
                    for (const WrittenNote& note : written) play(name, start + note.at, note.length, note.pitch, 0.62f);
            }
            for (auto& [instrument, pattern] : part.patterns) accompany(instrument, pattern, start, part.length);
            start += part.length;
        }
        return std::move(notes_);
    }

private:
    void play(const std::string& instrument, double at, double length, int pitch, float loudness) {
        double phrase = 4 * tune_.bar, place = std::fmod(at, phrase) / phrase;
        double beat = std::fmod(at, tune_.bar);
        double breath = 0.03 * std::sin(2 * M_PI * place); // slower where phrases meet
        double slip = 0.008 * chance();
        // In 4/4 beat 0 gets 0.06 more, beats 1 to 3 stay as they are, and 1.5 gets 0.05 less. In
        // 6/8 the pulse is 1.5, so there 1.5 stays too.
        loudness += beat == 0 ? 0.06f : std::remainder(beat, tune_.pulse) == 0 ? 0.f : -0.05f;
        loudness += float(0.06 * std::sin(M_PI * place) + 0.04 * chance());
        double second = 60 / tune_.tempo;
        // Breath and slip together make a note at most 0.038 seconds early.
        constexpr double lead = 0.05; // so that nothing begins before the start
        notes_.push_back({lead + at * second + breath + slip, length * second, instrument, pitch, loudness});
    }

    /// Around 0, -1 to 1.
    double chance() { return double(random_.range(-1.f, 1.f) + random_.range(-1.f, 1.f)) / 2; }

    void accompany(const std::string& name, const Pattern& pattern, double start, double length) {
        const Instrument& player = band_.instrument(name);
        // A pattern without signs silences the instrument, and the step below would divide by
        // zero.
        if (pattern.signs.empty()) return;
        double step = pattern.bars * tune_.bar / double(pattern.signs.size());
        auto signs = [&](size_t i) { return pattern.signs[i % pattern.signs.size()]; };
        auto count = size_t(length / step);
        for (size_t i = 0; i < count; i++) {
            if (signs(i) == ".") continue;
            double at = start + double(i) * step;
            // A chord that begins right at this beat is already the one that sounds, so `next` is
            // strictly later. The search needs the chords in order of time.
            auto next = std::upper_bound(chords_.begin(), chords_.end(), at,
                                         [](double time, const Chord& chord) { return time < chord.at; });
            size_t last = i + 1;
            while (last < count && signs(last) == ".") last++;
            // A tone is held through the dots after it, but not past the part or the chord: 1 . .
            // 3 with a step of 1 holds the first tone for 3 beats, or for 2 if the chord changes
            // at beat 2.
            double end = std::min(start + double(last) * step, next->at);
            // Each character is a tone of its own, so 13 sounds two at once.
            for (char sign : signs(i)) play(name, at, end - at, pitch(sign, name, player, next), 0.45f);
        }
    }

    /// `next` is the chord after the one that sounds.
    int pitch(char sign, const std::string& name, const Instrument& player, std::vector<Chord>::iterator next) {
        const Chord& chord = *std::prev(next);
        switch (player.role) {
        case Role::Drums: return drumPitch(sign);
        case Role::Bass: return bassPitch(sign, chord, *next, tune_.scale, player.low);
        case Role::Chords: {
            if (sign < '1' || sign > '4') throw Error(name + " has four tones, and none is called '" + sign + "'");
            // No chord has the time -1, so an instrument's first chord makes it look for a grip,
            // starting from spread.
            auto [held, isNew] = grips_.try_emplace(name, Held{-1, spread(player)});
            // A grip is found once for each chord and follows from the one before, so signs have
            // to be asked for in order of time.
            if (held->second.since != chord.at) held->second = {chord.at, nextGrip(chord, held->second.grip, player)};
            return held->second.grip.at(size_t(sign - '1'));
        }
        case Role::None: break;
        }
        throw Error(name + " can't accompany");
    }

    struct Held {
        double since; ///< the chord's time
        Grip grip;
    };

    const Tune& tune_;
    const Band& band_;
    std::vector<Chord> chords_; ///< of the whole tune
    std::vector<Note> notes_;
    std::map<std::string, Held> grips_; ///< by instrument
    engine::Random random_;
};

} // namespace

std::vector<Note> perform(const Tune& tune, const Band& band) { return Performer(tune, band).perform(); }
