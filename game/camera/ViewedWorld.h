#pragma once

#include "game/Engine.h"
#include "game/camera/CameraMoveData.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// What the camera asks of the world that it looks at.
namespace ViewedWorld {

/// Wakes all that is seen from there, and lets the others rest.
void seenFrom(const CameraMoveData& view);
/// Actors stay as detailed as they are while the camera flies.
void holdDetail();
void resumeDetail();
/// Holds the detail, with all around the actor shown in full.
void showInFull(Ref<Pebblestone::Actor::BaseActor> actor);
Ref<Pebblestone::Actor::BaseActor> actorOf(const Object& target);

} // namespace ViewedWorld
