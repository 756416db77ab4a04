#pragma once

#include "server/Call.h"
#include "server/Plans.h"

// Mails with presents.

namespace server {

engine::Json getMails(const Call& call);
engine::Json openMail(const Call& call);
engine::Json deleteMail(const Call& call);
engine::Json deleteReadMails(const Call& call);
engine::Json tradeItem(const Call& call);
engine::Json sendPresent(const Call& call);
engine::Json checkCoupon(const Call& call);
engine::Json couponState(const Call& call);

/// Sends the player all planned mails of the occasion.
void sendMails(const Call& call, MailOccasion occasion);

} // namespace server
