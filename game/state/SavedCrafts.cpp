/*
 * Keeps one saved record per crafting slot in step with the slot and recipe tables.
 * CheckCraftData() sorts the saved records into their slots and drops doubles, then SetCraftData()
 * adds missing slots, draws missing recipes and opens what needs no condition.
 * UpdateCraftDataInfo() moves a slot from state to state while the game runs.
 */
#include "game/state/SavedCrafts.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/CostumeCraftSlotData.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

using Slot = DataObject::LocalCraftInfoItem;

void SavedCrafts::SaveCraftData() { LocalUserInfo::Instance()->AddSaveList(CRAFT, false); }

static int drawRecipe(int slotIdx) {
    auto recipe = CSVDataManager::Instance().GetRandomCraftData(slotIdx);
    return recipe ? recipe->id : 0;
}

void SavedCrafts::SetCraftData() {
    for (const CSVData::CraftSlotData* row : CSVDataManager::Instance().CraftSlotData()) {
        Slot& slot = Craft.infoList.findOrAdd(&Slot::slotIdx, row->slot_idx);
        // An id of 0 means no recipe yet; a recipe already drawn is kept.
        if (slot.data.id == 0) slot.data.id = drawRecipe(slot.slotIdx);
        if (row->unlock_condition == UnlockCondition::None) slot.isOpen = true;
        // An open slot cannot stay in NotOpen. It becomes ready with the same recipe, and its
        // other data start afresh.
        if (slot.isOpen && slot.data.currentState == CraftSlotState::NotOpen)
            slot.data = {.id = slot.data.id, .currentState = CraftSlotState::ReadyCraft};
    }
    SaveCraftData();
}

void SavedCrafts::UpdateCraftDataInfo(int slotIdx, CraftSlotState newState) {
    auto slot = Craft.infoList.find(&Slot::slotIdx, slotIdx);
    if (!slot) return;
    slot->data.currentState = newState;
    // Only a running craft has a start time; every other state sets it to 0.
    slot->data.craftStartTime = newState == CraftSlotState::Crafting ? GameTimer::Instance().CurrentTime() : 0;
    // Each return to ready draws a new recipe for the slot.
    if (newState == CraftSlotState::ReadyCraft) slot->data.id = drawRecipe(slotIdx);
    SaveCraftData();
}

/// Of two saved for the same slot: what was paid for is kept.
static bool isWorthMore(const Slot& slot, const Slot& other) {
    // An open slot beats a closed one. If both are alike, the later one wins only when it is
    // crafting or complete, otherwise the first stays.
    if (slot.isOpen != other.isOpen) return slot.isOpen;
    return slot.data.currentState == CraftSlotState::Crafting || slot.data.currentState == CraftSlotState::Complete;
}

void SavedCrafts::CheckCraftData() {
    CSVDataManager& tables = CSVDataManager::Instance();
    constexpr int tutorialSlot = -1;
    RecordList<Slot> slots;
    for (Slot& saved : Craft.infoList) {
        auto recipe = tables.GetCraftDataById(saved.data.id);
        if (!recipe)
            saved.data = {}; // the slot gets another one
        else if (recipe->slot_idx != tutorialSlot)
            saved.slotIdx = recipe->slot_idx;
        auto kept = slots.find(&Slot::slotIdx, saved.slotIdx);
        if (!kept)
            slots.push_back(saved);
        else if (isWorthMore(saved, *kept))
            *kept = saved;
    }
    Craft.infoList = std::move(slots);
    // Runs after the sorting, to refill slots left without a record or a recipe.
    SetCraftData();

    if (auto recipe = tables.GetRandomCraftData(tutorialSlot))
        DefsValue::TutorialValue::TUTORIAL_ACCESSORY_ID = recipe->accessory_id;
}

void SavedCrafts::SetCostumeCraftInfoData() {
    if (!CostumeCraft.infoList.empty()) return;
    for (const CSVData::CostumeCraftSlotData* row : CSVDataManager::Instance().CostumeCraftSlotData())
        CostumeCraft.infoList.push_back({.slotIdx = row->slot_step});
}
