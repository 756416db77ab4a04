/*
 * Supplies member functions of the tables, the saved state and the camera whose results depend on
 * travelers. They don't call one another: some read TravelerController to answer a question,
 * others store a choice made by the caller.
 */
#include "engine/store/Store.h"
#include "game/actors/BaseActor.h"
#include "game/camera/TargetViewController.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/Formulas.h"
#include "game/economy/TravelAreaController.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedTravelers.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

// Where tables, the saved state and the camera ask the travelers.

using Pebblestone::Actor::BaseActor;
namespace ConstantValue = DefsValue::ConstantValue;

BigInteger CSVDataManager::GetInviteFeeScale() {
    int invited = TravelerController::Instance()->NormalTravelerCount();
    bool isGuided = !LocalUserInfo::Instance()->IsClearedTutorial(8);
    // Until tutorial 8 is cleared the area part is 0, so the scale depends on the number of
    // travelers alone.
    return Formulas::inviteFeeScale(invited, isGuided ? 0 : TravelAreaController::Instance()->_lastOpenId);
}

void SavedTravelers::giveBasicCostume(DataObject::LocalTravelerData& traveler, const CSVData::TravelerData& row) {
    auto inventory = InventoryController::Instance(); // not there while the game starts: the costume comes later then
    if (!inventory || row.costume_basic_id <= 0 || traveler.costumeId != 0) return;
    traveler.costumeId = row.costume_basic_id;
    // A costume that the player already holds isn't added a second time.
    if (!inventory->IsHaveItem(traveler.costumeId)) inventory->AddCostumeItem(traveler.costumeId, 1);
}

void TargetViewController::SetTargetViewActor(Ref<BaseActor> baseActor) {
    // Without an actor the previous target and its stored id stay.
    if (!baseActor) return;
    targetActor = baseActor;
    settings().set(ConstantValue::TARGET_VIEW_ACTOR_ID, baseActor->actorId);
}

Ref<BaseActor> TargetViewController::GetTargetViewLowHappyLevelTraver() const {
    if (!LocalUserInfo::Instance()->IsClearedTutorial(12)) return nullptr;
    auto rank = [](BaseActor& actor) {
        // Pairs compare left to right: least missing experience first, then, through the minus
        // sign, the higher level. With 30 missing at levels 2 and 5, (30, -5) is below (30, -2),
        // so level 5 wins.
        return std::pair(actor.HappinessLevel().GetRemainExp(), -actor.HappinessLevel().GetHappinessLevel());
    };
    Ref<BaseActor> nearest;
    for (const auto& [id, actor] : TravelerController::Instance()->travelerDic)
        if (actor->HappinessLevel().IsLevelUpPossible() && (!nearest || rank(*actor) < rank(*nearest))) nearest = actor;
    return nearest;
}
