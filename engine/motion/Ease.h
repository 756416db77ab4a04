#pragma once

#include "engine/fields/EnumType.h"

namespace engine {

/// How a change sets off and arrives: In… starts slowly, Out… ends slowly, Back and Elastic overshoot.
ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart,
     OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc,
     InBack, OutBack, InOutBack, InElastic, OutElastic, InOutElastic, InBounce, OutBounce, InOutBounce)

/// How much of a change is done after the share `t` of its time: exactly 0 at 0 and before, 1 at 1 and after.
float eased(Ease ease, float t);

} // namespace engine
