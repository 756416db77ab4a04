#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/ui/effects/IPoolObject.h"

/// Plays its tweens called "Play" and its particles, and returns to its pool when they are over.
class EffectSlot : public IPoolObject {
public:
    FIELDS(EffectSlot)
    void Execute(float) override;

protected:
    void onEnable() override;

private:
    TweenGroup _tweens;
};
