#pragma once

#include "game/data/tables/AttendanceNormalRewardData.h"

namespace CSVData {

/// Special attendance rewards by slot.
struct AttendanceSpecialRewardData : AttendanceNormalRewardData {
    FIELDS(AttendanceSpecialRewardData)
};

} // namespace CSVData
