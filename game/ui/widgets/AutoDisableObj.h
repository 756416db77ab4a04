#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Hides itself a while after it was shown, such as a hint.
class AutoDisableObj : public Component {
public:
    FIELDS(AutoDisableObj, _delay)

protected:
    void onEnable() override;
    void onDisable() override;

private:
    float _delay = 1;
    Motion _seq;
};
