#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Control.h"

namespace engine {

/// Does something when it is clicked. It gives way a little under the finger.
class Button : public Control, public ClickHandler {
public:
    FIELDS(Button, click, pressedScale_)

    /// Each click of the player, while the button is usable. Code clicks by raising it.
    Event<> click;

    void onPointerClick(const Pointer& pointer) override;

protected:
    void onState(ControlState state, bool atOnce) override;
    void onDisable() override;
    /// Sinks under a finger, or rises again.
    void giveWay(bool pressed);

private:
    float pressedScale_ = 0.96f;
    bool givesWay_ = false;
    Vec3 restingScale_;
    Motion scaling_;
};

} // namespace engine
