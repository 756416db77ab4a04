/*
 * Fills one row of the mail list with the shared mail look and the time left, and hands clicks on
 * with _mailIdx to the MailBoxUI above it.
 */
#include "game/items/screens/MailBoxSlot.h"

#include "game/framework/time/GameTimer.h"
#include "game/items/MailDataController.h"
#include "game/items/screens/MailBoxUI.h"
#include "game/ui/widgets/DecoGradeUI.h"

#include <cmath>

COMPONENT(MailBoxSlot)

void MailBoxSlot::Init(const WAS::Object::ServerMailInfo& mail, Callback<void()> expired) {
    InfoUpdate(mail);
    notificationObj->setShown(mail.state == 0);
    double expiry = MailDataController::ExpiryOf(mail);
    double days = (expiry - GameTimer::Instance().CurrentTime()) / GameTimer::ONE_DAY;
    // 1.6 days left reads as 2 and 1.4 as 1; from exactly one day down a countdown runs instead.
    if (days > 1)
        timeText->show("local_time_day", std::lround(days));
    else
        timeText->countDownTo(expiry, {.style = TimeStyle::Length, .ended = std::move(expired)});
}

void MailBoxSlot::OnClickBtnDetail() { object().findAbove<MailBoxUI>()->OnClickBtnDetail(_mailIdx); }
void MailBoxSlot::OnClickBtnGetReward() { object().findAbove<MailBoxUI>()->OnClickBtnGetReward(_mailIdx); }
