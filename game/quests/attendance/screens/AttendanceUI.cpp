/*
 * Shows the attendance cycle and claims today's reward, either as soon as the screen has opened or
 * after a short delay. OnOpenStart picks the way and fills the slots, OnOpenEnd starts the claim,
 * and taps, the back key and UI updates meet in _OnClickGetReward. Whether a reward is due is
 * asked of the controller each time, so these paths can overlap without claiming twice. A claim
 * also makes the controller close the screen, and OnCloseEnd then looks at the day again.
 */
#include "game/quests/attendance/screens/AttendanceUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/lobby/Greetings.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/attendance/screens/AttendanceDailyRewardSlot.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(AttendanceUI)

static int faithfulTravelerId() { return CSVDataManager::Instance().constantData().playtime_eventreward_traveler_id; }
static bool isRewardDue() { return !AttendanceController::Instance()->IsEndGetAttendanceNormalReward(); }

void AttendanceUI::OnOpenStart(const UI::UIParam& param) {
    auto way = param.as<UI::UIParamInt>();
    // A parameter of 0 alone chooses the delayed claim; a missing one or another value claims on
    // opening.
    _autoCloseOn = way && way->value == 0;
    UIBase::OnOpenStart(param);
    auto traveler = CSVDataManager::Instance().GetTravelerData(faithfulTravelerId());
    cloverBack->setShown(!TravelerController::Instance()->IsHaveTravelerAndTicket(traveler->id));
    travelerIcon->setSprite(traveler->UiIcon());
    travelerTxt->show("local_attendance_traveler", Phrase(traveler->local_name));
    _SetData();
    keep(hideQuestNotice());
}

void AttendanceUI::_SetData() {
    const AttendanceController& attendance = *AttendanceController::Instance();
    const auto& days = LocalUserInfo::Instance()->Attendance.normalRewardList;
    // Slots beyond the saved days are hidden, so a shorter cycle does not read past the list.
    for (size_t i = 0; i < dailyRewardList.size(); i++) {
        dailyRewardList[i]->object().setShown(i < days.size());
        if (i < days.size()) dailyRewardList[i]->SetData(days[i], attendance.CurrentRewardIdx(), int(i));
    }
    remainRewardTxt->show("local_attendance_remain_reward", attendance.RemainRewardCount());
}

void AttendanceUI::OnOpenEnd() {
    UIBase::OnOpenEnd();
    // Does nothing if no reward is due, and the screen then stays open.
    if (!_autoCloseOn) return _Claim();
    // The due check sits inside the callback because the player may claim during the delay;
    // _OnClickGetReward would then close the screen.
    GamePlayManager::_FrameRoutine(*this, 0.5f, {this, [this] {
                                                     if (isRewardDue())
                                                         _OnClickGetReward(); // else the player was quicker
                                                 }});
}

/// Something covered it before the gift was given.
void AttendanceUI::OnUpdateUI(const UI::UIData&) {
    // Without this check an update with nothing due would close the screen.
    if (isRewardDue()) _OnClickGetReward();
}

void AttendanceUI::_Claim() {
    if (!isRewardDue()) return;
    AttendanceDailyRewardSlot& today =
        *dailyRewardList.at(size_t(AttendanceController::Instance()->CurrentRewardIdx()));
    today.DoStartRewardAnimation();
    // The slot's object is where the money takes off. GetReward changes the saved list and the due
    // flag, so _SetData follows to redraw the slots and the remaining number.
    AttendanceController::Instance()->GetReward(&today.object());
    _SetData();
}

// One tap claims a due reward, and a tap with nothing due closes the screen. The personal events
// are set up anew in both cases.
void AttendanceUI::_OnClickGetReward() {
    isRewardDue() ? _Claim() : Close();
    PersonalEventController::Instance()->Init();
}

// Leaving with the back key still claims a due reward before the base class handles the key.
bool AttendanceUI::BackKey() {
    _OnClickGetReward();
    return UIBase::BackKey();
}

void AttendanceUI::OnClickPreview() {
    if (isOnlineOrTell())
        UIManager::Instance().Show(E_UIType::EventPreviewPopupUI, UI::UIParamInt{faithfulTravelerId()});
}

void AttendanceUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    auto attendance = AttendanceController::Instance();
    // The controller may already be gone when the screen closes, and then no greeting follows
    // either.
    if (!attendance) return;
    attendance->InitAttendanceData(); // it may be another day by now
    Greetings::ShowFirstOpenUI();
}
