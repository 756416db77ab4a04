#include "game/items/screens/MailBoxUI_ResultPopup.h"

#include "game/items/MailDataController.h"
#include "game/items/screens/MailBoxUI.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(MailBoxUI_ResultPopup)

void MailBoxUI_ResultPopup::Init(const WAS::Object::ServerMailInfo& mail) {
    InfoUpdate(mail);
    rewardNameText->showPhrase(rewardNameOf(mail));
    rewardNameText->object().setShown(!rewardNameText->text().empty());
    object().show();
    play(object(), "Open");
}

void MailBoxUI_ResultPopup::Close() {
    if (!_closeCoroutine.running()) _closeCoroutine = _CoCloseAnimation();
}

Routine MailBoxUI_ResultPopup::_CoCloseAnimation() {
    co_await play(object(), "Close");
    object().hide();
}

void MailBoxUI_ResultPopup::OnClickBtnClose() {
    if (_closeCoroutine.running()) return;
    Close();
    object().findAbove<MailBoxUI>()->OnClickBtnGetReward(_mailIdx);
}

void MailBoxUI_ResultPopup::OnClickBtnRemoveMail() {
    if (!_closeCoroutine.running()) MailDataController::Instance()->RequestRemoveMail(_mailIdx);
}
