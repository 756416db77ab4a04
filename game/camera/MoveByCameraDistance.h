#pragma once

#include "game/Engine.h"

/// Steps aside when the camera comes near or zooms in, and drifts back when it leaves.
class MoveByCameraDistance : public Component {
public:
    FIELDS(MoveByCameraDistance, moveSpeed, isMoveByDistance, isMoveByZoom, moveChecker, zoomChecker, zoomMoveMax)

    float moveSpeed = 1;
    bool isMoveByDistance = true, isMoveByZoom = true;
    float moveChecker = 100; ///< how far it keeps from the camera
    float zoomChecker = 5;   ///< degrees of zoom that it stands
    float zoomMoveMax = 50;  ///< how far a zoom drives it

private:
    void onCreate() override { _originPos = transform().localPosition(); }
    void onFrame() override;

    Vec3 _originPos;                 ///< against its parent, which may move
    std::optional<float> _originFov; ///< of the first view that it was part of
};
