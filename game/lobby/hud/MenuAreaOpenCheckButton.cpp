/*
 * Switches a lobby button between its locked and its open look, by whether the travel area
 * lockAreaId is open. The look is set on creation and again when that area's opening is reported.
 * An opening not yet announced is handed to unlockNotice, which gets _Present as the callback that
 * shows the new button.
 */
#include "game/lobby/hud/MenuAreaOpenCheckButton.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/ui/SeenAround.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/buttons/CommonButtonOpenAni.h"

COMPONENT(MenuAreaOpenCheckButton)

/// Folded away it does not start, and must hear of its area all the same.
void MenuAreaOpenCheckButton::onCreate() {
    lockTxt->show("costumeshop_craft_lock_detail",
                  Phrase(CSVDataManager::Instance().GetTravelAreaData(lockAreaId)->local_name));
    _InitEvent();
    _ChangeNetworkState();
}

void MenuAreaOpenCheckButton::_InitEvent() {
    // Removed before they are added, so that a repeated call does not leave the same listener in
    // place twice.
    _RemoveEvent();
    MenuActiveButton::_InitEvent();
    _messages.Listen(this, &MenuAreaOpenCheckButton::_OnTravelOpen);
}

bool MenuAreaOpenCheckButton::IsOpen() const {
    return TravelAreaController::Instance()->IsOpenedTravelArea(lockAreaId);
}

void MenuAreaOpenCheckButton::_OnTravelOpen(const Message::TravelOpen& message) {
    if (message.id == lockAreaId) _ChangeNetworkState();
}

void MenuAreaOpenCheckButton::_ChangeNetworkState() {
    MenuActiveButton::_ChangeNetworkState();
    _ableButton->setShown(IsOpen());
    _disableButton->setShown(!IsOpen());
    // This method can run many times with the area open; the check keeps an unlock already
    // announced from being queued again.
    if (IsOpen() && !MenuContentUnlockNotice::WasAnnounced(noticeType))
        unlockNotice->AddUnlockNotice(noticeType, {this, &MenuAreaOpenCheckButton::_Present});
}

void MenuAreaOpenCheckButton::_Present() {
    newButton->object().setParent(&seenAround(object()), Object::Pose::KeepLocal);
    newButton->DoOpenAni();
    // Holds the quest notice back until the delayed call below releases it, after the time the
    // caption takes.
    _roomForCaption = hideQuestNotice();
    GamePlayManager::Instance()->CallAfterDelay(newButton->CaptionSeconds(),
                                                {this, [this] { _roomForCaption.release(); }});
}
