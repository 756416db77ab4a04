#pragma once

#include "engine/fields/Name.h"

#include <vector>

namespace engine {

/// A way out of an animator's state, as states write it: "Walk when State is 3 and not Tired", "Idle at 0.9 fade 0.3".
class Transition {
public:
    static Transition fromText(std::string_view text);
    const std::string& toText() const { return text_; }

    enum class Compare { Set, NotSet, Is, IsNot, Above, Below };
    struct Test {
        Name parameter;
        Compare compare = Compare::Set;
        double value = 0;
        bool holds(double now) const;
    };

    Name to;
    std::vector<Test> tests; ///< all must hold
    float at = 0;            ///< not before this share of the clip has been played
    float fade = 0.15f;      ///< seconds in which the new clip takes over

private:
    std::string text_;
};

} // namespace engine
