#include "game/lobby/Greetings.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"
#include "game/lobby/CrossPromotion.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"

#include <span>

COMPONENT(Greetings)

/// Not before the first tutorials are done, and never in the middle of one.
static bool mayGreet() { return LocalUserInfo::Instance()->KnowsTheCamp() && !UIManager::Instance().IsTutorialOn; }

// Each answers whether there was a reason for it.

static bool greetWithAttendance() {
    if (AttendanceController::Instance()->IsEndGetAttendanceNormalReward()) return false;
    UIManager::Instance().Show(E_UIType::AttendanceUI, UI::UIParamInt{0});
    return true;
}

static bool greetWithOfflineReward() { return MoneyDataController::Instance()->offlineReward.OpenUI(); }

static bool greetWithFinds() { return InventoryController::Instance()->GetTreasureInOffline(); }

static bool greetWithBanners() {
    if (LocalUserInfo::Instance()->User.isBannerOneDayCheckToggleOn) return false;
    if (!BannerManager::Instance().IsBannerInfoExist()) return false;
    UIManager::Instance().menuUI->OnClickBannerShow(true);
    return true;
}

static bool greetWithOtherGames() {
    if (!isCrossPromotionOffered()) return false;
    UIManager::Instance().Show(E_UIType::CrossPromotionPopupUI);
    return true;
}

using Greeting = bool (*)();
static constexpr Greeting atEachStart[] = {greetWithAttendance, greetWithOfflineReward, greetWithFinds};
static constexpr Greeting once[] = {greetWithBanners, greetWithOtherGames};

/// Of those that the player has not had yet, the first for which there is a reason.
static bool greetWithNextOf(std::span<const Greeting> greetings, size_t& had) {
    while (mayGreet() && had < greetings.size())
        if (greetings[had++]()) return true;
    return false;
}

/// A traveler comes for the time that one has played, and the player has not been told yet.
static bool isPlayRewardWaiting() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    return !player.Attendance.isFirstOpenPlayRewardUI &&
           !player.IsHaveTraveler(constants.playtime_eventreward_traveler_id) &&
           InventoryController::Instance()->IsHaveItem(constants.playtime_traveler_ticket_id);
}

bool Greetings::HavePaid() { return UIManager::Instance().greetings == std::size(atEachStart); }

void Greetings::ShowFirstOpenUI() {
    auto greetings = Instance();
    if (!greetings) return;
    greetings->_isDue = mayGreet();
    greetings->onFrame();
}

/// One of them may have led to another screen. They go on when the player is back from there.
void Greetings::onFrame() {
    if (_isDue && UIManager::Instance().IsLobbyFree()) _Greet();
}

void Greetings::_Greet() {
    _isDue = false;
    UIManager& screens = UIManager::Instance();
    if (greetWithNextOf(atEachStart, screens.greetings) || greetWithNextOf(once, screens.news) || !mayGreet()) return;
    CheckTutorial();
    if (screens.IsTutorialOn || greetWithAttendance()) return;
    if (isPlayRewardWaiting()) return screens.Show(E_UIType::PlayRewardAlarmUI);
    if (screens.menuUI) screens.menuUI->alarmNoticeInfo->ShowFirstOpenUI();
}
