#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/Name.h"
#include "engine/motion/Ease.h"

namespace engine {

/// How the view goes over from one virtual camera to another.
struct CameraBlend {
    Name from, to;     ///< names of their objects; left out it is any
    float seconds = 1; ///< 0 is a cut
    Ease ease = Ease::InOutSine;
    FIELDS(CameraBlend, from, to, seconds, ease)
};

} // namespace engine
