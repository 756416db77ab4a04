#pragma once

#include "game/ui/effects/PlayedOnce.h"
#include "game/ui/effects/WorldPositionFollow.h"

/// Plays once over a point of the world, at its full size however near the camera is, and returns to its pool.
class WorldEffectSlot : public WorldPositionFollow {
public:
    FIELDS(WorldEffectSlot)

    void Play(Vec3 position);
    void Execute(float) override;

private:
    PlayedOnce _effect;
};

/// An area has reached another level.
class TravelLevelUpEffectSlot : public WorldEffectSlot {
public:
    FIELDS(TravelLevelUpEffectSlot)
};
