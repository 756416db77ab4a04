#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Whom or what the camera looks at closely.
struct TargetViewData {
    TargetViewTargetType targetType = TargetViewTargetType::Traveler;
    Ref<Object> target;
    Vec3 offset;
    Vec3 foward; ///< where the target looked when it became one

    void UpdateTarget(TargetViewTargetType targetViewTargetType, Object& object, Vec3 targetOffset) {
        targetType = targetViewTargetType;
        target = &object;
        offset = targetOffset;
        foward = object.transform().forward();
    }
    /// The last one, once the target is gone.
    Vec3 pos() {
        if (target) _prevPos = target->transform().position() + offset;
        return _prevPos;
    }
    /// Where it stands.
    Vec3 feet() { return pos() - offset; }

private:
    Vec3 _prevPos;
};
