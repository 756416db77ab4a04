/*
 * Shows one mail as an opened letter and turns closing it into a claim, which the MailBoxUI above
 * carries out for _mailIdx.
 */
#include "game/items/screens/MailBoxUI_ResultPopup.h"

#include "game/items/MailDataController.h"
#include "game/items/screens/MailBoxUI.h"
#include "game/ui/Words.h"
#include "game/ui/popups/CommonShowHideUI.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(MailBoxUI_ResultPopup)

void MailBoxUI_ResultPopup::Init(const WAS::Object::ServerMailInfo& mail) {
    InfoUpdate(mail);
    rewardNameText->showPhrase(rewardNameOf(mail));
    // Tested on the text after it was set, so a reward without a name leaves no blank line.
    rewardNameText->object().setShown(!rewardNameText->text().empty());
    get<CommonShowHideUI>()->Open();
}

void MailBoxUI_ResultPopup::OnClickBtnClose() {
    // The reward is asked for only if Close returns true.
    if (get<CommonShowHideUI>()->Close()) object().findAbove<MailBoxUI>()->OnClickBtnGetReward(_mailIdx);
}

void MailBoxUI_ResultPopup::OnClickBtnRemoveMail() {
    if (get<CommonShowHideUI>()->IsOpen() && isOnlineOrTell())
        MailDataController::Instance()->RequestRemoveMail(_mailIdx);
}
