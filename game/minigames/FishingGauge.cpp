/*
 * Models the timing gauge of one fishing cast. forCast draws the layout of the zones and sets the
 * speed, sweep moves the marker to and fro, and gradeAt judges a place such as marker returns.
 */
#include "game/minigames/FishingGauge.h"

#include "game/data/Draw.h"

#include <algorithm>

FishingGauge FishingGauge::forCast(int cast, const CSVData::MiniGameConstantData& rules) {
    constexpr std::array<float, 4> presets[] = {{0.1f, 0.3f, 0.5f, 0.7f},
                                                {0.25f, 0.45f, 0.65f, 0.85f},
                                                {0.2f, 0.4f, 0.6f, 0.8f},
                                                {0.15f, 0.35f, 0.55f, 0.75f},
                                                {0.3f, 0.5f, 0.7f, 0.9f}};
    const float speeds[] = {rules.fishing_first_speed, rules.fishing_second_speed, rules.fishing_third_speed};
    int preset =
        drawIndex({rules.fishing_bar_1_select_rate, rules.fishing_bar_2_select_rate, rules.fishing_bar_3_select_rate,
                   rules.fishing_bar_4_select_rate, rules.fishing_bar_5_select_rate});
    // The cast indexes the speeds directly, so it must be 0, 1 or 2.
    return {.bounds = presets[preset], .speed = speeds[cast], .sweepSeconds = rules.fishing_one_move_time};
}

void FishingGauge::sweep(float dt) {
    // Speed scales time, so one crossing takes sweepSeconds / speed. Time may run a little past
    // either end before it turns, which is why marker clamps it.
    time += (movesRight ? speed : -speed) * dt;
    if (time > sweepSeconds) movesRight = false;
    if (time < 0) movesRight = true;
}

float FishingGauge::marker() const { return std::clamp(time / sweepSeconds, 0.0f, 1.0f); }

// A zone includes its lower bound and not its upper one. With bounds 0.1, 0.3, 0.5 and 0.7, a
// place of 0.3 gives 3, 0.5 gives 2 and 0.7 gives 1.
int FishingGauge::gradeAt(float place) const {
    if (place < bounds[0] || place >= bounds[3]) return 1;
    return place >= bounds[1] && place < bounds[2] ? 3 : 2;
}
