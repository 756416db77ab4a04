#pragma once

#include "game/Engine.h"

/// Goes on when the server has answered. A tap while it is being asked is dropped; without an answer the shop closes.
void afterShopPing(Callback<void()> goOn);
/// With what sells only through the shop behind it.
void leaveShop();
