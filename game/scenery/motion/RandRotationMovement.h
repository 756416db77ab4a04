#pragma once

#include "game/Engine.h"

/// Stands anyhow at first, and now and then turns another way.
class RandRotationMovement : public Component {
public:
    enum RotationType { X = 2, Y = 4, Z = 8 };
    FIELDS(RandRotationMovement, DoRotate, startDelay, maxDeltaAngle, rotateInterval, maxAngulerSpeed, type_,
           angleXLimit, angleYLimit, angleZLimit)

    bool DoRotate = true;
    float startDelay = 30, rotateInterval = 30;
    float maxDeltaAngle = 180, maxAngulerSpeed = 45;
    int type_ = Y;                                                      ///< the sum of the axes it turns about
    Vec2 angleXLimit{0, 180}, angleYLimit{0, 180}, angleZLimit{0, 180}; ///< the least and the most

private:
    void onEnable() override { _CoDrawTargets(); }
    void onFrame() override;
    Routine _CoDrawTargets();
    Quat _GenerateRandRotation() const;

    Quat _to;
};
