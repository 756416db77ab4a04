#pragma once

#include "game/actors/spots/SpotGroup.h"

namespace Pebblestone::Interaction {

/// A group that a special guest carries along. It takes only whom a behavior names.
class ActorSpotController : public SpotGroup {
public:
    FIELDS(ActorSpotController)

    /// Calls that actor alone: all who are there have to leave for it.
    void CallActor(BaseActor& target);
    void ChangeNavGroupId(int navId);

private:
    Routine _JoinNextFrame(int navId);

    Routine _joining;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::ActorSpotController;
