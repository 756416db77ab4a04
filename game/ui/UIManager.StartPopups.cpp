#include "game/ui/UIManager.h"

#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"
#include "game/lobby/CrossPromotion.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/lobby/hud/ButtonsInTurn.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/params/ValueParams.h"

using namespace DefsValue::TutorialValue;

/// Not before the first tutorials are done, and never in the middle of one.
static bool mayOpen(const UIManager& screens) {
    return LocalUserInfo::Instance()->IsClearedTutorial(TUTORIAL_BASECAMP_ID) && !screens.IsTutorialOn;
}

static bool openAttendance(UIManager& screens) {
    if (AttendanceController::Instance()->IsEndGetAttendanceNormalReward()) return false;
    screens.Show(E_UIType::AttendanceUI, UI::UIParamInt{0});
    return true;
}

/// A short absence is no news; its reward is kept and paid with the next.
static bool openOfflineReward() {
    MoneyTimeReward_Offline& reward = MoneyDataController::Instance()->offlineReward;
    return reward.RewardState() == MoneyTimeReward::E_RewardState::RewardAble && reward.OpenUI();
}

static bool openBanner(UIManager& screens) {
    if (ButtonsInTurn::AreComing()) { // to a new player nothing is news yet
        BannerManager::Instance().MarkAllAsSeen();
        return false;
    }
    if (LocalUserInfo::Instance()->User.isBannerOneDayCheckToggleOn) return false;
    if (!BannerManager::Instance().IsBannerInfoExist() || !BannerManager::Instance().IsBannerNewMarkOn()) return false;
    screens.menuUI->OnClickBannerShow(true);
    return true;
}

/// Once; after that its button in the lobby says enough.
static bool openCrossPromotion(UIManager& screens) {
    constexpr const char* seen = "CrossPromotionSeen";
    if (ButtonsInTurn::AreComing() || !isCrossPromotionOffered() || settings().integer(seen) == 1) return false;
    settings().set(seen, 1);
    screens.Show(E_UIType::CrossPromotionPopupUI);
    return true;
}

/// False when there is no reason for it.
static bool open(UIManager& screens, E_UIType popup) {
    switch (popup) {
    case E_UIType::AttendanceUI: return openAttendance(screens);
    case E_UIType::MoneyRewardUI_Offline: return openOfflineReward();
    case E_UIType::TreasureUI: return InventoryController::Instance()->GetTreasureInOffline();
    case E_UIType::BannerUI: return openBanner(screens);
    default: return openCrossPromotion(screens);
    }
}

/// A traveler comes for the time that one has played, and the player has not been told yet.
static bool isPlayRewardWaiting() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    return !player.Attendance.isFirstOpenPlayRewardUI &&
           !player.IsHaveTraveler(constants.playtime_eventreward_traveler_id) &&
           InventoryController::Instance()->IsHaveItem(constants.playtime_traveler_ticket_id);
}

void UIManager::ShowFirstOpenUI() {
    _isGreeting = mayOpen(*this);
    _GoOnGreeting();
}

/// One of them may have led to another screen. They go on when the player is back from there.
void UIManager::_GoOnGreeting() {
    if (!_isGreeting || !IsLobbyFree()) return;
    _isGreeting = false;
    _Greet();
}

void UIManager::_Greet() {
    while (mayOpen(*this) && _firstOpenUIsShown < std::size(firstOpenUIs))
        if (open(*this, firstOpenUIs[_firstOpenUIsShown++])) return;
    if (!mayOpen(*this)) return;
    CheckTutorial();
    if (IsTutorialOn || openAttendance(*this)) return;
    if (isPlayRewardWaiting()) return Show(E_UIType::PlayRewardAlarmUI);
    if (menuUI) menuUI->alarmNoticeInfo->ShowFirstOpenUI();
}
