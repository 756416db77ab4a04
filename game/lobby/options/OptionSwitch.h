#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Engine.h"

/// Shows whether a setting is on. Its knob glides across when that changes.
class OptionSwitch : public Component {
public:
    FIELDS(OptionSwitch, knob, onLook)

    void Show(bool isOn, bool animate);

private:
    Ref<Object> knob;
    Ref<CanvasGroup> onLook;
    Motion _moving;
};
