/*
 * Switches a toggle and shows the object for its state; turned on in a group, it first turns the
 * others off, so their changed comes before its own.
 */
#include "engine/ui/Toggle.h"

#include "engine/object/Link.h"
#include "engine/ui/ToggleGroup.h"

namespace engine {

COMPONENT(Toggle)

void Toggle::setOn(bool on) {
    if (on == on_) return;
    on_ = on;
    onState(state(), false);
    if (Ref<ToggleGroup> group = object().findAbove<ToggleGroup>(); group && on) group->turnOffOthers(*this);
    changed(on);
}

void Toggle::onPointerClick(const Pointer&) {
    // In a group, a click can't turn off the one that is on; setOn() can.
    if (usable() && !(on_ && object().findAbove<ToggleGroup>())) setOn(!on_);
}

void Toggle::onState(ControlState state, bool atOnce) {
    Control::onState(state, atOnce);
    if (whenOn) whenOn->setShown(on_);
    if (whenOff) whenOff->setShown(!on_);
}

} // namespace engine
