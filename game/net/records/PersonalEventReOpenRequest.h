/*
 * Names a personal event by p_idx and gives it a period, without sending pe_data.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct PersonalEventReOpenRequest : BaseRequest {
    int p_idx = 0;
    int period = 0; ///< minutes

    FIELDS(PersonalEventReOpenRequest, p_idx, period)
};

} // namespace WAS::Object
