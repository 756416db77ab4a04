#pragma once

#include "engine/object/Answer.h"
#include "game/Engine.h"

/// True when the player has watched an ad, or a ticket was spent in its place. Without a network the player is told so.
[[nodiscard]] Answer<bool> watchAd();
