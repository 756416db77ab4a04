/*
 * Reads, writes, evaluates and mixes colours keyed by time. Evaluate searches by halves and so
 * relies on keys in order, which fromText checks and Lerp gets from a sorted set.
 */
#include "game/scenery/weather/ColorGradient.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"
#include "engine/fields/ValueTypes.h"

#include <set>

using namespace engine;

Color ColorGradient::Evaluate(float time) const {
    if (keys.empty()) return white;
    // Finds the first key later than the time, so a time right on a key belongs to the span that
    // begins there.
    auto next = std::ranges::upper_bound(keys, time, {}, &Key::at);
    if (next == keys.begin()) return next->color;
    const Key& last = next[-1];
    // The two times can't be equal here, as one is at most `time` and the other above it. Between
    // keys at 0 and 0.5, a time of 0.25 mixes them by half.
    return next == keys.end() ? last.color : lerp(last.color, next->color, inverseLerp(last.at, next->at, time));
}

ColorGradient ColorGradient::fromText(std::string_view text) {
    ColorGradient read;
    for (std::string_view key : split(text, ';')) {
        const size_t color = key.find('#');
        if (color == std::string_view::npos) throw Error("a key of a gradient is a time and a colour");
        read.keys.push_back(
            {parsed<float>(trimmed(key.substr(0, color))), Color::fromText(trimmed(key.substr(color)))});
    }
    // Two keys may share a time; only a step backwards is refused.
    if (!std::ranges::is_sorted(read.keys, {}, &Key::at)) throw Error("keys stand in order of time");
    return read;
}

std::string ColorGradient::toText() const {
    std::string text;
    for (const Key& key : keys) text += (text.empty() ? "" : "; ") + engine::toText(key.at) + " " + key.color.toText();
    return text;
}

ColorGradient UtilGradient::Lerp(const ColorGradient& a, const ColorGradient& b, float t) {
    // Sorts the times and drops doubles: keys at 0 and 1 mixed with 0 and 0.5 give three.
    std::set<float> times;
    for (const ColorGradient* each : {&a, &b})
        for (const ColorGradient::Key& key : each->keys) times.insert(key.at);
    ColorGradient mixed;
    for (float at : times) mixed.keys.push_back({at, lerp(a.Evaluate(at), b.Evaluate(at), t)});
    return mixed;
}
