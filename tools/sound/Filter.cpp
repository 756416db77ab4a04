/*
 * Computes the factors of a filter for a given frequency and runs samples through it. The
 * factories get their terms from Angle, the constructor scales them, and next keeps two sums
 * between samples, so an object must get the samples of its channel in order.
 */
#include "tools/sound/Filter.h"

#include "tools/sound/Wave.h"

#include <cmath>

// The well known filters of second order.

static constexpr double flat = M_SQRT1_2; ///< no bump at the edge

struct Angle {
    explicit Angle(double frequency, double sharpness)
        : cos(std::cos(2 * M_PI * frequency / Wave::rate))
        , alpha(std::sin(2 * M_PI * frequency / Wave::rate) / (2 * sharpness)) {}
    double cos, alpha;
};

Filter::Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    : b0_(b0 / a0)
    , b1_(b1 / a0)
    , b2_(b2 / a0)
    , a1_(a1 / a0)
    , a2_(a2 / a0) {}

Filter Filter::lowPass(double frequency) {
    Angle w(frequency, flat);
    return {(1 - w.cos) / 2, 1 - w.cos, (1 - w.cos) / 2, 1 + w.alpha, -2 * w.cos, 1 - w.alpha};
}

Filter Filter::highPass(double frequency) {
    Angle w(frequency, flat);
    return {(1 + w.cos) / 2, -1 - w.cos, (1 + w.cos) / 2, 1 + w.alpha, -2 * w.cos, 1 - w.alpha};
}

Filter Filter::bandPass(double frequency, double octaves) {
    double ratio = std::exp2(octaves);
    // One octave gives a sharpness of 1.41, two give 0.67. The width must be above 0.
    Angle w(frequency, std::sqrt(ratio) / (ratio - 1));
    return {w.alpha, 0, -w.alpha, 1 + w.alpha, -2 * w.cos, 1 - w.alpha};
}

Filter Filter::highShelf(double frequency, double decibels) {
    // Divided by 40, as the gain far above the edge is a * a: 4 dB gives 1.26, squared 1.58.
    double a = std::pow(10, decibels / 40);
    Angle w(frequency, flat);
    double slope = 2 * std::sqrt(a) * w.alpha;
    return {a * (a + 1 + (a - 1) * w.cos + slope), -2 * a * (a - 1 + (a + 1) * w.cos),
            a * (a + 1 + (a - 1) * w.cos - slope), a + 1 - (a - 1) * w.cos + slope,
            2 * (a - 1 - (a + 1) * w.cos),         a + 1 - (a - 1) * w.cos - slope};
}

float Filter::next(float sample) {
    double out = b0_ * double(sample) + first_;
    // Needs the second_ of the sample before, so it must be set ahead of second_.
    first_ = b1_ * double(sample) - a1_ * out + second_;
    second_ = b2_ * double(sample) - a2_ * out;
    return float(out);
}

void Filter::become(const Filter& other) {
    // first_ and second_ stay as they are, which carries the sound over to the new factors.
    b0_ = other.b0_, b1_ = other.b1_, b2_ = other.b2_, a1_ = other.a1_, a2_ = other.a2_;
}
