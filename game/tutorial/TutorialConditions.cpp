/*
 * Answers the questions by which pages begin and end, from the player's record and the controllers
 * of the running game. Each checker is a kind with a set of fields, and its holds switches on the
 * kind and reads the fields that belong to it. Kinds that are a level or a number of guests go
 * through levelOf. A kind that a checker doesn't handle gives false, so a page that needs it is
 * held back.
 */
#include "game/tutorial/TutorialConditions.h"

#include "game/actors/BaseActor.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

using Check = TutorialConditionCheck;

// An area, landmark or traveler that isn't there counts as level 0, while a kind without a level
// gives nullopt. HappyLevel is that of the first actor alone.
std::optional<int> levelOf(Check kind, int areaId, int landMarkId) {
    switch (kind) {
    case Check::AreaLevel: {
        auto area = TravelAreaController::Instance()->GetTravelElement(areaId);
        return area ? area->GetLevel() : 0;
    }
    case Check::LandMarkLevel: {
        auto landmark = LandmarkController::Instance()->GetLandmarkElement(landMarkId);
        return landmark ? landmark->Level() : 0;
    }
    case Check::HappyLevel: {
        auto traveler = TravelerController::Instance()->GetFirstActor();
        return traveler ? traveler->HappinessLevel().GetHappinessLevel() : 0;
    }
    case Check::FriendCount: return TravelerController::Instance()->TotalTravelerCount();
    case Check::BaseCampLevel: return BaseCampController::Instance()->EnvLevel();
    default: return std::nullopt;
    }
}

// Either is enough: with a fee of 100, a player with 80 gold and one ticket can pay.
bool canPayForGuest() {
    return MoneyDataController::Instance()->GetTotalGold() >= TravelerController::Instance()->InviteFee() ||
           InventoryController::Instance()->IsHaveItem(DefsValue::ConstantValue::NORMAL_FRIEND_TICKET);
}

bool TutorialStartChecker::holds() const {
    using enum TutorialStartCondition;
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    switch (condition) {
    case ClearTutorial: return player.IsClearedTutorial(tutorialId);
    case ClearQuest: return player.IsClearedQuest(questId);
    case CurrentQuest: return player.IsCurrentQuest(currentQuestId);
    case OpenArea: return player.IsOpenedArea(currentAreaId);
    case HaveAccessory: {
        auto accessory = InventoryController::Instance()->GetAccessoryItem(accessoryId);
        return accessory && accessory->Count() > 0;
    }
    // Reaching the level is enough: with overLevel 5 this holds at 5 and not at 4.
    case OverIslandLevel: return player.BaseCamp.envLevel >= overLevel;
    case GamePlayMode: return GamePlayManager::Instance()->PlayMode() == playMode;
    case InvitedFriend: return TravelerController::Instance()->IsHaveTraveler(travelerId);
    case InvitedFriendCount: return std::ssize(player.Traveler.Travelers) >= travelerCount;
    }
    return false;
}

// Owning the accessory isn't enough; the actor with FIRST_ACTOR_ID must have it on.
static bool isAccessoryWorn() {
    auto accessory = InventoryController::Instance()->GetAccessoryItem(DefsValue::TutorialValue::TUTORIAL_ACCESSORY_ID);
    return accessory && accessory->IsEquipActor(DefsValue::ConstantValue::FIRST_ACTOR_ID);
}

/// A player without the visitors' door can't be taught to use it.
static bool hasIslandGuests(int count) {
    constexpr int islandLevel = 7, islandGroup = 99;
    if (BaseCampController::Instance()->EnvLevel() >= islandLevel && !scenes().findTag("Tag_DecoInviteBtn"))
        return true;
    // Each traveler in the island's group takes one off. Of a count of 2, one guest leaves 1 and
    // gives false, two leave 0 and give true; a count of 0 holds with no guest at all.
    for (const auto& [id, traveler] : TravelerController::Instance()->travelerDic)
        if (traveler->CurNavGroupId() == islandGroup) count--;
    return count <= 0;
}

// The kind decides what conditionValue is: a level or number to reach, or the id of a quest,
// traveler, item or page. With AreaLevel, areaId 2 and conditionValue 3, level 2 gives false and
// level 3 gives true. A missing area counts as 0, so it fails any conditionValue above 0.
bool TutorialClearChecker::holds() const {
    switch (conditionCheck) {
    case Check::AreaLevel:
    case Check::LandMarkLevel:
    case Check::FriendCount:
    case Check::BaseCampLevel: return levelOf(conditionCheck, areaId, landMarkId) >= conditionValue;
    case Check::ClearQuest: return LocalUserInfo::Instance()->IsClearedQuest(conditionValue);
    case Check::InvitedFriend: return TravelerController::Instance()->IsHaveTraveler(conditionValue);
    case Check::EquipAccessory: return isAccessoryWorn();
    case Check::HaveItem:
        // The flag chooses the controller that looks the id up, so it has to match the kind of
        // item that conditionValue names.
        return isDecoItem ? DecoObjectController::Instance()->IsHaveBuildAbleDecoObject(conditionValue)
                          : InventoryController::Instance()->IsHaveItem(conditionValue);
    case Check::BuildDecoObj:
        return DecoObjectController::Instance()->IsBuildEndDecoObject(conditionValue, buildCnt, 0);
    case Check::IsInDecoIsland: return hasIslandGuests(conditionValue);
    case Check::ClearTutorial: return LocalUserInfo::Instance()->IsClearedTutorial(conditionValue);
    case Check::IsAlreadyOpenedUI: return UIManager::WasOpened(checkUI);
    default: return false;
    }
}

} // namespace Fernhollow::Tutorial
