#include "engine/ui/Button.h"

namespace engine {

COMPONENT(Button)

void Button::onPointerClick(const Pointer&) {
    if (usable()) click();
}

void Button::onState(ControlState state, bool atOnce) {
    Control::onState(state, atOnce);
    giveWay(state == ControlState::Pressed);
}

void Button::giveWay(bool pressed) {
    if (pressed == givesWay_) return;
    givesWay_ = pressed;
    if (pressed && !scaling_.playing()) restingScale_ = transform().localScale();
    scaling_.kill();
    scaling_ = scale(this, restingScale_ * (pressed ? pressedScale_ : 1), 0.1f).ease(Ease::OutCirc);
}

void Button::onDisable() {
    Control::onDisable();
    if (!givesWay_ && !scaling_.playing()) return;
    givesWay_ = false;
    scaling_.kill();
    transform().setLocalScale(restingScale_);
}

} // namespace engine
