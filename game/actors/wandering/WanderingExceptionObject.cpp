/*
 * Asks the InteractiveObjectManager to remove the wandering points within a radius around this
 * object's position.
 */
#include "game/actors/wandering/WanderingExceptionObject.h"

#include "game/actors/InteractiveObjectManager.h"

COMPONENT(WanderingExceptionObject)

void WanderingExceptionObject::RemoveAbutmentWanderingPoints() {
    InteractiveObjectManager::Instance().RemoveAbutmentWanderingPointsByTarget(transform().position(), radius);
}
