#pragma once

#include "engine/math/Color.h"
#include "game/Engine.h"

/// Tumbles through the air before the camera, and comes to rest with a side towards it. Its 1 looks up, its 2 ahead and
/// its 3 to the right.
class EventBoardDie : public Component {
public:
    FIELDS(EventBoardDie)

    /// The seconds until the side can be read.
    float Roll(int value, Color color);
    void Vanish();

private:
    void _Show(float progress);

    Quat _end;
    Vec3 _place;
};
