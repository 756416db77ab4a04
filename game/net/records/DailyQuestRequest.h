#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DailyQuestRequest : BaseRequest {
    std::string dq_data; ///< JSON of a LocalDailyRequestQuestList

    FIELDS(DailyQuestRequest, dq_data)
};

} // namespace WAS::Object
