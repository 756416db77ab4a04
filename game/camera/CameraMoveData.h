#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Quat.h"

/// Where a camera stands, where it looks and how much it sees.
struct CameraMoveData {
    engine::Vec3 cameraPos;
    engine::Vec3 cameraRot; ///< Euler degrees; it never rolls
    float cameraFov = 30;   ///< upwards, in degrees
    FIELDS(CameraMoveData, cameraPos, cameraRot, cameraFov)

    engine::Quat rotation() const { return engine::Quat::euler(cameraRot.x, cameraRot.y, 0); }
    engine::Vec3 cameraFoward() const { return rotation() * engine::Vec3{0, 0, 1}; }
    /// Along the ground, and as long as what is ahead there.
    engine::Vec3 cameraRight() const { return {cameraFoward().z, 0, -cameraFoward().x}; }
    /// `share` of the way from this to the other; the turn takes the shortest one.
    CameraMoveData towards(const CameraMoveData& other, float share) const {
        return {engine::lerp(cameraPos, other.cameraPos, share),
                engine::slerp(rotation(), other.rotation(), share).angles(),
                engine::lerp(cameraFov, other.cameraFov, share)};
    }
};
