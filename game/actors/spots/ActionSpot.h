#pragma once

#include "game/actors/ActionCommand.h"
#include "game/actors/MoveCommand.h"
#include "game/actors/spots/BaseSpot.h"

namespace Pebblestone::Interaction {

/// A place for one actor, which takes a posture there and plays a list of actions.
class ActionSpot : public BaseSpot {
public:
    FIELDS(ActionSpot, state, commands, stayDirection, waitingRange)

    LowerBodyState state = LowerBodyState::Standing;
    std::vector<ActionCommand> commands;
    bool stayDirection = false; ///< the actor faces the way that it came
    float waitingRange = 2;     ///< within which an actor stops to see whether a spot without a parent is still free

    /// None, too, when it has gone on to something else without a word.
    Ref<BaseActor> InteractedActor() const;
    bool IsInteractable() const override { return !InteractedActor(); }
    bool Expects(const BaseActor& actor) const override;
    Ref<BaseSpot> Parent() const { return _parent; }
    void SetParent(BaseSpot& parent) override;

    void RequestMovement(BaseActor& actor) override { RequestMovement(*this, actor); }
    /// On arrival the actor reports to the subject.
    virtual void RequestMovement(BaseSpot& subject, BaseActor& actor);
    MoveCommand MoveOnto(BaseSpot& subject) const;
    bool ReserveInteraction(BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;

    void ReleaseActor(BaseActor& actor) override { ReleaseActorUpward(actor, false); }
    void ForceReleaseActor(BaseActor& actor) override { ReleaseActorUpward(actor, true); }
    void ReleaseActorUpward(BaseActor& actor, bool force) override;
    void Release() override;
    void ReleaseAll() override;
    void ClearInteraction() override { _interacted = nullptr; }
    void RecvSpotEvent(SpotEventType type) override;

protected:
    void onEnable() override;
    void onDisable() override;
    void _Vacate(const BaseActor& actor);

private:
    friend class GateSpotController;
    void _Hold(BaseActor& actor);

    Ref<BaseActor> _interacted;
    Ref<BaseSpot> _parent;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::ActionSpot;
