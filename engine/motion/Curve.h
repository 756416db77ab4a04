#pragma once

#include <limits>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// A number that changes over time, as templates write it: "0 1; 0.5 2; 1 1" is 1 at 0, 2 after half a second and 1
/// again after one. It goes smoothly from key to key and never beyond them, unless a key says how steep the curve is
/// there, as in "0.5 2 0", or before it and after it, "0.5 2 4 -4". Outside its keys it stays as it is at their ends.
class Curve {
public:
    static constexpr float smooth = std::numeric_limits<float>::quiet_NaN();
    struct Key {
        float at, value;
        float before = smooth, after = smooth; ///< by how much it grows a second
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys); ///< in order of time
    static Curve fromText(std::string_view text);
    std::string toText() const;

    float at(float time) const; ///< 0 without any key
    float seconds() const { return keys_.empty() ? 0 : keys_.back().at; }

private:
    float steepness(size_t key) const;

    std::vector<Key> keys_;
};

} // namespace engine
