#pragma once

#include "game/Engine.h"

/// A ball around all the wandering areas of one piece of land.
struct NavGroupArea {
    int navGroupId = 1;
    float range = 5;
    Vec3 position;

    void Include(const NavGroupArea& other);
    /// From `eye`, by a camera whose view is a cone of `fov` degrees.
    bool IsSeen(Vec3 eye, Vec3 forward, float fov) const;
};
