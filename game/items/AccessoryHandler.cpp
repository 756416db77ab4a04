/*
 * Builds one element for each accessory row that is shown, and answers lists and checks from that
 * shelf. GetAccessoryItem is the gate: it gives null for an unknown or hidden id, and Init calls
 * it for each row just to fill the shelf. The pointers handed out lead into the shelf, so another
 * Init makes them invalid.
 */
#include "game/items/AccessoryHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/items/ItemLists.h"

void AccessoryHandler::Init() {
    _dicAccessoryElement.clear();
    for (const CSVData::AccessoryData* row : CSVDataManager::Instance().AccessoryShowData()) GetAccessoryItem(row->id);
}

Found<AccessoryElement> AccessoryHandler::GetAccessoryItem(int id) {
    auto row = CSVDataManager::Instance().GetAccessoryData(id);
    return row && row->showing == 1 ? _dicAccessoryElement.get(id, row) : nullptr;
}

std::vector<AccessoryElement*> AccessoryHandler::GetAccessoryDicToParts(AttachPivotType partsType) {
    std::vector<AccessoryElement*> list;
    for (auto& [id, accessory] : _dicAccessoryElement)
        if (accessory.PartsType() == partsType) list.push_back(&accessory);
    // Accessories that the comparison ranks equal keep the shelf's order.
    std::ranges::stable_sort(list, [](auto* a, auto* b) { return DefsFunc::SortAccessoryList(*a, *b); });
    return list;
}

std::vector<AccessoryElement*> AccessoryHandler::GetAccerrosyElementList(AttachPivotType partsType, int actorId) {
    auto list = GetAccessoryDicToParts(partsType);
    std::erase_if(list, [&](const AccessoryElement* accessory) { return !accessory->IsEquipAble(actorId); });
    return list;
}

bool AccessoryHandler::IsEquippedToWearAccesrroy(AttachPivotType partsType, int actorId) const {
    return std::ranges::any_of(_dicAccessoryElement, [&](const auto& entry) {
        const AccessoryElement& accessory = entry.second;
        // A sole copy that somebody already wears gives false, as Count leaves it out.
        return accessory.PartsType() == partsType && accessory.Count() > 0 && accessory.IsEquipAble(actorId);
    });
}
