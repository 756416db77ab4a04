/*
 * Slides the knob to 20 or -20 while the look for "on" fades in or out beside it.
 */
#include "game/lobby/options/OptionSwitch.h"

#include "engine/motion/Sequence.h"

COMPONENT(OptionSwitch)

void OptionSwitch::Show(bool isOn, bool animate) {
    constexpr float seconds = 0.5f, travel = 20;
    // Stops a glide still under way, so two don't pull at the knob.
    _moving.kill();
    _moving = sequence()
                  .append(move(knob, {isOn ? travel : -travel, 1}, seconds).ease(Ease::InOutCirc))
                  .join(fade(onLook, isOn, seconds).ease(Ease::InOutCirc));
    if (!animate) _moving.finish();
}
