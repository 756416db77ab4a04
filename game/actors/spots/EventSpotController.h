#pragma once

#include "game/actors/spots/DynamicSpotController.h"

namespace Pebblestone::Interaction {

/// The spots of a scene. One actor goes through all of them, or several take one each; meanwhile nothing else can have
/// them. Where no list is written, the spots below it are.
class EventSpotController : public DynamicSpotController {
public:
    FIELDS(EventSpotController, isTeleport, spotList, waitingAll)

    bool isTeleport = false; ///< they begin on their first spot
    std::vector<Ref<ActionSpot>> spotList;
    bool waitingAll = false; ///< their first actions end when every spot has been reached

    /// Calls back when the first begins to act, and when the last has left or was taken away; once each.
    void AddSpotAnotherAction(Callback<void()> arriveAction, Callback<void()> leaveAction);
    /// Asked when the only actor has done all: as long as it says so, that one goes on with what the last spot does.
    void StayWhile(Callback<bool()> stays) { _stays = std::move(stays); }
    void DoStartEventSpotAction(BaseActor& actor);
    /// Begins with ordinary travelers of that land.
    void DoStartEventSpotAction(int actorCount, int groupId);
    void DoStartEventSpotAction(std::vector<Ref<BaseActor>> actors);

    bool Expects(const BaseActor& actor) const override;
    void UpdateChild() override;
    bool ReserveInteraction(BaseActor& actor) override;
    void RequestMovement(BaseActor& actor) override;
    void RequestAction(BaseActor& actor) override;
    void ReleaseActor(BaseActor& actor) override;
    void ForceReleaseActor(BaseActor& actor) override;

protected:
    void onFieldsSet() override;
    void onEnable() override {}
    void onDisable() override {}
    void onDestroy() override;

private:
    struct Player {
        Ref<BaseActor> actor;
        size_t index; ///< of its spot
    };
    void _Start(const std::vector<Ref<BaseActor>>& actors);
    void _Dismiss();
    Player& _PlayerOf(const BaseActor& actor);
    void _Unbind(BaseActor& actor);
    void _TellWhenAllHaveLeft();

    std::vector<Player> _connectedActors;
    Callback<void()> _arriveAction, _leaveAction;
    Callback<bool()> _stays;
    bool _onlyOne = true;
    size_t waitingCount = 0;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::EventSpotController;
