/*
 * Asks with nothing beyond the fields of the base.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DecoGetPreset : BaseRequest {
    FIELDS(DecoGetPreset)
};

} // namespace WAS::Object
