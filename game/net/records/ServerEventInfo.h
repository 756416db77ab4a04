#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// One run of an event. The `type` says what kind of thing `event_id` names.
struct ServerEventInfo {
    int event_idx = 0, event_id = 0, type = 0;
    std::string begin_date, end_date;

    FIELDS(ServerEventInfo, event_idx, event_id, type, begin_date, end_date)
};

} // namespace WAS::Object
