/*
 * Starts an effect at a pixel, then asks with each tick whether it is over.
 */
#include "game/ui/effects/EffectSlot.h"

COMPONENT(EffectSlot)

void EffectSlot::Play(Vec3 pixel) {
    transform().setPosition(pixel);
    _effect.Start(object());
}

void EffectSlot::Execute(float) {
    if (_effect.IsOver()) ReturnToPool();
}
