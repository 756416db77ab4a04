#pragma once

#include "game/ui/effects/IPoolObject.h"
#include "game/ui/effects/PlayedOnce.h"

/// Plays once at a pixel of the screen, and returns to its pool.
class EffectSlot : public IPoolObject {
public:
    FIELDS(EffectSlot)

    void Play(Vec3 pixel);
    void Execute(float) override;

private:
    PlayedOnce _effect;
};
