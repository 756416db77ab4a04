#pragma once

#include "engine/ui/Toggle.h"

namespace engine {

/// Of all toggles below it one at most is on, as of tabs or of answers to one question.
class ToggleGroup : public Component {
public:
    FIELDS(ToggleGroup, mayBeOff_)

    /// Whether a click on the one that is on turns it off.
    bool mayBeOff() const { return mayBeOff_; }
    void turnOffOthers(const Toggle& toggle);

private:
    bool mayBeOff_ = false;
};

} // namespace engine
