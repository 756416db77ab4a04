/*
 * Projects the world point anew on each Execute, so the effect keeps up with camera moves.
 */
#include "game/scenery/effects/WorldTargetDurableEffect.h"

#include "game/camera/CameraManager.h"

COMPONENT(WorldTargetDurableEffect)

void WorldTargetDurableEffect::Execute(float) {
    transform().setPosition(CameraManager::Instance()->mainCamera()->toScreen(_targetPosition).xy());
}
