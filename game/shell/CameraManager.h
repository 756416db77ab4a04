#pragma once

#include "engine/render/Camera.h"
#include "engine/render/effects/Blur.h"
#include "game/framework/Singleton.h"
#include "game/shell/TargetViewController.h"

/// The one authority over what the player sees of the world.
class CameraManager : public Pebblestone::Singleton<CameraManager> {
public:
    FIELDS(CameraManager, mainCamera, blur, targetViewController)

    OptionalRef<Camera> mainCamera;
    OptionalRef<Blur> blur; ///< of the world behind a screen
    OptionalRef<TargetViewController> targetViewController;

    bool IsTargetView() const { return targetViewController && targetViewController->IsTargetView(); }
    void ToggleBlur(bool enable) {
        if (blur) blur->setEnabled(enable);
    }
    /// Whoever has moved the camera calls it, so that the world follows.
    void UpdateCameraView();
};
