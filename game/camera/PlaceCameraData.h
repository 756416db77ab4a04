#pragma once

#include "game/Engine.h"
#include "game/camera/CameraColumnParam.h"
#include "game/camera/CameraMoveData.h"

/// How the camera looks at a place of the world.
class PlaceCameraData : public Component {
public:
    FIELDS(PlaceCameraData, cameraBaseData, camPosRange, paramInfoList)

    CameraMoveData cameraBaseData; ///< the view that it begins with
    /// How far from there the camera gets to the left, back, right and to the front, while it sees the most.
    Vec4 camPosRange;
    std::vector<CameraColumnParam> paramInfoList;
};
