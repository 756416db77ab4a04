#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct PersonalEventOpenRequest : BaseRequest {
    int pe_id = 0;
    std::string pe_data; ///< JSON of a LocalPersonalEventData
    int period = 0;      ///< minutes

    FIELDS(PersonalEventOpenRequest, pe_id, pe_data, period)
};

} // namespace WAS::Object
