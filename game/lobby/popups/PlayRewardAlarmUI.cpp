/*
 * Announces the traveler named in the constants table and leads on to the travelers' screen if the
 * player wants to invite. The click merely notes the wish and closes; OnCloseEnd acts on it, once
 * this popup is gone.
 */
#include "game/lobby/popups/PlayRewardAlarmUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/Greetings.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(PlayRewardAlarmUI)

void PlayRewardAlarmUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    // Stored on opening, so the mark is kept even if the game ends while the popup is up.
    LocalUserInfo::Instance()->Attendance.isFirstOpenPlayRewardUI = true;
    LocalUserInfo::Instance()->SaveAttendanceData();
    keep(hideLobby());
    keep(hideTopBar());
    CSVDataManager& tables = CSVDataManager::Instance();
    auto traveler = tables.GetTravelerData(tables.constantData().playtime_eventreward_traveler_id);
    travelerImg->setSprite(traveler->UiIcon());
    inviteFriendTxt->show("questdata_local_desc_invite_epic_friend", Phrase(traveler->local_name));
}

void PlayRewardAlarmUI::OnClickInviteFriend() {
    _invites = true;
    Close();
}

void PlayRewardAlarmUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    // Read and cleared in one step, so a later closing doesn't open the screen again.
    if (std::exchange(_invites, false)) UIManager::Instance().Show(E_UIType::TravelerUI);
    Greetings::ShowFirstOpenUI();
}
