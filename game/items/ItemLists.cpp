/*
 * Decides the order of accessories in lists, and translates between attach pivots and tab numbers.
 */
#include "game/items/ItemLists.h"

#include "game/items/AccessoryElement.h"

#include <tuple>

namespace DefsFunc {

bool SortAccessoryList(const AccessoryElement& a, const AccessoryElement& b) {
    auto place = [](const AccessoryElement& accessory) {
        bool only = accessory.IsOnlyItem();
        // An accessory for which IsOnlyItem holds must have at least one equip target.
        int first = only ? accessory._tableData->equip_target()->front() : 0;
        // False sorts before true, so these accessories come first, grouped by their first target.
        // The others share target 0 and go by grade, then order.
        return std::tuple(!only, first, accessory._tableData->grade, accessory._tableData->order);
    };
    return place(a) < place(b);
}

int GetConvertPartsToMenuIndex(AttachPivotType parts) {
    switch (parts) {
    case AttachPivotType::Neck: return 1;
    case AttachPivotType::Back: return 2;
    case AttachPivotType::Eye: return 3;
    default: return 0;
    }
}

// Tabs 1 to 3 must match GetConvertPartsToMenuIndex.
AttachPivotType GetConvertMenuIndexToParts(int menuIndex) {
    switch (menuIndex) {
    case 1: return AttachPivotType::Neck;
    case 2: return AttachPivotType::Back;
    case 3: return AttachPivotType::Eye;
    case 4: return AttachPivotType::Custom1;
    default: return AttachPivotType::Head;
    }
}

} // namespace DefsFunc
