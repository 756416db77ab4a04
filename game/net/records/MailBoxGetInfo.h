#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct MailBoxGetInfo : BaseRequest {
    int subscribe = 0; ///< 1 for players who get a mail each day
    std::string ver;

    FIELDS(MailBoxGetInfo, subscribe, ver)
};

} // namespace WAS::Object
