/*
 * Asks about one event, named by event_idx.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct EventGetRequest : BaseRequest {
    int event_idx = 0;

    FIELDS(EventGetRequest, event_idx)
};

} // namespace WAS::Object
