#pragma once

/// Lets some tones of a sound through. One object a channel, as it remembers the last samples.
class Filter {
public:
    static Filter lowPass(double frequency);
    static Filter highPass(double frequency);
    static Filter bandPass(double frequency, double octaves);
    static Filter highShelf(double frequency, double decibels); ///< raises or lowers what is above

    float next(float sample);
    /// Goes on as `other`, without a click.
    void become(const Filter& other);

private:
    Filter(double b0, double b1, double b2, double a0, double a1, double a2);
    double b0_, b1_, b2_, a1_, a2_;
    double first_ = 0, second_ = 0;
};
