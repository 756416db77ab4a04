/*
 * Describes a season of tokens: its event, a package, and an end for the shop apart from that of
 * the event.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct SeasonToken_Respone {
    int event_id = 0;
    std::string event_start_time, event_end_time, shop_end_time;
    std::string package_id;

    FIELDS(SeasonToken_Respone, event_id, event_start_time, event_end_time, shop_end_time, package_id)
};

} // namespace WAS::Object
