#include "engine/ui/Button.h"

namespace engine {

COMPONENT(Button)

static constexpr float secondsToGiveWay = 0.1f;

void Button::onPointerClick(const Pointer&) {
    if (usable()) click();
}

void Button::onState(ControlState state, bool atOnce) {
    Control::onState(state, atOnce);
    bool pressed = state == ControlState::Pressed;
    if (pressed == givesWay_) return;
    givesWay_ = pressed;
    if (pressed && !scaling_.running()) restingScale_ = transform().localScale();
    scaling_.stop();
    scaling_ = coScale(pressed ? restingScale_ * pressedScale_ : restingScale_);
}

Routine Button::coScale(Vec3 to) {
    Vec3 from = transform().localScale();
    for (float time = 0; time < secondsToGiveWay;) {
        co_await nextFrame();
        time += clocks().delta();
        transform().setLocalScale(lerp(from, to, time / secondsToGiveWay));
    }
}

void Button::onDisable() {
    Control::onDisable();
    if (givesWay_ || scaling_.running()) transform().setLocalScale(restingScale_);
    givesWay_ = false;
}

} // namespace engine
