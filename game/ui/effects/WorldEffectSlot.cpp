/*
 * Places the effect before starting it, then at each tick until it is over; the scaling and fading
 * of WorldPositionFollow are left out.
 */
#include "game/ui/effects/WorldEffectSlot.h"

COMPONENT(WorldEffectSlot)
COMPONENT(TravelLevelUpEffectSlot)

void WorldEffectSlot::Play(Vec3 position) {
    SetTargetPosition(position);
    _UpdatePosition();
    _effect.Start(object());
}

void WorldEffectSlot::Execute(float) {
    _UpdatePosition();
    if (_effect.IsOver()) ReturnToPool();
}
