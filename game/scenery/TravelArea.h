#pragma once

#include "game/Engine.h"

/// What stands in the world for a row of TravelAreaData.
class TravelArea : public Component {
public:
    struct {
        Vec3 pos, rot;
        float fov = 30;
    } camPreviewInfo;

    void PlayLevelUpEffect() {}                   // unbuilt
    Vec3 GetUIPosition() const { return {}; }     // unbuilt
    Vec3 GetUIOpenPosition() const { return {}; } // unbuilt
};
