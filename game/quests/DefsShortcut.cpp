#include "game/quests/DefsShortcut.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/PhotoMissionController.h"
#include "game/economy/TravelAreaController.h"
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
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/params/ValueParams.h"

using DefsQuest::E_QuestTermType;
using DefsValue::E_MoneyType;
namespace ConstantValue = DefsValue::ConstantValue;

namespace DefsShortcut {

namespace {

UIManager& screens() { return UIManager::Instance(); }
const CSVData::ConstantData& constants() { return CSVDataManager::Instance().constantData(); }

bool isIslandOpen() {
    constexpr int baseCampLevel = 7;
    return LocalUserInfo::Instance()->BaseCamp.envLevel >= baseCampLevel;
}
bool isBuilt(int decoId) { return DecoObjectController::Instance()->CheckDecoObjectBuild(decoId); }
bool canHarvestHealingPoint() {
    auto point = HealingPointController::Instance()->GetHealingPointElementData(
        HealingPointController::Instance()->FirstPlantId());
    return point && point->localObjectData.currentState != HealingPointState::InProduction;
}

void openShop(ItemShopTabType tab, ShopCategoryType category) {
    ShopManager::Instance()->OpenShopUI(tab, category, E_UIType::MenuUI);
}
void openSocial() { screens().menuUI->OnClickOpenSocialUI(); }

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
    if (!ad || !ad->IsActive()) return openShop(ItemShopTabType::Item, ShopCategoryType::HeartBoosting);
    screens().Show(E_UIType::AdBoostingUI,
                   UI::UIParamShopHeartBoostingPopupData{.priceType = E_MoneyType::Ads,
                                                         .boostingTime = constants().heart_boosting_duration_sec_by_ads,
                                                         .itemId = ConstantValue::HEART_BOOSTING_TICKET_ID});
}

void placeDecorations() {
    DecoModeController::Instance()->EnterDecoMode([] { MessageSender::Instance().DecoCustomMenuSelect(0); }, {});
}

} // namespace

bool IsShortCutQuest(E_QuestTermType questType, int) {
    switch (questType) {
        using enum E_QuestTermType;
    case TravelAreaOpen:
    case TravelAreaUpgrade:
    case EnvironmentLevel:
    case TravelerInvitation:
    case MoreHappyLevel1:
    case TravelAreaOpenCount:
    case TravelAreaUpgradeCount:
    case TalentLevelCount:
    case ObservationMission:
    case UseTimeTicket:
    case OpenMaterialBox:
    case IncreaseHappyLevelPoint:
    case GetNewDecoRecipe:
    case ApplyNewTheme:
    case SharePicture:
    case SellAccessory:
    case BuyDailySale:
    case InviteEpicTraveler:
    case UsingGoldTicket:
    case UsingHeartTicket:
    case UsingAdPoint:
    case AchieveMainQuest:
    case UsingRainbowCoin:
    case GetFreeRuby:
    case MoreHappyLevel2:
    case MoreHappyLevel3: return true;
    case CameraMission: return PhotoMissionController::Instance()->IsActiveMission();
    case OpenGoldBox:
    case OpenGoldBoxAD: return MoneyDataController::Instance()->giftGold.IsRewardAble();
    case CraftSuccess: return TravelerController::Instance()->IsHaveTraveler(constants().craft_traveler_id);
    case DecoInviteTraveler: return isBuilt(ConstantValue::DECO_OBJECT_INVITE_CAT_ID);
    case DecoMaking:
    case GetDecoMakingCount: return isBuilt(ConstantValue::DECO_OBJECT_MAKE_ANVILL_ID);
    case DecoPlacement:
    case DecoPlaceExpand:
    case VisitFriendIsland:
    case RegisterInterestFriend:
    case AssignDecoObject:
    case GetHealingPointReward: return isIslandOpen();
    case HelpHealingPoint:
        return isIslandOpen() && SocialController::Instance()->HelpCount() < constants().social_daily_help_count;
    case HarvestHealingPoint: return isIslandOpen() && canHarvestHealingPoint();
    case DailyAttendance: {
        auto attendance = AttendanceController::Instance();
        return attendance->IsActiveAttendance() && !attendance->IsEndGetAttendanceNormalReward();
    }
    case CollectCostumesCount: return CostumeShopDisplayController::Instance()->IsCostumeSaleListOn();
    default: return false;
    }
}

void ShorcutQuest(E_QuestTermType questType, int conditionId) {
    switch (questType) {
        using enum E_QuestTermType;
    case TravelAreaUpgrade: return TravelAreaUpgradeWithCondtionId(conditionId);
    case EnvironmentLevel: return OpenBaseCamp();
    case TravelerInvitation:
    case InviteEpicTraveler: return OpenTravelerInvite();
    case MoreHappyLevel1:
    case MoreHappyLevel2:
    case MoreHappyLevel3:
    case IncreaseHappyLevelPoint: return openHappiness();
    case TravelAreaOpen: // others may have to be opened before
    case TravelAreaOpenCount: return OpenTravelAreaOpenPopup();
    case TravelAreaUpgradeCount: return TravelAreaUpgradeWithCondtionId(0);
    case TalentLevelCount: return OpenMenuTalent();
    case CameraMission:
    case SharePicture: return PhotoMissionController::Instance()->OpenPhotoMission();
    case ObservationMission: return openHeartBoosting();
    case OpenGoldBox:
    case OpenGoldBoxAD: MoneyDataController::Instance()->giftGold.OpenUI(); return;
    case CraftSuccess: OpenCraftUI(); return;
    case UseTimeTicket:
    case UsingGoldTicket:
    case UsingHeartTicket: return openShop(ItemShopTabType::Item, ShopCategoryType::TimeTicket);
    case OpenMaterialBox: return openShop(ItemShopTabType::Gacha, ShopCategoryType::RandomItemBox);
    case GetNewDecoRecipe: return openShop(ItemShopTabType::Gacha, ShopCategoryType::RandomRecipeBox);
    case BuyDailySale: return openShop(ItemShopTabType::Special, ShopCategoryType::DailySale);
    case UsingAdPoint:
    case GetFreeRuby: return openShop(ItemShopTabType::Ruby, ShopCategoryType::MainBanner);
    case DecoInviteTraveler: return screens().Show(E_UIType::TravelerInviteUI);
    case DecoMaking:
    case GetDecoMakingCount: return DecoModeController::Instance()->EnterDecoMode({}, UI::DecoMakingUIData{});
    case ApplyNewTheme: return DecoModeController::Instance()->EnterDecoMode({}, {});
    case DecoPlacement:
    case AssignDecoObject: return placeDecorations();
    case DecoPlaceExpand: return DecoObjectController::Instance()->ShowPreviewNextPlace();
    case SellAccessory:
        return screens().Show(E_UIType::InventoryUI, UI::UIParamPreMenuType{.uiType = E_UIType::QuestUI});
    case HelpHealingPoint:
    case VisitFriendIsland:
    case RegisterInterestFriend:
    case GetHealingPointReward: return openSocial();
    case HarvestHealingPoint:
        return HealingPointController::Instance()->OpenHealingPointRecoveryUI(
            HealingPointController::Instance()->FirstPlantId());
    case DailyAttendance: return AttendanceController::Instance()->OpenAttendanceUI();
    case AchieveMainQuest: return screens().Show(E_UIType::QuestUI);
    case UsingRainbowCoin:
        if (screens().menuUI) screens().menuUI->OnClickPersonalEventListShow();
        return;
    case CollectCostumesCount: return screens().Show(E_UIType::WardrobeUI, UI::UIParamWardrobeData{});
    default: return;
    }
}

void TravelAreaUpgradeWithCondtionId(int travelId) {
    MessageSender::Instance().MainMenuOpen(E_MainMenuType::TravelArea, travelId);
}
void OpenBaseCamp() { MessageSender::Instance().MainMenuOpen(E_MainMenuType::BaseCamp, 0); }
void OpenMenuTalent() { MessageSender::Instance().MainMenuOpen(E_MainMenuType::Talent, 0); }
void OpenTravelerInvite() { screens().Show(E_UIType::TravelerUI); }

void OpenTravelAreaOpenPopup() {
    auto areas = TravelAreaController::Instance();
    if (auto next = areas->GetTravelElement(areas->_lastOpenId + 1))
        screens().Show(E_UIType::TravelAreaOpenPopupUI, UI::UIParamTravelOpenPopup{.element = next});
}

bool OpenCraftUI() {
    auto travelers = TravelerController::Instance();
    int crafter = constants().craft_traveler_id;
    if (!travelers->IsHaveTraveler(crafter)) return false;
    for (E_UIType open : {E_UIType::InventoryUI, E_UIType::ItemAccessoryUI, E_UIType::TargetViewDetailUI})
        screens().Close(open);
    screens().Show(E_UIType::CraftUI,
                   UI::UIParamCraftData{.baseActor = travelers->GetActor(crafter), .isDirect = true});
    return true;
}

} // namespace DefsShortcut
