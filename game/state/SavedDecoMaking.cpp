/*
 * Tracks one making record per recipe: its state, when production began, and a running total of
 * finished decorations. SetDecoMakingData brings the records in line with the tables and the
 * inventory, and UpdateDecoMakingDataInfo then moves a recipe from state to state. It ignores
 * recipes without a record, so SetDecoMakingData has to come first.
 */
#include "game/state/SavedDecoMaking.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/state/DecoDataInfo.h"

using Making = DataObject::LocalDecoMakingInfoItem;

void SavedDecoMaking::SaveDecoMakingData() { DecoDataInfo::Instance()->AddSaveList(DECO_MAKING, false); }

Found<Making> SavedDecoMaking::GetDecoMakingData(int recipeId) {
    return DecoMaking.infoList.find(&Making::recipeId, recipeId);
}
void SavedDecoMaking::UpdateDecoMakingDataInfo(int recipeId, DecoMakingSlotState newState) {
    auto making = GetDecoMakingData(recipeId);
    if (!making) return;
    making->currentState = newState;
    // Only production has a start time; any other state resets it to 0.
    making->startTime = newState == DecoMakingSlotState::InProduction ? GameTimer::Instance().CurrentTime() : 0;
    // The total goes up on each call with Complete, whatever state the recipe had before.
    if (newState == DecoMakingSlotState::Complete) DecoMaking.makingTotalCount++;
    SaveDecoMakingData();
}

bool SavedDecoMaking::IsInProductionMaking() const {
    return bool(DecoMaking.infoList.find(&Making::currentState, DecoMakingSlotState::InProduction));
}
bool SavedDecoMaking::IsCompleteMaking() const {
    return bool(DecoMaking.infoList.find(&Making::currentState, DecoMakingSlotState::Complete));
}

/// Whether the tables know what the recipe makes.
static bool isMakeable(int recipeId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // Follows recipe, making and resulting decoration through three tables; a gap at any step
    // makes the answer false.
    auto recipe = tables.GetDecoRecipeData(recipeId);
    auto making = recipe ? tables.GetDecoMakingData(recipe->linked_making_id) : nullptr;
    return making && tables.GetDecoObjectData(making->result_deco_id);
}

void SavedDecoMaking::SetDecoMakingData() {
    DecoMaking.infoList.removeIf([](const Making& making) { return !isMakeable(making.recipeId); });
    for (const CSVData::DecoRecipeData* row : CSVDataManager::Instance().DecoRecipeData()) {
        Making& making = DecoMaking.infoList.findOrAdd(&Making::recipeId, row->id);
        // Only a recipe that is still NotOpen becomes Ready, so one that is in production or
        // complete keeps its progress when this runs again.
        if (making.currentState == DecoMakingSlotState::NotOpen && InventoryController::Instance()->IsHaveItem(row->id))
            making.currentState = DecoMakingSlotState::Ready;
    }
    SaveDecoMakingData();
}
