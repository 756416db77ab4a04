/*
 * Holds the steps by which features follow the server: what starts once the game is online, what a
 * new set of daily resets changes, and when the question for a review appears. Controllers whose
 * Instance() may be null are tested first and left out if they aren't there.
 */
#include "game/minigames/MiniGameController.h"
#include "game/net/DailyResetDataController.h"
#include "game/net/WASServerClient.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shop/InAppManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedAccount.h"
#include "game/ui/UIManager.h"

// What the features do when the server has answered, and the question for a review.

using DataObject::DailyResetData;

/// What the boot does otherwise.
void WASServerClient::_StartOnline() {
    InAppManager::Instance().InitStore();
    _TellConnection(_connectNetwork);
    if (auto attendance = AttendanceController::Instance()) attendance->InitAttendanceData();
    if (auto requests = DailyRequestQuestController::Instance()) requests->LoadDailyRequestServerData();
}

// Keeps the record before the mini games start again, so whatever reads dailyResetData from then
// on finds the new one. The purchase flag is cleared on a reset and left as it is otherwise.
void DailyResetDataController::_Take(const DailyResetData& resets) {
    dailyResetData = resets;
    if (auto games = MiniGameController::Instance()) games->Init();
    if (resets.CheckOneDayPackage) LocalUserInfo::Instance()->User.isBuyOneDayPackage = false;
}

void SavedAccount::CheckMarketView() const {
    if (!User.isReview) UIManager::Instance().Show(E_UIType::ReviewPopupUI);
}
