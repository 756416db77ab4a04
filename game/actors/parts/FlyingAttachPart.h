#pragma once

#include "game/actors/parts/AttachPart.h"

/// Rises and drifts off with the wind when it is let go.
class FlyingAttachPart : public AttachPart {
public:
    FIELDS(FlyingAttachPart, duration, verticalSpeed, weight)

    float duration = 10, verticalSpeed = 1, weight = 1;

    void Detach() override;

private:
    Routine _Fly();
};
