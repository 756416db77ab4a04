#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Keeps its object, a part of a screen, where a point of the world is seen. It is smaller while the camera takes in
/// more than usual, and fades while the camera is too near.
class WorldPositionFollow : public Component {
public:
    FIELDS(WorldPositionFollow, _fadeOn, _scaleOn, _zPositionDistance, _fovDistance)

    void SetTargetPosition(Vec3 position);
    void RemoveTarget() { _bPlay = false; } ///< it stays where it is

protected:
    void onLateFrame() override;

private:
    void _Update();
    void _UpdateFade(bool isSeen);

    bool _fadeOn = true, _scaleOn = true;
    float _zPositionDistance = 20; ///< less than that ahead of the camera it is not seen
    float _fovDistance = 20;       ///< nor under a lens that takes in so few degrees
    Vec3 _targetPosition;
    bool _bPlay = false, _bActive = true;
    Motion _seq;
};
