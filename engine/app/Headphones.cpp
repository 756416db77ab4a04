/*
 * Takes the game's sound from memory and throws when the wave of either channel breaks off.
 */
#include "engine/app/Headphones.h"

#include "engine/audio/Audio.h"

#include <numeric>

namespace engine {

Headphones::Headphones() { audio().openInMemory(); }

void Headphones::hear(float seconds) {
    const std::vector<float> samples = audio().hear(seconds);
    bool ticks = false;
    for (size_t i = 0; i < samples.size(); i += 2) {
        // Samples alternate between left and right. Unlike `||`, `|=` calls both channels even
        // after a tick, and their history needs each sample.
        ticks |= left_.ticksAt(samples[i]);
        ticks |= right_.ticksAt(samples[i + 1]);
    }
    if (!ticks) return;
    std::string sounds;
    for (const std::string& clip : audio().heard()) sounds += " " + clip;
    throw Error("there was a tick in the sound of" + sounds);
}

bool Headphones::Channel::ticksAt(float sample) {
    constexpr size_t around = 440, near = 4;        // samples: a hundredth of a second, and what a tick itself takes
    constexpr double faintest = 0.01, sharper = 15; // what is fainter drowns in any music
    // Zero on a straight line: 0.1, 0.2, 0.3 has no bend, while 0, 0, 0.5 bends by 0.5.
    const double bend = double(sample - 2 * last_[1] + last_[0]);
    last_ = {last_[1], sample};
    bends_.push_back(bend * bend);
    sum_ += bends_.back();
    if (bends_.size() <= around) return false;
    sum_ -= bends_.front();
    bends_.pop_front();

    // A sample is judged some 220 samples late, when both its sides are known.
    const auto middle = bends_.begin() + around / 2;
    if (*middle < faintest * faintest) return false;
    const double others = sum_ - std::accumulate(middle - near, middle + near + 1, 0.0);
    return *middle > sharper * sharper * others / double(around);
}

} // namespace engine
