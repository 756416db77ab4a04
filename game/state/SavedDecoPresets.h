#pragma once

#include "engine/fields/Json.h"
#include "game/state/records/DecoRecords.h"

/// Arrangements of the island to go back to. They are kept on the server; slots are counted from 0.
class SavedDecoPresets {
public:
    static constexpr const char* DECO_PRESET = "DecoPreset";

    DataObject::LocalDecoPresetList DecoPresetList;

    void SaveDecoPresetData();
    void SaveDecoPresetServerData(int id, const DataObject::LocalDecoPresetData& presetData);
    void SaveDecoPresetServerIdx(int id, int preset_idx);
    void TakePreset(const engine::Json& row); ///< of the server
    void OpenDecoPreset(int id);
    void OpenPaidPresets();             ///< wherever that was
    bool IsDecoOpenCheck(int id) const; ///< it is the next that the player can unlock

    void _SetDecoPresetList();

private:
    bool hasSlot(int id) const { return id >= 0 && id < int(DecoPresetList.slots.size()); }
};
