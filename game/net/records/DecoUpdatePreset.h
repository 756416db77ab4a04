#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct DecoUpdatePreset : BaseRequest {
    int preset_idx = 0;
    std::string pdata; ///< JSON of a LocalDecoPresetData

    FIELDS(DecoUpdatePreset, preset_idx, pdata)
};

} // namespace WAS::Object
