/*
 * A sequence spot that registers itself with the manager under the id of its guest while it is
 * enabled. Moves to it are marked as wandering, and when the crafting traveler starts its action
 * here, the special travelers are checked.
 */
#include "game/actors/spots/VIPWanderingSpot.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/travelers/TravelerController.h"

COMPONENT(VIPWanderingSpot)

void VIPWanderingSpot::onEnable() {
    // Only the head of a sequence is registered; child spots are reached through their parent.
    if (!IsChildSpot()) InteractiveObjectManager::Instance().AddVIPWanderingSpot(targetVipID, *this);
}

void VIPWanderingSpot::onDisable() {
    if (InteractiveObjectManager::IsAlive())
        InteractiveObjectManager::Instance().RemoveVIPWanderingSpot(targetVipID, *this);
    SequenceSpot::onDisable();
}

void VIPWanderingSpot::RequestMovement(BaseSpot& subject, BaseActor& actor) {
    MoveCommand move = MoveOnto(subject);
    move.isWanderingCommand = true;
    actor.PushMoveCommnad(move);
}

/// The traveler who crafts has a button over its head.
void VIPWanderingSpot::RequestAction(BaseActor& actor) {
    SequenceSpot::RequestAction(actor);
    // Two things must hold: the actor is this spot's own guest, and that guest is the one the
    // constants name as the crafter.
    if (actor.actorId != targetVipID || targetVipID != CSVDataManager::Instance().constantData().craft_traveler_id)
        return;
    auto game = GamePlayManager::Instance();
    if (auto roster = TravelerController::Instance(); roster && game && game->PlayMode() != GamePlayMode::VisitFriend)
        roster->CheckSpecialTravelers();
}
