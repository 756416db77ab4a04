/*
 * Asks about the help in one round, given by rnds.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct Social_HelpInfoByRnds : BaseRequest {
    int rnds = 0;

    FIELDS(Social_HelpInfoByRnds, rnds)
};

} // namespace WAS::Object
