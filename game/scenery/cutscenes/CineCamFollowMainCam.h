#pragma once

#include "engine/render/Camera.h"
#include "game/Engine.h"

/// Lets the virtual camera on its object see what the game's camera sees, so that a cut-scene begins without a cut.
class CineCamFollowMainCam : public Component {
public:
    FIELDS(CineCamFollowMainCam)

    void SetCamera(Camera& gameCam);
    void ChangeCineCamFov();

private:
    void onStart() override;

    Ref<Camera> _gameCam;
};
