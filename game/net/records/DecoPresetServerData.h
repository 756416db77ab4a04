/*
 * Holds one decoration preset with its numbers. Here pdata is the record itself, where
 * DecoInsertPreset sends it as text.
 */
#pragma once

#include "game/state/records/DecoRecords.h"

namespace WAS::Object {

struct DecoPresetServerData {
    int preset_idx = 0, user_idx = 0, slot_idx = 0;
    DataObject::LocalDecoPresetData pdata;

    FIELDS(DecoPresetServerData, preset_idx, user_idx, slot_idx, pdata)
};

} // namespace WAS::Object
