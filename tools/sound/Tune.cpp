/*
 * Reads a tune from text, line by line. TuneReader takes a line as a pattern, a field or notes;
 * fields set the unit, key, voice and part that later notes use, so they must come before them.
 * The first P field gives the order of the parts, and each later one begins a part. finish puts
 * the parts together in that order, and Tune::read adds file and line to an Error.
 */
#include "tools/sound/Tune.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <array>
#include <cmath>
#include <fstream>
#include <sstream>
#include <utility>

using engine::Error;

static constexpr int major[] = {0, 2, 4, 5, 7, 9, 11}; ///< steps above the tonic

// Counts letters from C: A is 0 + 5, index 5, so 9 half tones, and C is 2 + 5, which wraps to
// index 0.
static int letterTone(char letter) { return major[(letter - 'A' + 5) % 7]; }

/// Takes "F#" or "Bb" from the start of a text.
static int takeTone(std::string_view& text) {
    if (text.empty() || text[0] < 'A' || text[0] > 'G') throw Error("'" + std::string(text) + "' is no tone");
    int tone = letterTone(text[0]);
    text.remove_prefix(1);
    for (; !text.empty() && (text[0] == '#' || text[0] == 'b'); text.remove_prefix(1)) tone += text[0] == '#' ? 1 : -1;
    return (tone + 12) % 12;
}

static Chord readChord(double at, std::string_view text) {
    // Keyed by what follows the root. The root must come first, as Performance.cpp relies on
    // tones[0], and four tones are the most that a Grip there can hold.
    static const std::map<std::string_view, std::vector<int>> kinds{
        {"", {0, 4, 7}},          {"m", {0, 3, 7}},        {"6", {0, 4, 7, 9}},     {"m6", {0, 3, 7, 9}},
        {"7", {0, 4, 7, 10}},     {"maj7", {0, 4, 7, 11}}, {"m7", {0, 3, 7, 10}},   {"sus4", {0, 5, 7}},
        {"7sus4", {0, 5, 7, 10}}, {"sus2", {0, 2, 7}},     {"add9", {0, 2, 4, 7}},  {"9", {0, 2, 4, 10}},
        {"maj9", {0, 2, 4, 11}},  {"m9", {0, 2, 3, 10}},   {"m7b5", {0, 3, 6, 10}}, {"dim7", {0, 3, 6, 9}}};
    std::string_view rest = text;
    int root = takeTone(rest);
    size_t slash = rest.find('/');
    auto kind = kinds.find(rest.substr(0, slash));
    if (kind == kinds.end()) throw Error("'" + std::string(text) + "' is no chord");
    Chord chord{at, root, {}};
    for (int step : kind->second) chord.tones.push_back((root + step) % 12);
    if (slash != std::string_view::npos) {
        rest.remove_prefix(slash + 1);
        // Am7/G has the tones 9, 0, 4, 7 and the bass 7. Without a slash the root stays the bass.
        chord.bass = takeTone(rest);
    }
    return chord;
}

namespace {

/// Reads a tune line by line. What a line says holds until another says otherwise.
class TuneReader {
public:
    void read(const std::string& line) {
        // Has to be tested first: music() would get such a line cut at its first % and so ignore
        // it, like a comment.
        if (line.starts_with("%%play "))
            pattern(line.substr(7));
        else if (line.size() > 1 && line[1] == ':')
            field(line[0], std::string(engine::trimmed(std::string_view(line).substr(2))));
        else
            music(std::string_view(line).substr(0, line.find('%')));
    }

    Tune finish() {
        endPart();
        for (char name : order_) {
            if (!parts_.contains(name)) throw Error(std::string("there is no part ") + name);
            // A copy, so a part that the order names twice is played twice. One that it doesn't
            // name is left out.
            tune_.parts.push_back(parts_[name]);
        }
        return tune_;
    }

private:
    void field(char name, const std::string& text) {
        switch (name) {
        case 'M':
            tune_.bar = 4 * fraction(text);
            tune_.pulse = text.ends_with("/8") ? 1.5 : 1;
            break;
        case 'L': unit_ = 4 * fraction(text); break;
        case 'Q': tune_.tempo = engine::parseReal(text); break;
        case 'K': key(text); break;
        case 'V': voice_ = text; break;
        case 'P': order_.empty() ? void(order_ = text) : beginPart(text.at(0)); break;
        default: break; // titles and the like are for people
        }
    }

    static double fraction(std::string_view text) {
        size_t slash = text.find('/');
        double below = slash == std::string_view::npos ? 1 : engine::parseReal(text.substr(slash + 1));
        return engine::parseReal(text.substr(0, slash)) / below;
    }

    /// Sharps and flats of the key, for each letter; "Em" is minor.
    void key(const std::string& text) {
        static constexpr int minor[] = {0, 2, 3, 5, 7, 8, 10};
        std::string_view kind = text;
        int tonic = takeTone(kind);
        for (int i = 0; i < 7; i++) {
            int letter = (text[0] - 'A' + i) % 7, tone = tonic + (kind == "m" ? minor[i] : major[i]);
            // How far the scale's tone is from the plain letter, folded into -6 to 5. In G major F
            // is 18 against 5: (18 - 5 + 18) % 12 - 6 = 1, a sharp.
            signature_[letter] = (tone - letterTone(char('A' + letter)) + 18) % 12 - 6;
            tune_.scale.push_back(tone % 12);
        }
    }

    void pattern(const std::string& line) {
        std::istringstream words(line);
        std::string instrument, sign;
        words >> instrument;
        // Before the first part this sets a default for the parts to come, within a part it holds
        // for that part. 1 . 5 . | 1 . 5 > makes 2 bars with 8 signs in all.
        Pattern& pattern = (part_ ? part_->patterns : patterns_)[instrument] = {};
        while (words >> sign) sign == "|" ? void(pattern.bars++) : pattern.signs.push_back(sign);
    }

    void beginPart(char name) {
        endPart();
        // A map doesn't move its elements, so part_ stays valid while other parts are added.
        part_ = &parts_[name];
        part_->patterns = patterns_;
        ends_.clear();
    }

    void endPart() {
        for (auto& [voice, end] : ends_) {
            if (part_->length > 0 && end != part_->length) throw Error("the voices of the part above differ in length");
            part_->length = end;
        }
    }

    void music(std::string_view line) {
        if (engine::trimmed(line).empty()) return;
        if (!part_ || voice_.empty()) throw Error("notes belong to a part and a voice");
        double& at = ends_[voice_];
        accidentals_ = signature_;
        while (!line.empty()) {
            char c = line[0];
            if (c == '|') {
                if (std::remainder(at, tune_.bar) != 0)
                    throw Error("a bar has another length before " + std::string(line));
                accidentals_ = signature_;
            } else if (c == '"') {
                size_t end = std::min(line.find('"', 1), line.size() - 1);
                // The chord begins with the next note of this voice. Performance.cpp searches
                // chords by time, so they must be written in rising order.
                part_->chords.push_back(readChord(at, line.substr(1, end - 1)));
                line.remove_prefix(end);
            } else if (c == '-') {
                // Holds past bar lines and line ends until the next note is added.
                tied_ = true;
            } else if (c != ' ') {
                note(line, at);
                continue;
            }
            line.remove_prefix(1);
        }
    }

    /// As ^c'3/2: perhaps an accidental, the letter, perhaps octaves and a length. z is a rest.
    void note(std::string_view& text, double& at) {
        size_t letterAt = std::min(text.find_first_not_of("^_="), text.size() - 1);
        char letter = text[letterAt], capital = char(std::toupper(letter));
        if ((capital < 'A' || capital > 'G') && letter != 'z') throw Error("'" + std::string(text) + "' is no note");
        std::string_view sign = text.substr(0, letterAt);
        text.remove_prefix(letterAt + 1);

        int octave = letter == capital ? 0 : 1;
        for (; text.starts_with('\'') || text.starts_with(','); text.remove_prefix(1))
            octave += text[0] == ',' ? -1 : 1;
        std::string number(text.substr(0, text.find_first_not_of("0123456789/")));
        text.remove_prefix(number.size());
        // With a unit of 0.5, c3/2 lasts 0.75 beats, and c/2, read as 1/2, lasts 0.25.
        double length = unit_ * fraction(number.empty() || number[0] == '/' ? "1" + number : number);

        if (letter != 'z') {
            // A reference, so a sign written here holds for the letter in any octave, until a bar
            // line or a new line of notes brings back the key's own.
            int& accidental = accidentals_[capital - 'A'];
            if (!sign.empty()) accidental = sign[0] == '^' ? 1 : sign[0] == '_' ? -1 : 0;
            // c is 72, C, is 48, and ^c' is 60 + 24 + 0 + 1 = 85.
            add({at, length, 60 + 12 * octave + letterTone(capital) + accidental});
        }
        at += length;
    }

    void add(const WrittenNote& note) {
        auto& notes = part_->voices[voice_];
        // The next note uses up the tie, whatever its pitch, but only an equal pitch makes the
        // last note longer.
        if (std::exchange(tied_, false) && !notes.empty() && notes.back().pitch == note.pitch)
            notes.back().length += note.length;
        else
            notes.push_back(note);
    }

    Tune tune_;
    std::string order_, voice_;
    std::map<char, TunePart> parts_;
    std::map<std::string, Pattern> patterns_; ///< where a part says nothing else
    double unit_ = 0.5;
    std::array<int, 7> signature_{}, accidentals_{}; ///< by letter
    bool tied_ = false;

    TunePart* part_ = nullptr;
    std::map<std::string, double> ends_; ///< of the voices in this part
};

} // namespace

Tune Tune::read(const std::filesystem::path& path) {
    std::ifstream file(path);
    if (!file) throw Error("can't read " + path.string());
    TuneReader reader;
    std::string line;
    int number = 1;
    try {
        for (; std::getline(file, line); number++) reader.read(line);
        // Inside the try, so that its errors name the file too. The number is then one past the
        // last line.
        return reader.finish();
    } catch (const Error& error) {
        throw Error(path.string() + ":" + std::to_string(number) + ": " + error.what());
    }
}

double Tune::seconds() const {
    double beats = 0;
    for (const TunePart& part : parts) beats += part.length;
    return beats * 60 / tempo;
}
