#pragma once

#include "game/items/screens/MailLook.h"

/// An opened letter. Whoever closes it takes what it brings.
class MailBoxUI_ResultPopup : public MailLook {
public:
    FIELDS(MailBoxUI_ResultPopup, rewardNameText)
    OPERATIONS(MailBoxUI_ResultPopup, OnClickBtnClose, OnClickBtnRemoveMail)

    void Init(const WAS::Object::ServerMailInfo& mail);
    void OnClickBtnClose();
    void OnClickBtnRemoveMail();

private:
    Ref<LocalFont> rewardNameText;
};
