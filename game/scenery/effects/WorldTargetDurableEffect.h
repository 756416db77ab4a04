#pragma once

#include "game/framework/loop/GameRoutine.h"
#include "game/scenery/effects/DurableEffect.h"

/// An effect on the screen that stays where a point of the world is seen.
class WorldTargetDurableEffect : public GameRoutine<DurableEffect> {
public:
    FIELDS(WorldTargetDurableEffect)

    void SetTargetPosition(Vec3 target) { _targetPosition = target; }
    void Execute(float) override;

private:
    Vec3 _targetPosition;
};
