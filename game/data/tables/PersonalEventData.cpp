#include "game/data/tables/PersonalEventData.h"

#include "game/Engine.h"
#include "game/framework/ReadDate.h"

namespace CSVData {

double PersonalEventData::GetUnlockDate() const { return readUtcDate(unlock_date).value_or(0); }

} // namespace CSVData
