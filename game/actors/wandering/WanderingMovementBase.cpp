/*
 * Passes starting and stopping on to the InteractiveObjectManager; Init has to come first, as both
 * dereference the actor it stores.
 */
#include "game/actors/wandering/WanderingMovementBase.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"

void WanderingMovementBase::Init(BaseActor& actor) { _target = &actor; }
void WanderingMovementBase::PlayWandering() { InteractiveObjectManager::Instance().StartWandering(*_target); }
void WanderingMovementBase::StopWandering() { InteractiveObjectManager::Instance().StopWandering(*_target); }
