#pragma once

#include "game/Engine.h"
#include "game/travelers/HappinessLevel.h"

namespace Pebblestone::Actor {

/// Somebody who lives in the world.
class BaseActor : public Component {
public:
    FIELDS(BaseActor, actorId)

    int actorId = 0; ///< of the traveler

    /// The land that it stands on.
    int CurNavGroupId() const { return 0; }      // unbuilt
    bool IsOrderAction() const { return false; } // unbuilt
    void ForceReleaseLOD() {}                    // unbuilt
    class HappinessLevel& HappinessLevel() {
        return _happinessLevel;
    }

private:
    class HappinessLevel _happinessLevel;
};

} // namespace Pebblestone::Actor
