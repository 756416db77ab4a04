#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DailyResetDataRequest : BaseRequest {
    std::string ddata; ///< JSON of a DailyResetData

    FIELDS(DailyResetDataRequest, ddata)
};

} // namespace WAS::Object
