#pragma once

#include "game/state/records/PlayRecords.h"

/// One healing point of the player or of a friend.
class HealingPointElement {
public:
    DataObject::LocalHealingPointObjectData localObjectData;
};
