#pragma once

#include "engine/render/Camera.h"
#include "game/Engine.h"

ENUM(PositionFollowAxis, up, down, left, right, forward, back)

/// A thing in the world that stays with another and faces the camera, such as a sign over a head.
class PositionFollow : public Component {
public:
    FIELDS(PositionFollow, target, offset, refCam, reverseFace, axis, isFixedScaleRate, scaleOffset)

    using Axis = PositionFollowAxis;

    OptionalRef<Object> target;
    Vec3 offset;

protected:
    void onStart() override;
    void onLateFrame() override;

private:
    OptionalRef<Camera> refCam;    ///< else the one that shows the world
    bool reverseFace = false;      ///< its back is to the camera
    Axis axis = Axis::up;          ///< the side of the camera that is its top
    bool isFixedScaleRate = false; ///< it is seen in the same size from anywhere
    float scaleOffset = 0.0015f;
};
