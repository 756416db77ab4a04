#pragma once

#include "game/actors/spots/ActionSpot.h"

namespace Pebblestone::Interaction {

/// Draws a few who wander on other land over to its own, where it lets them go.
class AttractiveSpot : public ActionSpot {
public:
    FIELDS(AttractiveSpot, targetNavGroupIds, minCallingActorCount, maxCallingActorCount, cooltime)

    std::vector<int> targetNavGroupIds;
    int minCallingActorCount = 1, maxCallingActorCount = 3;
    float cooltime = 60;
    std::vector<Ref<BaseActor>> callingActors; ///< the last time

    void StartScheduledCall();
    void StopScheduledCall() { _scheduledCall.stop(); }
    void CallActors();
    bool ReserveInteraction(BaseActor& actor) override;

protected:
    void onEnable() override { StartScheduledCall(); }
    void onDisable() override { StopScheduledCall(); }

private:
    Routine _ScheduledCall(float coolTime);

    Routine _scheduledCall;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::AttractiveSpot;
