#pragma once

#include "engine/object/Answer.h"
#include "game/Engine.h"

/// True when the player has watched an ad, or a ticket was spent in its place. Without a network the player is told so.
/// Whoever watched one for a screen that has closed meanwhile, as when the connection goes, gets a ticket for it.
[[nodiscard]] Answer<bool> watchAd();
