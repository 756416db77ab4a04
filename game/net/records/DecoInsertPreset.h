#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DecoInsertPreset : BaseRequest {
    int slot_idx = 0;
    std::string pdata; ///< JSON of a LocalDecoPresetData

    FIELDS(DecoInsertPreset, slot_idx, pdata)
};

} // namespace WAS::Object
