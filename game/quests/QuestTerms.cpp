/*
 * Answers three questions about a quest term: what the game state says of it, whether it is tied
 * to one id, and whether it is reported often. stateOf keeps nothing itself and reads the player's
 * save or the controller in charge on each call. The two predicates are plain lists of terms, so a
 * new term has to be placed in each by hand.
 */
#include "game/quests/QuestTerms.h"

#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/items/InventoryController.h"
#include "game/social/SocialController.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

using DefsQuest::E_QuestTermType;

// An answer of 0 is a real state, while nullopt means that the term has none and lives from added
// reports. A bool answer becomes 1 or 0, which suits a target of 1. The condition id matters just
// for the terms that pass it on; the others ignore it.
std::optional<int> QuestTerms::stateOf(E_QuestTermType term, int conditionId) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Used by the traveler terms alone, which need the controller to exist.
    auto travelers = TravelerController::Instance();
    switch (term) {
        using enum E_QuestTermType;
    case TravelAreaOpen: return player.IsOpenedArea(conditionId);
    case TravelAreaUpgrade: return player.GetLocalTravelAreaLevel(conditionId);
    case TravelAreaOpenCount: return int(player.Travel.TravelAreaList.size());
    // A running total from the save, unlike the level of a single area above.
    case TravelAreaUpgradeCount: return player.Travel.TravelAccumulationLevel;
    case EnvironmentLevel: return BaseCampController::Instance()->EnvLevel();
    case TalentLevelCount: return player.BaseCamp.TalentAccumulationLevel;

    case TravelerInvitation: return travelers->NormalTravelerCount();
    case InviteEpicTraveler: return travelers->Owns(conditionId);
    // The argument is the happy level asked for, and the answer is a number of travelers.
    case MoreHappyLevel1: return travelers->GetAchieveSpecificHappyLevelTravelerCount(1);
    case MoreHappyLevel2: return travelers->GetAchieveSpecificHappyLevelTravelerCount(2);
    case MoreHappyLevel3: return travelers->GetAchieveSpecificHappyLevelTravelerCount(3);
    case HappyLevel: return travelers->GetAchieveSpecificHappyLevelTravelerTotalLevel();
    case RestTravelerCount: return player.GetHideTravelerCount();

    case GetAccessoryCount: return player.Inventory.AccessoryAccumulationCount;
    case GetCostumeCount: return player.Inventory.CostumeAccumulationCount;
    case CollectCostumesCount: return InventoryController::Instance()->GetCostumeItemCount();
    case GetNewDecoRecipe: return InventoryController::Instance()->GetRecipeAllCount();

    case DecoInviteTraveler: return int(DecoDataInfo::Instance()->DecoInviteTraveler.Travelers.size());
    case DecoPlacement: return DecoObjectController::Instance()->CurrentBuildCount();
    case DecoPlaceExpand: return DecoObjectController::Instance()->CustomPlaceLevel();
    case GetDecoMakingCount: return DecoDataInfo::Instance()->DecoMaking.makingTotalCount;

    // The saved id is the quest now in progress, so with quest 8 running the count is 7.
    case AchieveMainQuest: return player.Quest.questId - 1;
    case RegisterInterestFriend: return SocialController::Instance()->GetBookmarkCount();
    case MiniGamePlayCount: return player.MiniGame.playCount;
    case GetDreamPictureCount: return player.GetOpenedDreadmPicturePieceCount();
    default: return std::nullopt;
    }
}

// QuestElement::UpdateQuest drops reports of these terms when the id differs: an upgrade of area 4
// does nothing for a quest about area 5. InviteEpicTraveler is not listed although stateOf uses
// its condition id, so a report with another id is accepted there.
bool QuestTerms::isPerId(E_QuestTermType term) {
    using enum E_QuestTermType;
    return term == TravelAreaOpen || term == TravelAreaUpgrade || term == ApplyNewTheme;
}

// TravelAreaUpgrade is in this list and in isPerId; the two are independent of each other.
bool QuestTerms::isFrequent(E_QuestTermType term) {
    using enum E_QuestTermType;
    return term == TravelAreaUpgrade || term == TravelAreaUpgradeCount || term == AcquisitionOfHearts ||
           term == IncreaseHappyLevelPoint || term == OnGamePlay || term == NeedGoldScale || term == NeedHeartScale;
}
