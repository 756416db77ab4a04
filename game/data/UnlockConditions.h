#pragma once

#include "game/data/Enumerations.h"

/// Whether the player has come as far as a slot, a talent or a quest asks: an open travel area, or a level of the base
/// camp. Never for a traveler or a landmark, of which each feature makes something of its own.
bool isMet(UnlockCondition condition, int value);
