#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct EventUpdateRequest : BaseRequest {
    int event_idx = 0;
    std::string event_data; ///< JSON of the event's LocalEventData

    FIELDS(EventUpdateRequest, event_idx, event_data)
};

} // namespace WAS::Object
