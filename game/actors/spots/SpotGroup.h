#pragma once

#include "game/actors/spots/ActionSpot.h"

namespace Pebblestone::Interaction {

/// Base of the groups: spots for several actors, its slots. A slot is kept for an actor from when it reports to the
/// group until it is released, wherever the slot sends it meanwhile. Where none are written, the spots below it are.
class SpotGroup : public BaseSpot {
public:
    FIELDS(SpotGroup, spots, exceptVIP)

    std::vector<Ref<ActionSpot>> spots; ///< taken in this order
    bool exceptVIP = false;
    std::vector<Ref<BaseActor>> callingActors; ///< that have no slot yet

    bool IsEmpty() const { return callingActors.empty(); }
    bool Expects(const BaseActor& actor) const override;
    Ref<BaseActor> HolderOf(const ActionSpot& slot) const;
    void UpdateChild() override;
    void UpdateNavGroupIdRecursive(int groupId) override;

    /// The first time it gives the actor a slot and sends it there; the second time it is there.
    bool ReserveInteraction(BaseActor& actor) override;
    void RequestMovement(BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;
    void ReleaseActor(BaseActor& actor) override;
    void ForceReleaseActor(BaseActor& actor) override;
    void ReleaseActorUpward(BaseActor& actor, bool force) override {
        force ? ForceReleaseActor(actor) : ReleaseActor(actor);
    }
    using BaseSpot::Release;
    virtual void Release(BaseActor& actor);
    void ReleaseAll() override;
    using BaseSpot::Resume;
    void Resume(std::vector<Ref<BaseActor>>& actors) override;

protected:
    void onFieldsSet() override;
    void onCreate() override { UpdateChild(); }

    Ref<ActionSpot> _SlotOf(const BaseActor& actor) const;
    std::vector<Ref<ActionSpot>> _FreeSlots() const;
    void _Enter(ActionSpot& slot, BaseActor& actor);
    /// Gives it the slot, and sends it there.
    void _Admit(ActionSpot& slot, BaseActor& actor);
    bool _Free(const BaseActor& actor); ///< its slot; whether it had one
    /// Seats it at once.
    void _ResumeSpot(ActionSpot& spot, BaseActor& actor);

private:
    bool _IsComing(const BaseActor& actor);

    struct Held {
        Ref<ActionSpot> slot;
        Ref<BaseActor> actor;
    };
    std::vector<Held> _interactingSpots;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::SpotGroup;
