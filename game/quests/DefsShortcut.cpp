/*
 * Maps quest terms to the screen where they can be advanced, and to a check of whether the player
 * may go there now. One static table holds these pairs; IsShortCutQuest runs the check and
 * ShorcutQuest runs the jump, both finding the entry through shortcutOf. Entries reach their goal
 * through small helpers in the unnamed namespace or through the public functions at the end, which
 * other code can also call directly.
 */
#include "game/quests/DefsShortcut.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/PhotoMissionController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/lobby/E_MainMenuType.h"
#include "game/lobby/MenuUI.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopBase_HeartBoosting.h"
#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/params/ValueParams.h"

using DefsQuest::E_QuestTermType;
namespace ConstantValue = DefsValue::ConstantValue;

namespace DefsShortcut {

namespace {

UIManager& screens() { return UIManager::Instance(); }
const CSVData::ConstantData& constants() { return CSVDataManager::Instance().constantData(); }

// The gate shared by the island entries: camp level 6 is still closed, 7 and above is open.
bool isIslandOpen() {
    constexpr int baseCampLevel = 7;
    return LocalUserInfo::Instance()->BaseCamp.envLevel >= baseCampLevel;
}
// The id is a template argument rather than a parameter, so each instance has the bare bool()
// shape that Shortcut::mayGo stores.
template <int decoId> bool isBuilt() { return DecoObjectController::Instance()->CheckDecoObjectBuild(decoId); }
bool canHelpFriends() {
    return isIslandOpen() && SocialController::Instance()->HelpCount() < constants().social_daily_help_count;
}
bool canHarvestHealingPoint() {
    auto point = HealingPointController::Instance()->GetHealingPointElementData(
        HealingPointController::Instance()->FirstPlantId());
    // A missing point gives false, so localObjectData is read only when there is a point. One that
    // is still producing has nothing to harvest yet.
    return isIslandOpen() && point && point->localObjectData.currentState != HealingPointState::InProduction;
}
bool isAttendanceDue() {
    auto attendance = AttendanceController::Instance();
    return attendance->IsActiveAttendance() && !attendance->IsEndGetAttendanceNormalReward();
}

// Tab and category are template arguments so that each instance fits the void(int) pointer in
// Shortcut::go. The unused condition id defaults to 0, which lets openHeartBoosting call this
// without one.
template <ItemShopTabType tab, ShopCategoryType category> void openShop(int = 0) {
    ShopManager::Instance()->OpenShopUI(tab, category, E_UIType::MenuUI);
}
void openSocial(int) { screens().menuUI->OnClickOpenSocialUI(); }
void openPhotoMission(int) { PhotoMissionController::Instance()->OpenPhotoMission(); }
// Uses the same first plant that canHarvestHealingPoint tests; the check and the jump must keep
// naming the same point.
void harvestHealingPoint(int) {
    HealingPointController::Instance()->OpenHealingPointRecoveryUI(HealingPointController::Instance()->FirstPlantId());
}

/// Where travelers are made happy. In the lesson about it that is the first traveler.
void openHappiness() {
    if (screens().TutorialId() == DefsValue::TutorialValue::TUTORIAL_HAPPY_LEVEL_UP_ID) {
        auto first = TravelerController::Instance()->GetActor(ConstantValue::FIRST_ACTOR_ID);
        screens().Show(E_UIType::TargetViewDetailUI, UI::UIParamTargetView{.baseActor = first});
    } else {
        screens().Show(E_UIType::TravelerBookUI, UI::UIParamTravelerBook{});
    }
}

void openHeartBoosting() {
    auto ad = ShopManager::Instance()->GetHeartBoostingAdsItem();
    if (!ad || !ad->IsActive()) return openShop<ItemShopTabType::Item, ShopCategoryType::HeartBoosting>();
    ShopBase_HeartBoosting::OfferAd();
}

void placeDecorations() {
    DecoModeController::Instance()->EnterDecoMode([] { MessageSender::Instance().DecoCustomMenuSelect(0); }, {});
}

/// Where the button beside a quest leads, and whether the player can go there.
struct Shortcut {
    // Terms that share one destination. shortcutOf takes the first entry that lists a term, so a
    // term listed twice would only reach the earlier one.
    std::vector<E_QuestTermType> terms;
    // Gets the condition id of the quest; entries whose destination does not depend on it ignore
    // it.
    void (*go)(int conditionId);
    bool (*mayGo)() = [] { return true; };
};

const std::vector<Shortcut>& shortcuts() {
    using enum E_QuestTermType;
    // Built once, on the first call, and not changed afterwards. Lambdas here must capture
    // nothing, since they are stored as plain function pointers.
    static const std::vector<Shortcut> all{
        {{TravelAreaUpgrade}, TravelAreaUpgradeWithCondtionId},
        {{TravelAreaUpgradeCount}, [](int) { TravelAreaUpgradeWithCondtionId(0); }},
        {{TravelAreaOpen}, TravelAreaOpenWithCondtionId},
        {{TravelAreaOpenCount}, [](int) { OpenTravelAreaOpenPopup(); }},
        {{EnvironmentLevel}, [](int) { OpenBaseCamp(); }},
        {{TalentLevelCount}, [](int) { OpenMenuTalent(); }},
        {{TravelerInvitation, InviteEpicTraveler}, [](int) { OpenTravelerInvite(); }},
        {{MoreHappyLevel1, MoreHappyLevel2, MoreHappyLevel3, IncreaseHappyLevelPoint}, [](int) { openHappiness(); }},
        {{SharePicture}, openPhotoMission},
        {{CameraMission}, openPhotoMission, [] { return PhotoMissionController::Instance()->IsActiveMission(); }},
        {{CraftSuccess},
         [](int) { OpenCraftUI(); },
         [] { return TravelerController::Instance()->IsHaveTraveler(constants().craft_traveler_id); }},
        {{SellAccessory},
         [](int) { screens().Show(E_UIType::InventoryUI, UI::UIParamPreMenuType{.uiType = E_UIType::QuestUI}); }},

        {{ObservationMission}, [](int) { openHeartBoosting(); }},
        {{UseTimeTicket, UsingGoldTicket, UsingHeartTicket},
         openShop<ItemShopTabType::Item, ShopCategoryType::TimeTicket>},
        {{OpenMaterialBox}, openShop<ItemShopTabType::Gacha, ShopCategoryType::RandomItemBox>},
        {{GetNewDecoRecipe}, openShop<ItemShopTabType::Gacha, ShopCategoryType::RandomRecipeBox>},
        {{BuyDailySale}, openShop<ItemShopTabType::Special, ShopCategoryType::DailySale>},
        {{UsingAdPoint, GetFreeRuby}, openShop<ItemShopTabType::Ruby, ShopCategoryType::MainBanner>},
        {{OpenGoldBox, OpenGoldBoxAD},
         [](int) { MoneyDataController::Instance()->giftGold.OpenUI(); },
         [] { return MoneyDataController::Instance()->giftGold.IsRewardAble(); }},
        {{UsingRainbowCoin}, [](int) { screens().menuUI->OnClickPersonalEventListShow(); }},
        {{CollectCostumesCount},
         [](int) { screens().Show(E_UIType::WardrobeUI, UI::UIParamWardrobeData{}); },
         [] { return CostumeShopDisplayController::Instance()->IsCostumeSaleListOn(); }},
        {{AchieveMainQuest}, [](int) { screens().Show(E_UIType::QuestUI); }},
        {{DailyAttendance}, [](int) { AttendanceController::Instance()->OpenAttendanceUI(); }, isAttendanceDue},

        {{ApplyNewTheme}, [](int) { DecoModeController::Instance()->EnterDecoMode({}, {}); }},
        {{DecoInviteTraveler},
         [](int) { screens().Show(E_UIType::TravelerInviteUI); },
         isBuilt<ConstantValue::DECO_OBJECT_INVITE_CAT_ID>},
        {{DecoMaking, GetDecoMakingCount},
         [](int) { DecoModeController::Instance()->EnterDecoMode({}, UI::DecoMakingUIData{}); },
         isBuilt<ConstantValue::DECO_OBJECT_MAKE_ANVILL_ID>},
        {{DecoPlacement, AssignDecoObject}, [](int) { placeDecorations(); }, isIslandOpen},
        {{DecoPlaceExpand}, [](int) { DecoObjectController::Instance()->ShowPreviewNextPlace(); }, isIslandOpen},
        {{VisitFriendIsland, RegisterInterestFriend, GetHealingPointReward}, openSocial, isIslandOpen},
        {{HelpHealingPoint}, openSocial, canHelpFriends},
        {{HarvestHealingPoint}, harvestHealingPoint, canHarvestHealingPoint}};
    return all;
}

// The returned pointer leads into the static table, so it stays valid while the game runs. Null
// means that the term has no shortcut.
const Shortcut* shortcutOf(E_QuestTermType questType) {
    auto found = std::ranges::find_if(shortcuts(), [&](auto& way) { return contains(way.terms, questType); });
    return found == shortcuts().end() ? nullptr : &*found;
}

} // namespace

// The condition id is ignored, so a TravelAreaOpen quest gets true for whatever area it names,
// even one that is not next; TravelAreaOpenWithCondtionId sorts that out when the jump is made.
bool IsShortCutQuest(E_QuestTermType questType, int) {
    const Shortcut* way = shortcutOf(questType);
    return way && way->mayGo();
}

// A term without an entry does nothing. mayGo is not asked here, so call IsShortCutQuest first if
// the destination may be closed.
void ShorcutQuest(E_QuestTermType questType, int conditionId) {
    if (const Shortcut* way = shortcutOf(questType)) way->go(conditionId);
}

// With area 4 as the last one opened, next is 5: a quest for area 5 opens the popup, one for area
// 8 shows a message about area 5, and one for area 3 does nothing.
void TravelAreaOpenWithCondtionId(int travelId) {
    const int next = TravelAreaController::Instance()->_lastOpenId + 1;
    if (travelId == next) OpenTravelAreaOpenPopup();
    if (travelId > next) toastPhrase(DefsFunc::GetUnlockCondtionAreaText(next));
}
// The area id goes along with the menu message; the entry for TravelAreaUpgradeCount, which names
// no area, passes 0.
void TravelAreaUpgradeWithCondtionId(int travelId) {
    MessageSender::Instance().MainMenuOpen(E_MainMenuType::TravelArea, travelId);
}
void OpenBaseCamp() { MessageSender::Instance().MainMenuOpen(E_MainMenuType::BaseCamp, 0); }
void OpenMenuTalent() { MessageSender::Instance().MainMenuOpen(E_MainMenuType::Talent, 0); }
void OpenTravelerInvite() { screens().Show(E_UIType::TravelerUI); }

void OpenTravelAreaOpenPopup() {
    auto areas = TravelAreaController::Instance();
    // If there is no element for the next id, no popup is shown.
    if (auto next = areas->GetTravelElement(areas->_lastOpenId + 1))
        screens().Show(E_UIType::TravelAreaOpenPopupUI, UI::UIParamTravelOpenPopup{.element = next});
}

bool OpenCraftUI() {
    auto travelers = TravelerController::Instance();
    int crafter = constants().craft_traveler_id;
    // Tested before anything is closed, so a false result leaves the open screens as they were.
    if (!travelers->IsHaveTraveler(crafter)) return false;
    for (E_UIType open : {E_UIType::InventoryUI, E_UIType::ItemAccessoryUI, E_UIType::TargetViewDetailUI})
        screens().Close(open);
    screens().Show(E_UIType::CraftUI,
                   UI::UIParamCraftData{.baseActor = travelers->GetActor(crafter), .isDirect = true});
    return true;
}

} // namespace DefsShortcut
