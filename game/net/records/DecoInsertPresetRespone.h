/*
 * Brings back one number, that of the new preset.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct DecoInsertPresetRespone {
    int new_preset_idx = 0;

    FIELDS(DecoInsertPresetRespone, new_preset_idx)
};

} // namespace WAS::Object
