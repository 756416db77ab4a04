#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Vector.h"

/// A point above the world, and how the camera looks from there.
struct CameraColumInfo {
    float z = 0, y = 0;
    engine::Vec3 rotation; ///< Euler degrees
    FIELDS(CameraColumInfo, z, y, rotation)

    bool operator==(const CameraColumInfo&) const = default;
    /// `share` of the way from this to the other.
    CameraColumInfo towards(const CameraColumInfo& other, float share) const {
        return {engine::lerp(z, other.z, share), engine::lerp(y, other.y, share),
                engine::lerp(rotation, other.rotation, share)};
    }
};
