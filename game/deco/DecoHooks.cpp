/*
 * Brings the saved decoration state into line with the tables. Both methods first drop entries
 * whose rows no longer exist, then add what the tables have and the save lacks, and save the
 * result at the end.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/deco/DecoObjectController.h"
#include "game/items/InventoryController.h"
#include "game/state/SavedDecoInvites.h"
#include "game/state/SavedDecoMaking.h"

// Where the saved state asks the decorations.

using Invited = DataObject::LocalDecoInviteTravelerInfo;
using Making = DataObject::LocalDecoMakingInfoItem;

void SavedDecoInvites::DecoInviteInit() {
    CSVDataManager& tables = CSVDataManager::Instance();
    DecoInviteTraveler.Travelers.removeIf(
        [&](const Invited& invited) { return !tables.GetTravelerData(invited.travelerId); });
    auto& slots = DecoInviteTraveler.inviteSlot;
    // The list only grows, so saved slots survive a shorter table.
    slots.resize(std::max(slots.size(), tables.DecoInviteSlotConditionData().size()));
    // With 5 slots and a limit of 8, open is 5, which keeps the fill inside the list. Nothing is
    // set to false, so a slot that was opened earlier stays open.
    int open = std::min(DecoObjectController::Instance()->MaxInviteCount(), int(slots.size()));
    std::fill_n(slots.begin(), std::max(open, 0), true);
    SaveDecoInviteTravelerData();
}

/// Whether the tables know what the recipe makes.
static bool isMakeable(int recipeId) {
    // Follows the links from recipe to making to resulting decoration; a gap at any step gives
    // false.
    CSVDataManager& tables = CSVDataManager::Instance();
    auto recipe = tables.GetDecoRecipeData(recipeId);
    auto making = recipe ? tables.GetDecoMakingData(recipe->linked_making_id) : nullptr;
    return making && tables.GetDecoObjectData(making->result_deco_id);
}

void SavedDecoMaking::SetDecoMakingData() {
    DecoMaking.infoList.removeIf([](const Making& making) { return !isMakeable(making.recipeId); });
    for (const CSVData::DecoRecipeData* row : CSVDataManager::Instance().DecoRecipeData()) {
        Making& making = DecoMaking.infoList.findOrAdd(&Making::recipeId, row->id);
        // A recipe's item has the same id as the recipe. Only NotOpen is changed, so a production
        // under way keeps its state.
        if (making.currentState == DecoMakingSlotState::NotOpen && InventoryController::Instance()->IsHaveItem(row->id))
            making.currentState = DecoMakingSlotState::Ready;
    }
    SaveDecoMakingData();
}
