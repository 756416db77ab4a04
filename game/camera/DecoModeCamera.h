#pragma once

#include "engine/motion/Motion.h"
#include "game/camera/DragCamera.h"

/// Shows one area of the player's island while it is decorated, and lets fingers move a little around there.
class DecoModeCamera : public DragCamera {
public:
    /// How an area is seen at first. Area 0 is the whole island.
    struct AreaView : CameraMoveData {
        int areaId = 0;
        FIELDS(AreaView, areaId)
    };
    FIELDS(DecoModeCamera, startDecoCamInfoDic, moveRange, fovRange)

    std::vector<AreaView> startDecoCamInfoDic;
    Vec3 moveRange{1, 1, 1}; ///< how far from there it gets to each side, while it sees the most
    float fovRange = 10;     ///< degrees that it zooms in and out

    CameraStateType cameraStateType() const override { return CameraStateType::DecoMode; }
    void EndCamera() override;
    void SetCameraData(const CameraMoveData& data) override;
    void SetDefaultCamera() override {}
    CameraMoveData GetCameraDataConversionByThis(const CameraMoveData& data) const override;

    /// Fingers move it again once it is there. Throws for an area that has no view.
    void SetNextAreaCamInfo(int areaId, bool isTeleport);
    /// Looks at the same land from so much above its usual height, until it is shown another area.
    void RiseTo(float height);
    /// Back to where the player left it, after another mode had the camera.
    void SetCameraPosImmediately() { Show(Aim()); }

protected:
    Area _CamPosLimits(float fov) const override;

private:
    CameraMoveData _ViewOf(int areaId) const;
    void _GoTo(const CameraMoveData& view);
    void _AimAt(const CameraMoveData& pose);
    void _Arrive() { UpdateTouchMoveOnOff(true); }

    Vec2 _middle;         ///< of where it gets
    CameraMoveData _look; ///< its height and rotation hold everywhere
    float _risen = 0;     ///< part of that height
    Motion _flight;
};
