/*
 * Turns the row's date text into a number, parsing it on each call.
 */
#include "game/data/tables/PersonalEventData.h"

#include "engine/time/Date.h"
#include "game/Engine.h"

namespace CSVData {

double PersonalEventData::GetUnlockDate() const { return parseDate(unlock_date).value_or(0); }

} // namespace CSVData
