/*
 * Reads a number over time from keys that each have a slope before and after them, as a cubic
 * Hermite curve. fromText() may leave slopes as NaN; the constructor checks the order of the keys
 * and fills these in, so at() finds them ready. toText() writes all four numbers, the computed
 * slopes included.
 */
#include "engine/motion/Curve.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <algorithm>
#include <cmath>

namespace engine {

Curve::Curve(std::vector<Key> keys)
    : keys_(std::move(keys)) {
    for (size_t i = 0; i < keys_.size(); i++) {
        if (i > 0 && keys_[i].at <= keys_[i - 1].at) throw Error("the keys of a curve stand in order of time");
        // This looks at the next key too, whose order is checked a round later. Equal times divide
        // by zero here, but the throw follows before the curve can be used.
        if (std::isnan(keys_[i].before)) keys_[i].before = steepness(i);
        if (std::isnan(keys_[i].after)) keys_[i].after = steepness(i);
    }
}

/// Flat where it turns round, else between the steepness of the straight ways to both neighbours.
float Curve::steepness(size_t key) const {
    auto way = [this](size_t i) { return (keys_[i + 1].value - keys_[i].value) / (keys_[i + 1].at - keys_[i].at); };
    if (keys_.size() < 2) return 0;
    if (key == 0) return way(0);
    if (key + 1 == keys_.size()) return way(key - 1);
    float before = way(key - 1), after = way(key);
    // The harmonic mean stays near the gentler side: slopes 2 and 6 give 24 / 8 = 3, not 4. A
    // product of 0 or less also covers the case that would divide by zero.
    return before * after > 0 ? 2 * before * after / (before + after) : 0;
}

float Curve::at(float time) const {
    if (keys_.empty()) return 0;
    // The first key strictly later, so a time right on a key makes that key `from`, with t at 0.
    auto next = std::upper_bound(keys_.begin(), keys_.end(), time, [](float t, const Key& key) { return t < key.at; });
    if (next == keys_.begin()) return next->value;
    if (next == keys_.end()) return keys_.back().value;
    const Key &from = next[-1], &to = *next;
    float seconds = to.at - from.at, t = (time - from.at) / seconds, rest = 1 - t;
    // Slopes count by the second and t by the whole gap, hence the factor `seconds`. For "0 1; 0.5
    // 2" both slopes are 2, and at 0.25 this gives 0.625 + 0.875 = 1.5.
    return rest * rest * ((1 + 2 * t) * from.value + t * seconds * from.after) +
           t * t * ((1 + 2 * rest) * to.value - rest * seconds * to.before);
}

Curve Curve::fromText(std::string_view text) {
    std::vector<Key> keys;
    if (trimmed(text).empty()) return {};
    for (std::string_view key : split(text, ';')) {
        std::vector<float> numbers;
        for (std::string_view number : split(trimmed(key), ' ')) numbers.push_back(float(parseReal(number)));
        if (numbers.size() < 2 || numbers.size() > 4)
            throw Error("'" + std::string(trimmed(key)) + "' is no key of a curve, like '0.5 2'");
        // A third number serves both sides: "0.5 2 0" becomes 0.5 2 0 0. With two, both slopes
        // stay NaN for the constructor.
        numbers.resize(4, numbers.size() == 3 ? numbers[2] : smooth);
        keys.push_back({numbers[0], numbers[1], numbers[2], numbers[3]});
    }
    return Curve(std::move(keys));
}

std::string Curve::toText() const {
    std::string text;
    for (const Key& key : keys_) {
        if (!text.empty()) text += "; ";
        text += engine::toText(key.at) + ' ' + engine::toText(key.value) + ' ' + engine::toText(key.before) + ' ' +
                engine::toText(key.after);
    }
    return text;
}

} // namespace engine
