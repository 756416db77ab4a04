/*
 * Declares a list row that adds the time left and a mark for mails not yet taken to what MailLook
 * draws.
 */
#pragma once

#include "game/items/screens/MailLook.h"

/// One mail in the list.
class MailBoxSlot : public MailLook {
public:
    FIELDS(MailBoxSlot, timeText, notificationObj)
    OPERATIONS(MailBoxSlot, OnClickBtnDetail, OnClickBtnGetReward)

    void Init(const WAS::Object::ServerMailInfo& mail, Callback<void()> expired);
    void OnClickBtnDetail();
    void OnClickBtnGetReward();

private:
    Ref<LocalFont> timeText;
    Ref<Object> notificationObj;
};
