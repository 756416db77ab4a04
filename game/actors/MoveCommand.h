#pragma once

#include "game/actors/IInteractiveElement.h"

class WanderingPoint;

namespace Pebblestone::Actor {

/// Where an actor is to go, and whom it tells when it is there.
struct MoveCommand {
    ElementRef subject;
    std::shared_ptr<WanderingPoint> destPoint;
    Vec3 position;
    Vec3 direction; ///< that it faces there
    LowerBodyState arrivedState = LowerBodyState::Standing;
    bool isWanderingCommand = false;
    bool stayDirection = false; ///< it faces the way that it came
};

} // namespace Pebblestone::Actor

using Pebblestone::Actor::MoveCommand;
