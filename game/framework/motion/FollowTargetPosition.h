#pragma once

#include "game/Engine.h"

/// Keeps its object beside another one, as they stood to each other at first, without turning it.
class FollowTargetPosition : public Component {
public:
    FIELDS(FollowTargetPosition, target)

private:
    void onCreate() override;
    void onLateFrame() override;

    OptionalRef<Object> target;
    Vec3 _offsetPosition;
};
