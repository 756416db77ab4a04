#pragma once

#include "game/data/tables/Rows.h"

/// Leaves the screens, and lets the traveler come for the ticket that the player has, or for nothing.
void inviteFromEvent(const CSVData::TravelerData& traveler, bool isFree = false);
