#pragma once

#include "game/Engine.h"

/// Goes on when the server has answered, unless the asker's screen was left meanwhile. A tap while it is being asked is
/// dropped; without an answer the shop closes.
Routine afterShopPing(Component& asker, Callback<void()> goOn);
/// Closes the shop, and what sells only through it.
void leaveShop();
