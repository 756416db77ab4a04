/*
 * Covers or opens the button to the travelers' book and keeps the alarm for letters up to date.
 * UpdateMenu opens it only when the camp is known and area 2 is open, while ForceShow opens it
 * without asking.
 */
#include "game/lobby/quickmenu/QuickMenu_TravelerBook.h"

#include "game/actors/BaseActor.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

COMPONENT(QuickMenu_TravelerBook)

static bool knowsTravelers() { return LocalUserInfo::Instance()->KnowsTheCamp(); }

// Starts without an animation and from the camp alone; UpdateMenu adds the test of area 2.
void QuickMenu_TravelerBook::onCreate() { _SetOpen(knowsTravelers()); }

void QuickMenu_TravelerBook::onEnable() {
    // Nothing is listened for while this is disabled, so letters that came or went in the meantime
    // are caught up on here.
    _TravelerAlarmUpdate();
    for (eMESSAGE_CODE code : {eMESSAGE_CODE::TravelerHappinessLevelUp, eMESSAGE_CODE::TravelerLetterReward})
        _messages.Listen(code, this, &QuickMenu_TravelerBook::_TravelerAlarmUpdate);
}

void QuickMenu_TravelerBook::_SetOpen(bool isOpen) {
    _disableObj->setShown(!isOpen);
    _btn->setInteractable(isOpen);
}

void QuickMenu_TravelerBook::UpdateMenu() {
    if (!knowsTravelers() || !TravelAreaController::Instance()->IsOpenedTravelArea(2)) return _SetOpen(false);
    // The cover tells whether the button was closed until now, so the entrance plays once on
    // opening and not at each refresh.
    if (_disableObj->shown()) ForceShow();
}

void QuickMenu_TravelerBook::ForceShow() {
    _SetOpen(true);
    InitShowAnimations().restart();
}

void QuickMenu_TravelerBook::_TravelerAlarmUpdate() {
    const TravelerController& travelers = *TravelerController::Instance();
    bool hasLetter = false;
    for (const auto& [id, actor] : travelers.travelerDic)
        hasLetter = hasLetter || (actor && travelers.IsTravelerLetterAlarm(*actor));
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(E_AlarmType::TravelerAlarm, hasLetter,
                                                                   E_AlarmActiveInfo::Red);
}
