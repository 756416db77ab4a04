#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Boxes of a lottery-box event, one row per box step.
struct EventLotteryBoxData {
    int id = 0;
    int event_id = 0;
    int step = 0;   ///< box step, counted from 1
    int grade1 = 0; ///< tickets of the grade in the box; one that is drawn is gone
    int grade2 = 0;
    int grade3 = 0;
    int grade4 = 0;
    int grade5 = 0; ///< weights, which never shrink
    int grade6 = 0;

    FIELDS(EventLotteryBoxData, id, event_id, step, grade1, grade2, grade3, grade4, grade5, grade6)
};

} // namespace CSVData
