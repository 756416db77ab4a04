#pragma once

#include "game/camera/DragCamera.h"

/// Flies over the islands as their columns tell. The more it zooms in, the further it gets.
class NormalCamera : public DragCamera {
public:
    FIELDS(NormalCamera, limitZoomFov_)

    CameraStateType cameraStateType() const override { return CameraStateType::Normal; }
    CameraMoveData GetCameraDataConversionByThis(const CameraMoveData& data) const override;

protected:
    FovLimits limitZoomFov() const override { return {limitZoomFov_.x, limitZoomFov_.y}; }
    Area camPosLimits(float fov) const override;
    void _OnTouchDouble(TouchType type, Vec2 place, Vec2 way) override;

private:
    Vec2 limitZoomFov_{12, 37};
};
