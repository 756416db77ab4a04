/*
 * Adds nothing to the base; who asks is all it says.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct SeasonTokenRequest : BaseRequest {
    FIELDS(SeasonTokenRequest)
};

} // namespace WAS::Object
