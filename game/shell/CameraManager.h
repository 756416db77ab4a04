#pragma once

#include "engine/render/Camera.h"
#include "game/framework/Singleton.h"
#include "game/shell/TargetViewController.h"

/// The one authority over what the player sees of the world.
class CameraManager : public Pebblestone::Singleton<CameraManager> {
public:
    FIELDS(CameraManager, mainCamera, targetViewController)

    OptionalRef<Camera> mainCamera;
    OptionalRef<TargetViewController> targetViewController;

    bool IsTargetView() const { return targetViewController && targetViewController->IsTargetView(); }
    /// Whoever has moved the camera calls it, so that the world follows.
    void UpdateCameraView();
};
