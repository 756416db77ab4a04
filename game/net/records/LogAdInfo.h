/*
 * Reports an ad by platform and id, together with a state number.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct LogAdInfo : BaseRequest {
    std::string ad_platform, ad_id;
    int state = 0;

    FIELDS(LogAdInfo, ad_platform, ad_id, state)
};

} // namespace WAS::Object
