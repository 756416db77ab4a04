#pragma once

#include "engine/ui/Control.h"

namespace engine {

/// Is on or off, and changes with each click. Inside a ToggleGroup one alone is on, and stays so until another is
/// clicked.
class Toggle : public Control, public ClickHandler {
public:
    FIELDS(Toggle, on_, changed, whenOn, whenOff)

    bool isOn() const override { return on_; }
    void setOn(bool on);
    /// Raised when it was off and is on now, or the other way, whoever did it.
    Event<bool> changed;

    void onPointerClick(const Pointer& pointer) override;

protected:
    void onState(ControlState state, bool atOnce) override;

private:
    OptionalRef<Object> whenOn, whenOff; ///< shown in turn
    bool on_ = false;
};

} // namespace engine
