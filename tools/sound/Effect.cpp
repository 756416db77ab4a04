/*
 * Reads descriptions of sounds from a text and renders them to waves. Effect::read makes each line
 * a sound or a layer of the last sound. A layer holds ranges, and Mix draws numbers from them as
 * it renders. Tones and noise are computed sample by sample into one shared wave, while notes are
 * collected first and played by the band in one go. Effect::render sets the loudness last, since
 * folding a loop changes it.
 */
#include "tools/sound/Effect.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"
#include "engine/math/Random.h"
#include "tools/sound/Filter.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <sstream>

using engine::Error;

// The names as they stand in the text, with the member that each one fills. A new Range of Layer
// can't be set from a text until it is listed here.
static const std::map<std::string_view, Layer::Range Layer::*> settings{
    {"at", &Layer::at},       {"every", &Layer::every}, {"times", &Layer::times}, {"gap", &Layer::gap},
    {"pitch", &Layer::pitch}, {"glide", &Layer::glide}, {"rise", &Layer::rise},   {"fall", &Layer::fall},
    {"level", &Layer::level}, {"pan", &Layer::pan},     {"width", &Layer::width}, {"bright", &Layer::bright},
    {"beat", &Layer::beat}};

static double hertz(int pitch) { return 440 * std::exp2((pitch - 69) / 12.0); }
static int pitchOf(double hertz) { return int(std::lround(69 + 12 * std::log2(hertz / 440))); }

/// A number, or a pitch like E5.
static double readNumber(std::string_view text) {
    return text >= "A" && text < "H" ? hertz(pitchNamed(text)) : engine::parseReal(text);
}

static void readSetting(Layer& layer, std::string_view text) {
    size_t equals = text.find('=');
    auto setting = settings.find(text.substr(0, equals));
    // Without '=' the whole text is looked up and may be found, as with a bare "pan", so that
    // needs a check of its own.
    if (setting == settings.end() || equals == std::string_view::npos)
        throw Error("'" + std::string(text) + "' is no setting of a layer");
    auto ends = engine::split(text.substr(equals + 1), '~');
    // A single value is both ends: level=-6 gives {-6, -6}, pitch=400~500 gives {400, 500}.
    layer.*setting->second = {readNumber(ends.front()), readNumber(ends.back())};
}

std::vector<Effect> Effect::read(const std::filesystem::path& path) {
    std::ifstream file(path);
    if (!file) throw Error("can't read " + path.string());
    std::vector<Effect> effects;
    std::string line;
    for (int number = 1; std::getline(file, line); number++) try {
            std::istringstream words(line.substr(0, line.find('#')));
            std::string first, word;
            if (!(words >> first)) continue;
            if (line[0] != ' ') {
                Effect& effect = effects.emplace_back();
                effect.name = first;
                if (!(words >> effect.loudness)) throw Error("how loud is it?");
                words >> effect.loop;
            } else {
                if (effects.empty()) throw Error("a layer belongs to a sound");
                Layer& layer = effects.back().layers.emplace_back();
                layer.source = first;
                while (words >> word) readSetting(layer, word);
            }
        } catch (const Error& error) {
            throw Error(path.string() + ":" + std::to_string(number) + ": " + error.what());
        }
    return effects;
}

namespace {

/// Lays all layers of an effect over each other.
class Mix {
public:
    Mix(const Effect& effect, Band& band)
        : effect_(effect) {
        for (const Layer& layer : effect.layers) addAll(layer);
        if (notes_.empty()) return;
        Wave played = band.play(notes_);
        wave.lengthen(played.size());
        for (size_t i = 0; i < played.size(); i++) wave.left[i] += played.left[i], wave.right[i] += played.right[i];
    }

    Wave wave{0};

private:
    double draw(Layer::Range range) { return double(random_.range(float(range.low), float(range.high))); }

    void addAll(const Layer& layer) {
        double at = draw(layer.at);
        // Runs once even where every is 0. What rings past the end of a loop is laid over its
        // beginning by Wave::loop.
        do {
            double next = at;
            // With at=1, every=4, times=3, gap=.1 and a loop of 10, groups begin at 1, 5 and 9,
            // the first with sounds at 1, 1.1 and 1.2. A draw of 2.4 times is rounded to 2.
            for (auto times = std::lround(draw(layer.times)); times > 0; times--, next += draw(layer.gap))
                add(layer, next);
            at += draw(layer.every);
        } while (layer.every.high > 0 && at < effect_.loop);
    }

    // Any other source is taken for the name of an instrument. Its note lasts for fall, and level
    // 0 gives it a loudness of 0.6, -12 gives 0.3.
    void add(const Layer& layer, double at) {
        if (layer.source == "tone")
            addTone(layer, at);
        else if (layer.source == "noise")
            addNoise(layer, at);
        else
            notes_.push_back({at, draw(layer.fall), layer.source, pitchOf(draw(layer.pitch)),
                              float(0.6 * std::exp2(draw(layer.level) / 12))});
    }

    void addTone(const Layer& layer, double at) {
        double bright = draw(layer.bright), beat = draw(layer.beat), phase = 0, time = 0;
        addSound(layer, at, [=](double frequency) mutable {
            // The phase is summed up, not computed from time, so that the wave doesn't jump while
            // the frequency glides.
            phase += 2 * M_PI * frequency / Wave::rate;
            time += 1.0 / Wave::rate;
            double sample = 0, loudness = (1 + std::cos(2 * M_PI * beat * time)) / 2;
            // Stops at overtones too soft to matter: at full loudness bright=.2 gives 1, .2 and
            // .04, then .008 ends the loop.
            for (int overtone = 1; overtone < 8 && loudness > 0.01; overtone++, loudness *= bright)
                sample += loudness * std::sin(overtone * phase);
            return std::pair(sample, sample);
        });
    }

    void addNoise(const Layer& layer, double at) {
        double width = draw(layer.width), tuned = 0;
        Filter left = Filter::bandPass(1000, width), right = left;
        addSound(layer, at, [&](double frequency) {
            // tuned begins at 0, so the first sample sets the filters. Later they are computed
            // anew only when the frequency has moved by more than 1 percent.
            if (std::fabs(frequency / tuned - 1) > 0.01) {
                Filter filter = Filter::bandPass(tuned = frequency, width);
                left.become(filter), right.become(filter);
            }
            return std::pair(double(left.next(random_.range(-1.f, 1.f))), double(right.next(random_.range(-1.f, 1.f))));
        });
    }

    /// `sound` is called for each sample with the frequency that it has then, and gives its left and right.
    template <class Sound> void addSound(const Layer& layer, double at, Sound sound) {
        double pitch = draw(layer.pitch), glide = draw(layer.glide), rise = draw(layer.rise), fall = draw(layer.fall);
        // The power stays the same wherever the sound is: pan 0 gives both sides 0.707, -1 gives
        // the left 1 and the right 0.
        double gain = std::pow(10, draw(layer.level) / 20), side = (1 + draw(layer.pan)) * M_PI / 4;
        auto start = size_t(at * Wave::rate), length = size_t((rise + fall) * Wave::rate);
        wave.lengthen(start + length);
        for (size_t i = 0; i < length; i++) {
            double time = double(i) / Wave::rate, past = std::max(time - rise, 0.0) / fall;
            // Half way through the fall, (1 - 0.5)^3 leaves an eighth. With a rise of 0 the first
            // branch is not taken, so nothing is divided by it.
            double loudness = time < rise ? std::pow(std::sin(M_PI / 2 * time / rise), 2) : std::pow(1 - past, 3);
            auto [left, right] = sound(pitch * std::pow(glide, time / (rise + fall)));
            wave.left[start + i] += float(left * loudness * gain * std::cos(side));
            wave.right[start + i] += float(right * loudness * gain * std::sin(side));
        }
    }

    const Effect& effect_;
    std::vector<Note> notes_;
    engine::Random random_;
};

} // namespace

Wave Effect::render(Band& band) const {
    Wave wave = Mix(*this, band).wave;
    constexpr double moment = 0.2; // seconds; for less, people don't hear how loud it is
    wave.soften();
    loop > 0 ? wave.loop(loop) : wave.trim();
    wave.setLoudness(loudness, loop > 0 ? loop : moment);
    return wave;
}
