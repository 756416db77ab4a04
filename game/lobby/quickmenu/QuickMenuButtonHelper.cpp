/*
 * Turns the state of ads, photo missions and unhappy travelers into requests for shortcuts. Init
 * first subscribes and then runs each handler with the present state, so that offers which began
 * earlier appear too; from then on messages drive the same handlers. Each shortcut made here has
 * the id 0, so there is at most one of each type.
 */
#include "game/lobby/quickmenu/QuickMenuButtonHelper.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/definitions/DefsIcon.h"
#include "game/data/definitions/DefsPath.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/PhotoMissionController.h"
#include "game/economy/QuickButton.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopBase_HeartBoosting.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

using DefsValue::E_QuickMenuType;

void QuickMenuButtonHelper::Init() {
    _InitEvent();
    // The gold gift looks after its own button, and is asked to update it here only if the time is
    // in step with the server.
    if (GameTimer::Instance().IsSyncTimeServer()) MoneyDataController::Instance()->giftGold.UpdateQuickButton();
    _OnHeartBoostingAds();
    _OnPhotoMission(PhotoMissionController::Instance()->IsActiveMission());
    // With no such traveler the handler gets null and takes the shortcut away.
    _OnHappyLevelAlarm(CameraManager::Instance()->targetViewController->GetTargetViewLowHappyLevelTraver());
}

void QuickMenuButtonHelper::_InitEvent() {
    // One handler serves all three, because it asks the shop for the present state instead of
    // trusting the code that called it.
    for (auto code : {eMESSAGE_CODE::HeartBoostingAdsActive, eMESSAGE_CODE::HeartBoostingAdsDeactive,
                      eMESSAGE_CODE::ShopItemChange})
        _messages.Listen(code, this, &QuickMenuButtonHelper::_OnHeartBoostingAds);
    // These messages say on or off by their code alone, so small lambdas turn them into the
    // handlers' arguments.
    _messages.Listen(eMESSAGE_CODE::PhotoMissionActive, this, [this] { _OnPhotoMission(true); });
    _messages.Listen(eMESSAGE_CODE::PhotoMissionDeactive, this, [this] { _OnPhotoMission(false); });
    _messages.Listen(eMESSAGE_CODE::HappyLevelAlarmDeactive, this, [this] { _OnHappyLevelAlarm(nullptr); });
    _messages.Listen(this, &QuickMenuButtonHelper::_OnHappyLevelAlarmActive);
}

/// A ticket in the bag stands in for an ad that rests.
void QuickMenuButtonHelper::_OnHeartBoostingAds() {
    constexpr QuickButton button{E_QuickMenuType::HeartBoostingAds, 0, DefsIcon::ICON_HEARTBOOSTING_ADS,
                                 DefsColor::QUICK_BUTTON_BG_HEARTBOOSTING_ADS};
    auto boost = ShopManager::Instance()->GetHeartBoostingAdsItem();
    // A missing item counts as not offered, which keeps the lines below from touching it.
    const bool isOffered = boost && boost->IsActive();
    // The shop button is touched only while the menu is up.
    if (isOffered && UIManager::Instance().IsActivated(E_UIType::MenuUI))
        UIManager::Instance().menuUI->SetShopBtnOpen();
    // Called in both cases, so that an offer that has ended is passed on as well.
    button.offer(isOffered, {this, &ShopBase_HeartBoosting::OfferAd});
}

void QuickMenuButtonHelper::_OnPhotoMission(bool isOffered) {
    // Set before the early return, so that the red alarm goes out together with the shortcut.
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(E_AlarmType::PhotoMission, isOffered,
                                                                   E_AlarmActiveInfo::Red);
    // Removing a shortcut that isn't there does no harm: the container finds none and returns.
    if (!isOffered) return MessageSender::Instance().QuickMenuRemove(E_QuickMenuType::PhotoMission, 0);
    MessageSender::Instance().QuickMenuAdd(
        E_QuickMenuType::PhotoMission, 0, DefsPath::lobby_atlas, DefsIcon::ICON_PHOTO_MISSION,
        {&*PhotoMissionController::Instance(), &PhotoMissionController::OpenPhotoMission},
        DefsColor::QUICK_BUTTON_BG_PHOTO_MISSION, false, true);
}

void QuickMenuButtonHelper::_OnHappyLevelAlarmActive(const Message::HappyLevelAlarmActive& message) {
    _OnHappyLevelAlarm(message.baseActor);
}

// Shows a shortcut to the given actor, or removes it when there is none. Both messages about
// happiness and the first call from Init end up here.
void QuickMenuButtonHelper::_OnHappyLevelAlarm(Ref<Pebblestone::Actor::BaseActor> actor) {
    if (!actor) return MessageSender::Instance().QuickMenuRemove(E_QuickMenuType::HappyLevelAlarm, 0);
    // Takes the actor by value, because the click comes long after this call has returned.
    auto visit = [actor] {
        UIManager::Instance().Show(E_UIType::TargetViewDetailUI,
                                   UI::UIParamTargetView{TargetViewPathInType::HappyLevelAlarm, actor});
    };
    // The shortcut wears the traveler's own icon, looked up by the actor's id, where the photo
    // mission has a fixed one.
    const CSVData::TravelerData& row = *CSVDataManager::Instance().GetTravelerDataInAll(actor->actorId);
    MessageSender::Instance().QuickMenuAdd(E_QuickMenuType::HappyLevelAlarm, 0, row.ui_icon_path, row.ui_icon_name,
                                           {actor, visit}, DefsColor::QUICK_BUTTON_BG_HAPPY_ALARM, true, false);
}
