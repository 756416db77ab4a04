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
/// Sends the one that is planned for the occasion, with this in it.
void sendReward(const Call& call, MailOccasion occasion, DefsValue::E_RewardType type, int id, int quantity);
/// The game names rewards by other numbers than its mails do. None for what no mail can hold.
MailReward mailRewardOf(DefsValue::E_RewardType type);

} // namespace server
