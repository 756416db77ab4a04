/*
 * Seats one named actor in an emptied group, and moves the group to other land by taking it out of
 * the world's list, renumbering it a frame later and listing it again.
 */
#include "game/actors/spots/ActorSpotController.h"

#include "game/actors/BaseActor.h"

COMPONENT(ActorSpotController)

void ActorSpotController::CallActor(BaseActor& target) {
    ReleaseAll();
    const bool isLeftOut = exceptVIP && target.InteractionObejctType() == InteractionType::VIPActor;
    if (!IsInteractable() || isLeftOut || _FreeSlots().empty()) return;
    target.Reset();
    ReserveInteraction(target);
}

void ActorSpotController::ChangeNavGroupId(int navId) {
    BaseSpot::onDisable();
    _joining.stop();
    _joining = _JoinNextFrame(navId);
    // An inactive object gets its number at once as well.
    if (!object().active()) UpdateNavGroupIdRecursive(navId);
}

Routine ActorSpotController::_JoinNextFrame(int navId) {
    co_await nextFrame();
    UpdateNavGroupIdRecursive(navId);
    BaseSpot::onEnable();
}
