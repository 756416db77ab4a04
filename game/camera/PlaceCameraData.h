#pragma once

#include "game/Engine.h"
#include "game/camera/CameraColumnParam.h"
#include "game/camera/CameraMoveData.h"

/// How the camera looks at a place of the world.
class PlaceCameraData : public Component {
public:
    FIELDS(PlaceCameraData, cameraBaseData, camPosRange, paramInfoList, selectIndex)

    CameraMoveData cameraBaseData; ///< the view that it begins with
    /// How far from there the camera gets to the left, back, right and to the front, while it sees the most.
    Vec4 camPosRange;
    std::vector<CameraColumnParam> paramInfoList;

    // For whoever shapes a place: each keeps how the camera looks right now.
    int selectIndex = 0;
    void AddColumnInfo(); ///< in the column that it is on, or in a new one
    void AddPointInfo();  ///< in the selected column
};
