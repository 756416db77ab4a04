#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct PersonalEventUpdateRequest : BaseRequest {
    int p_idx = 0;
    std::string pe_data; ///< JSON of a LocalPersonalEventData

    FIELDS(PersonalEventUpdateRequest, p_idx, pe_data)
};

} // namespace WAS::Object
