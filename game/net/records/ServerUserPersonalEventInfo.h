#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/JsonText.h"

namespace WAS::Object {

/// A puzzle that the player has begun.
struct ServerUserPersonalEventInfo {
    int p_idx = 0, user_idx = 0, pe_id = 0;
    engine::JsonText pe_data; ///< a LocalPersonalEventData
    int try_count = 0;        ///< how often it was opened
    std::string b_get;

    FIELDS(ServerUserPersonalEventInfo, p_idx, user_idx, pe_id, pe_data, try_count, b_get)
};

} // namespace WAS::Object
