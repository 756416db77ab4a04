#pragma once

#include "game/Engine.h"

/// Whom or what the camera looks at closely.
struct TargetViewData {
    Ref<Object> target;
    Vec3 offset;

    /// The last one, once the target is gone.
    Vec3 pos() {
        if (target) _prevPos = target->transform().position() + offset;
        return _prevPos;
    }

private:
    Vec3 _prevPos;
};
