/*
 * Directs a scene over a fixed list of spots. _Start dismisses the former cast, binds each actor
 * to a spot index and sends it there; RequestAction then starts the action of that spot. When an
 * action is done, ReleaseActor sends a lone actor on to the next index, while one of several
 * leaves at once. _connectedActors is what the other steps rely on: only actors in it are led, and
 * the leave callback runs once it is empty.
 */
#include "game/actors/spots/EventSpotController.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/travelers/TravelerController.h"

COMPONENT(EventSpotController)

void EventSpotController::onFieldsSet() {
    if (spotList.empty()) spotList = _SpotsBelow();
}

void EventSpotController::onDestroy() {
    if (InteractiveObjectManager::IsAlive()) _Dismiss();
}

void EventSpotController::UpdateChild() {
    for (const auto& spot : spotList) spot->SetParent(*this);
}

void EventSpotController::AddSpotAnotherAction(Callback<void()> arriveAction, Callback<void()> leaveAction) {
    _arriveAction = std::move(arriveAction);
    _leaveAction = std::move(leaveAction);
}

// The start

void EventSpotController::DoStartEventSpotAction(BaseActor& actor) {
    _onlyOne = true;
    _Start({&actor});
}

void EventSpotController::DoStartEventSpotAction(int actorCount, int groupId) {
    DoStartEventSpotAction(TravelerController::Instance()->GetNormalActor(actorCount, groupId));
}

void EventSpotController::DoStartEventSpotAction(std::vector<Ref<BaseActor>> actors) {
    _onlyOne = false;
    _Start(actors);
}

void EventSpotController::_Start(const std::vector<Ref<BaseActor>>& actors) {
    _Dismiss();
    // The spots are claimed anew at each start, so they answer to this scene even if another
    // parent had them before.
    UpdateChild();
    waitingCount = 0;
    for (const auto& actor : actors) {
        // Hidden actors use up no spot. With 3 spots and 5 visible actors, the first three get
        // indexes 0, 1 and 2 and the rest are left alone.
        if (!actor->object().shown() || _connectedActors.size() == spotList.size()) continue;
        actor->Reset();
        actor->OnDisableInteraction();
        if (isTeleport) {
            actor->PlaceAt(spotList[_connectedActors.size()]->transform());
            actor->SetCurrentNavGroupId(navGroupId);
        }
        // The entry has to exist before the actor is reserved and moved, because Expects and
        // RequestMovement look it up.
        _connectedActors.push_back({actor, _connectedActors.size()});
        actor->ReserveInteraction(*this);
        actor->ForceLODLevel(-1);
        RequestMovement(*actor);
    }
    // If nobody could be taken, the leave callback runs right here.
    _TellWhenAllHaveLeft();
}

/// Those of the last time go back into the world.
void EventSpotController::_Dismiss() {
    // The list is emptied before anyone is released, so a call that comes back from an actor no
    // longer finds it expected.
    for (const Player& player : std::exchange(_connectedActors, {})) {
        if (!player.actor) continue;
        player.actor->Reset();
        player.actor->OnEnableInteraction();
        player.actor->Release();
    }
}

// From spot to spot

bool EventSpotController::Expects(const BaseActor& actor) const {
    return std::ranges::any_of(_connectedActors, [&](const Player& player) { return player.actor == &actor; });
}

EventSpotController::Player& EventSpotController::_PlayerOf(const BaseActor& actor) {
    // The actor must be in the list; there is no result for a stranger.
    return *std::ranges::find_if(_connectedActors, [&](const Player& player) { return player.actor == &actor; });
}

bool EventSpotController::ReserveInteraction(BaseActor& actor) { return Expects(actor); }

void EventSpotController::RequestMovement(BaseActor& actor) {
    if (!Expects(actor)) return;
    MoveCommand move = spotList[_PlayerOf(actor).index]->MoveOnto(*this);
    move.stayDirection = false;
    actor.ResetActionCommand();
    actor.PushMoveCommnad(move);
}

void EventSpotController::RequestAction(BaseActor& actor) {
    spotList[_PlayerOf(actor).index]->RequestAction(actor);
    // Swapping the callback out makes it run for the first arrival only.
    std::exchange(_arriveAction, {})();
    // Nobody waits for those who weren't there to be fetched.
    if (!waitingAll || ++waitingCount != (_onlyOne ? spotList.size() : _connectedActors.size())) return;
    for (const Player& player : std::vector(_connectedActors)) player.actor->ForceNextAction();
}

// The end

void EventSpotController::ReleaseActor(BaseActor& actor) {
    if (!Expects(actor)) return actor.Release();
    // With 3 spots a lone actor goes through indexes 0, 1 and 2. At 2 it repeats the last action
    // while _stays agrees; after that the index becomes 3 and it is let go.
    if (_onlyOne && _PlayerOf(actor).index + 1 == spotList.size() && _stays()) return RequestAction(actor);
    if (_onlyOne && ++_PlayerOf(actor).index < spotList.size()) return RequestMovement(actor);
    _Unbind(actor);
    actor.Release();
    _TellWhenAllHaveLeft();
}

void EventSpotController::ForceReleaseActor(BaseActor& actor) {
    if (!Expects(actor)) return;
    // An actor that is not on an ActionSpot has not arrived yet, and so was not counted.
    const bool wasAwaited = !actor.InteractedSpot().as<ActionSpot>();
    const bool allWait = waitingAll && !_onlyOne && waitingCount < _connectedActors.size();
    _Unbind(actor);
    if (allWait && !wasAwaited) waitingCount--;
    // Of 3 actors with 2 arrived, losing the third leaves 2 of 2, and the others must be set going
    // here since no arrival will do it. Losing an arrived one leaves 1 of 2, and the wait goes on.
    if (allWait && waitingCount == _connectedActors.size())
        for (const Player& player : std::vector(_connectedActors)) player.actor->ForceNextAction();
    _TellWhenAllHaveLeft();
}

void EventSpotController::_Unbind(BaseActor& actor) {
    std::erase_if(_connectedActors, [&](const Player& player) { return player.actor == &actor; });
    actor.OnEnableInteraction();
}

void EventSpotController::_TellWhenAllHaveLeft() {
    if (_connectedActors.empty()) std::exchange(_leaveAction, {})();
}
