#pragma once

#include "game/camera/CameraMoveBase.h"

/// Sees the world as something in it does, wherever that goes.
class FPVCamera : public CameraMoveBase {
public:
    FIELDS(FPVCamera, localAngles)

    Vec3 localAngles{-90, 0, 90}; ///< of the camera against its target

    CameraStateType cameraStateType() const override { return CameraStateType::FPV; }
    void Execute(float elapsed) override;

    void StartTargetView(Object& target, Callback<void()> endCallBack);
    /// The mode before it has the camera again, where it had it.
    void EndTargetView();

private:
    Ref<Object> _target;
    Callback<void()> _endCallBack;
    Ref<CameraMoveBase> _modeBefore;
    CameraMoveData _poseBefore;
};
