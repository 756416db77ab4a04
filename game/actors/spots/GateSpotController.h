#pragma once

#include "game/actors/spots/TravelSpot.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

namespace Pebblestone::Interaction {

/// The queue at the edge of a piece of land. Whoever leaves it belongs to the next one, and goes on with its way there.
class GateSpotController : public TravelSpot, public IGameRoutineUpdate {
public:
    FIELDS(GateSpotController, destNavGroupId)

    int destNavGroupId = 0;

    void Init() override { UpdateChild(); }
    void CallActors() override;
    /// Lets the actor in, or turns it back when there is no room here or over there. Special guests go first.
    bool ReserveInteraction(BaseActor& actor) override;
    void ForceReleaseActor(BaseActor& actor) override;
    using TravelSpot::Release;
    void Release(BaseActor& actor) override;
    /// Hands who is at that destination over to a carrier.
    Ref<BaseActor> GetWaitingActor(size_t index);

    void Execute(float fElapsed) override;

protected:
    void onEnable() override;
    void onDisable() override;

private:
    bool _MayLeave(const BaseActor& actor) const;
    void _MakeRoomFor(BaseActor& vip);
    void _CancelDepature(BaseActor& actor);

    std::vector<Ref<BaseActor>> _waitingVIPActors;
    float _passedTime = 0;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::GateSpotController;
