/*
 * Asks for tags with the base fields alone, naming no count.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_GetRndTags : BaseRequest {
    FIELDS(Social_GetRndTags)
};

} // namespace WAS::Object
