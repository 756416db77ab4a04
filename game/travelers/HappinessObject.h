#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// A gauge on a model, whose surface reads how full it is from "SliderValue".
class HappinessObject : public Component {
public:
    FIELDS(HappinessObject, duration, easeType)

    /// Puts it beside the traveler that it hangs on.
    void Init();
    void HappinessPointUpdate(float value);
    void Remove() { object().destroy(); }

private:
    void _Show(float value);

    float duration = 0.8f, _value = 0;
    Ease easeType = Ease::InOutCirc;
    Motion _filling;
};
