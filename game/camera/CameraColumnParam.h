#pragma once

#include "game/camera/CameraColumInfo.h"

#include <vector>

/// A line across the world from the front to the back, and how the camera looks from points on it.
struct CameraColumnParam {
    float positionX = 0;
    std::vector<CameraColumInfo> points; ///< sorted by z once it is among the CameraColumns
    FIELDS(CameraColumnParam, positionX, points)

    bool operator==(const CameraColumnParam&) const = default;
    /// Between two points it blends, beyond the ends it stays.
    CameraColumInfo GetParam(float z) const;
};
