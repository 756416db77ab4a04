#pragma once

#include "engine/motion/Ease.h"
#include "game/camera/DragCamera.h"

/// Flies over the islands as their columns tell. The more it zooms in, the further it gets; while it is dragged, it
/// slowly returns to the field of view of the place.
class NormalCamera : public DragCamera {
public:
    FIELDS(NormalCamera, moveYEaseType)

    Ease moveYEaseType = Ease::Linear; ///< from one column to the next

    /// What the next place costs stands at this x and z, and the camera gets there, too.
    std::optional<Vec2> nextPrice;

    CameraStateType cameraStateType() const override { return CameraStateType::Normal; }
    CameraMoveData GetCameraDataConversionByThis(const CameraMoveData& data) const override;

protected:
    Area _CamPosLimits(float fov) const override;
    float _DraggedFov(float fov) const override;
    /// With land in the middle: the nearest, or the next one where that would undo a drag aside.
    Vec2 _Rest(Vec2 place, float aside) const override;
    void _OnTouchDouble(TouchType, Vec2, Vec2) override;
};
