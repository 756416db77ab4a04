/*
 * eased() answers the ends and Linear itself, splits any other ease into its family and its way,
 * and calls easedIn() with time and result flipped as that way needs.
 */
#include "engine/motion/Ease.h"

#include "engine/math/Numbers.h"

namespace engine {

// Four parabolas that meet at exactly 1: the first has 7.5625 * t * t, which is 1 at t = 1 / 2.75.
static float bounceOut(float t) {
    constexpr float steepness = 7.5625f, width = 1 / 2.75f;
    if (t < width) return steepness * t * t;
    if (t < 2 * width) return steepness * (t - 1.5f * width) * (t - 1.5f * width) + 0.75f;
    if (t < 2.5f * width) return steepness * (t - 2.25f * width) * (t - 2.25f * width) + 0.9375f;
    return steepness * (t - 2.625f * width) * (t - 2.625f * width) + 0.984375f;
}

constexpr float overshoot = 1.70158f;

/// Each family is defined by its In curve; the others are mirrored from it.
static float easedIn(Ease in, float t, float back = overshoot) {
    switch (in) {
    case Ease::InSine: return 1 - std::cos(t * pi / 2);
    case Ease::InQuad: return t * t;
    case Ease::InCubic: return t * t * t;
    case Ease::InQuart: return t * t * t * t;
    case Ease::InQuint: return t * t * t * t * t;
    case Ease::InExpo: return std::exp2(10 * (t - 1));
    case Ease::InCirc: return 1 - std::sqrt(1 - t * t);
    case Ease::InBack: return t * t * ((back + 1) * t - back);
    case Ease::InElastic: return -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * pi / 0.3f);
    case Ease::InBounce: return 1 - bounceOut(1 - t);
    default: return t;
    }
}

float eased(Ease ease, float t) {
    // The formulas miss the ends slightly, as InExpo gives 2^-10 at 0, so the ends never reach
    // them. Linear would make `way` negative.
    if (t <= 0 || t >= 1 || ease == Ease::Linear) return clamp01(t);
    // OutQuad is 5, so its way is 1 and its family starts at 4, InQuad.
    int way = (int(ease) - 1) % 3; // the enumeration counts In, Out, InOut
    Ease in = Ease(int(ease) - way);
    if (way == 0) return easedIn(in, t);
    if (way == 1) return 1 - easedIn(in, 1 - t);
    constexpr float wider = overshoot * 1.525f;
    // Each half runs a whole In curve at half height: InOutQuad at 0.25 is 0.5 * 0.5 / 2 = 0.125.
    return t < 0.5f ? easedIn(in, 2 * t, wider) / 2 : 1 - easedIn(in, 2 - 2 * t, wider) / 2;
}

} // namespace engine
