#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/JsonText.h"

namespace WAS::Object {

/// How far the player has come in one run of an event.
struct ServerUserEventInfo {
    int user_event_idx = 0, user_idx = 0, event_idx = 0;
    engine::JsonText event_data; ///< the kind of event says which LocalEventData it is

    FIELDS(ServerUserEventInfo, user_event_idx, user_idx, event_idx, event_data)
};

} // namespace WAS::Object
