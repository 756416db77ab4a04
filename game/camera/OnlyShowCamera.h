#pragma once

#include "game/camera/CameraMoveBase.h"

/// Stays where it was put, so that somebody else can move it.
class OnlyShowCamera : public CameraMoveBase {
public:
    FIELDS(OnlyShowCamera)

    CameraStateType cameraStateType() const override { return CameraStateType::OnlyShow; }
};
