#pragma once

#include "server/Call.h"

// What was bought for real money. The game hands it over; here is only written down what was paid.

namespace server {

engine::Json beginPurchase(const Call& call);
engine::Json finishPurchase(const Call& call);
/// Which of the rows of the shop that the game names were paid for, so that it can make up for what it missed.
engine::Json findPurchases(const Call& call);
/// Which ruby products were bought before, and come without a bonus.
engine::Json firstPurchases(const Call& call, int64_t player);

} // namespace server
