/*
 * Holds the inventory of decorations, with the themes, the quest progress and the land extension
 * in the same record, so that one save entry covers them all. Each owned piece has its own idx,
 * which tells apart two pieces with the same id; lookups and placing go by idx, while removal goes
 * by id. CheckDecoObjects should run on loaded data before pieces are added, since it lifts
 * lastIdx above the numbers in use.
 */
#include "game/state/SavedDecorations.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/framework/Lists.h"
#include "game/state/DecoDataInfo.h"

using DataObject::LocalDecoObjectData;

void SavedDecorations::SaveDecoObjectData() { DecoDataInfo::Instance()->AddSaveList(DECO_OBJECT, false); }

LocalDecoObjectData& SavedDecorations::AddDecoObjectInventory(int id) {
    SaveDecoObjectData();
    // The caller gets the stored record itself, not a copy, and lastIdx moves on so that the next
    // piece gets another number.
    return DecoObjectInventory.listObject.push_back({.idx = DecoObjectInventory.lastIdx++, .id = id});
}

void SavedDecorations::RemoveDecoObjectInventory(int rId, int count) {
    auto& owned = DecoObjectInventory.listObject;
    // Going backwards keeps the positions still to visit valid after a removal. If the list has
    // three of a kind, the middle one placed, a count of 2 takes the third and then the first.
    // When too few are free, it takes what it can.
    for (size_t i = owned.size(); i-- > 0 && count > 0;) {
        if (owned[i].id != rId || owned[i].isBuild) continue;
        owned.remove(&LocalDecoObjectData::idx, owned[i].idx);
        count--;
        SaveDecoObjectData();
    }
}

void SavedDecorations::AddDecoExtend(int count) {
    DecoObjectInventory.extend += count;
    SaveDecoObjectData();
}

Found<LocalDecoObjectData> SavedDecorations::GetDecoObjectData(int idx) {
    return DecoObjectInventory.listObject.find(&LocalDecoObjectData::idx, idx);
}
void SavedDecorations::UpdateDecoObjectInfo(int idx, int areaId, Vec3 pos, float rot, bool bBuild, bool bInt) {
    auto object = GetDecoObjectData(idx);
    if (!object) return;
    // A piece put back into storage loses its position and rotation, but areaId and isInt are
    // still stored as given.
    if (!bBuild) pos = {}, rot = 0;
    object->pos.SetValue(pos.x, pos.y, pos.z);
    object->rot = rot;
    object->isBuild = bBuild;
    object->areaId = areaId;
    object->isInt = bInt;
    SaveDecoObjectData();
}
int SavedDecorations::GetBuildDecoObjectCount() const {
    return int(std::ranges::count(DecoObjectInventory.listObject, true, &LocalDecoObjectData::isBuild));
}

void SavedDecorations::GetTheme(int id) {
    if (addOnce(DecoObjectInventory.listTheme, id)) SaveDecoObjectData();
}
void SavedDecorations::ChangeTheme(int id) {
    // A theme must be owned through GetTheme before it can be used.
    if (!contains(DecoObjectInventory.listTheme, id)) return;
    DecoObjectInventory.theme = id;
    SaveDecoObjectData();
}

// Leaves allReward as it is; that has its own method below.
void SavedDecorations::SaveDecoQuestData(int id, int count, bool reward) {
    auto& quest = DecoObjectInventory.Quest;
    quest.curId = id;
    quest.cnt = count;
    quest.reward = reward;
    SaveDecoObjectData();
}
void SavedDecorations::SaveDecoQuestAllCompleteReward(bool bReward) {
    DecoObjectInventory.Quest.allReward = bReward;
    SaveDecoObjectData();
}

void SavedDecorations::CheckDecoObjects() {
    auto& owned = DecoObjectInventory.listObject;
    // The older list is used only while the current one is empty, and the exchange empties it, so
    // its pieces cannot be taken over twice.
    if (owned.empty())
        for (auto& old : std::exchange(DecoObjectInventory.listNewObject, {})) {
            auto& object = owned.push_back({.idx = old.idx, .id = old.id, .isBuild = old.isBuild, .isInt = old.isInt});
            if (!old.isBuild) continue;
            Vec3 place = old.buildInfo.pos.GetPosition();
            object.pos.SetValue(place.x, place.y, place.z);
            object.rot = old.buildInfo.rot;
        }
    // If the highest idx is 7, the next piece gets at least 8. A lastIdx that is already larger
    // stays.
    for (const LocalDecoObjectData& object : owned)
        DecoObjectInventory.lastIdx = std::max(DecoObjectInventory.lastIdx, object.idx + 1);

    constexpr size_t presets = DefsValue::ConstantValue::DECO_PRESET_COUNT;
    auto& onServer = DecoObjectInventory.savePreset;
    // SavedDecoPresets skips flags beyond the end of this list, so it needs an entry for each
    // preset.
    if (onServer.size() < presets) onServer.resize(presets);
}
