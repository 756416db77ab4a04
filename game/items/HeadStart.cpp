/*
 * Fills the inventory for a chosen stage with materials, accessories and costumes. All of it goes
 * through the inventory's own Add methods, so it comes on top of what is there and is saved like
 * any other gain.
 */
#include "game/framework/developer/HeadStart.h"

#include "game/data/tables/MaterialData.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"

#include <cmath>

namespace {

/// Of each rarer grade the player has a third as much.
struct Hoard {
    int commonMaterials, bestGrade, costumes;
};
// Indexed by the number of the Stage, so it needs one row for each stage, in their order.
constexpr Hoard hoardAt[]{{0, 0, 0}, {30, 1, 0}, {120, 3, 1}, {400, 5, 4}};

} // namespace

void HeadStart::items(Stage stage) {
    const Hoard& hoard = hoardAt[int(stage)];
    InventoryController& inventory = *InventoryController::Instance();
    CSVDataManager& tables = CSVDataManager::Instance();

    // With 120 common ones, grade 2 gives 40, grade 3 gives 13 and grade 5 gives 1; grade 6 rounds
    // down to 0 and is skipped.
    for (const CSVData::MaterialData* material : tables.MaterialData())
        if (int count = int(hoard.commonMaterials / std::pow(3, material->grade - 1));
            count && material->inventory_show)
            inventory.AddMaterialItem(material->id, count, false);

    for (const AccessoryElement* accessory : inventory.GetAccessoryItemsForCostumeCraft(hoard.bestGrade))
        inventory.AddAccessoryItem(accessory->Id(), accessory->TableData()->grade == 1 ? 2 : 1, false);

    int costumes = hoard.costumes;
    // The number left is tested last, so a costume that fails the other conditions uses none of it
    // up.
    for (const CSVData::CostumeData* costume : tables.CostumeData())
        if (costume->grade != CostumeGradeType::Common &&
            LocalUserInfo::Instance()->IsHaveTraveler(costume->traveler_id) && costumes-- > 0)
            inventory.AddCostumeItem(costume->id, 1);
}
