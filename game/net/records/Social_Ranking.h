/*
 * Asks for a ranking with the base fields alone, naming no season.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_Ranking : BaseRequest {
    FIELDS(Social_Ranking)
};

} // namespace WAS::Object
