/*
 * Stores island layouts by slot, and keeps two other records in step with them: the savePreset
 * flags beside the decorations, which tell what the server has, and Ledger.layouts, which counts
 * the unlocked slots. Rows from the server enter through TakePreset; unlocking goes through
 * OpenDecoPreset. Ids without a slot are ignored, so _SetDecoPresetList has to make the slots
 * first.
 */
#include "game/state/SavedDecoPresets.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

void SavedDecoPresets::SaveDecoPresetData() { DecoDataInfo::Instance()->AddSaveList(DECO_PRESET, false); }

void SavedDecoPresets::_SetDecoPresetList() {
    constexpr size_t count = DefsValue::ConstantValue::DECO_PRESET_COUNT;
    auto& slots = DecoPresetList.slots;
    if (slots.size() < count) slots.resize(count);
}

/// Remembers beside the decorations whether the server has the preset.
static void setOnServer(int id, bool isThere) {
    DecoDataInfo& deco = *DecoDataInfo::Instance();
    auto& onServer = deco.DecoObjectInventory.savePreset;
    // Writes the flag and saves the decorations only if it changed. The callers have already ruled
    // out negative ids.
    if (id < int(onServer.size()) && std::exchange(onServer[size_t(id)], isThere) != isThere) deco.SaveDecoObjectData();
}

void SavedDecoPresets::SaveDecoPresetServerData(int id, const DataObject::LocalDecoPresetData& presetData) {
    if (!hasSlot(id)) return;
    auto& preset = DecoPresetList.slots[size_t(id)];
    preset = presetData;
    // Has to follow the copy, which overwrites isOpen with whatever the incoming preset says.
    preset.isOpen = true;
    setOnServer(id, true);
    SaveDecoPresetData();
}
void SavedDecoPresets::SaveDecoPresetServerIdx(int id, int preset_idx) {
    if (!hasSlot(id)) return;
    DecoPresetList.slots[size_t(id)].preset_idx = preset_idx;
    // Index 0 stands for no preset on the server; other values leave the flag alone.
    if (preset_idx == 0) setOnServer(id, false);
    SaveDecoPresetData();
}

void SavedDecoPresets::TakePreset(const Json& row) {
    auto preset = fromJson<DataObject::LocalDecoPresetData>(row["pdata"]);
    preset.preset_idx = int(row["preset_idx"].integer());
    SaveDecoPresetServerData(int(row["slot_idx"].integer()), preset);
}

void SavedDecoPresets::OpenDecoPreset(int id) {
    if (!hasSlot(id) || std::exchange(DecoPresetList.slots[size_t(id)].isOpen, true)) return;
    SaveDecoPresetData();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The ledger holds a count, not an id: opening slot 3 raises it to at least 4, and it never
    // drops here.
    player.Ledger.layouts = std::max(player.Ledger.layouts, id + 1);
    player.SaveLedger();
}

void SavedDecoPresets::OpenPaidPresets() {
    int& paid = LocalUserInfo::Instance()->Ledger.layouts;
    for (int id = 0; hasSlot(id); id++) // earlier versions kept it on the device alone
        if (DecoPresetList.slots[size_t(id)].isOpen) paid = std::max(paid, id + 1);
    // Closes gaps too: with slots 0 and 2 open and a ledger of 1, paid becomes 3 and slot 1 opens
    // as well. A ledger beyond the last slot does no harm, as OpenDecoPreset skips those ids.
    for (int id = 0; id < paid; id++) OpenDecoPreset(id);
}
bool SavedDecoPresets::IsDecoOpenCheck(int id) const {
    auto isOpen = [this](int slot) { return DecoPresetList.slots[size_t(slot)].isOpen; };
    // With slots 0 and 1 open, only 2 passes. The lambda does not check its index, so hasSlot must
    // be asked first.
    return hasSlot(id) && !isOpen(id) && (id == 0 || isOpen(id - 1));
}
