/*
 * Keeps a record for each item id, with its count as a number or as the text of a big number. An
 * update takes the new total, not a difference, makes the record when it is missing, and queues
 * the inventory for saving.
 */
#include "game/state/SavedInventory.h"

#include "game/state/LocalUserInfo.h"

using DataObject::LocalInventroyItem;

static bool isAccessory(int id) { return id > 20000 && id <= 30000; }

void SavedInventory::SaveInventoryData() { LocalUserInfo::Instance()->AddSaveList(INVENTORY, false); }

Found<LocalInventroyItem> SavedInventory::GetInventoryItem(int id) {
    return Inventory.list.find(&LocalInventroyItem::id, id);
}

void SavedInventory::UpdateInventoryData(int id, int count) {
    LocalInventroyItem& item = Inventory.list.findOrAdd(&LocalInventroyItem::id, id);
    // Only a rise adds to the accumulated counts: from 3 to 5 adds 2, from 5 to 3 adds 0. It needs
    // the old count, so it comes before item.cnt is overwritten.
    int gain = std::max(count - item.cnt, 0);
    if (isAccessory(id)) Inventory.AccessoryAccumulationCount += gain;
    if (id > 50000 && id <= 60000) Inventory.CostumeAccumulationCount += gain;
    item.cnt = count;
    SaveInventoryData();
}
void SavedInventory::UpdateInventoryData(int id, const BigInteger& bCount) {
    Inventory.list.findOrAdd(&LocalInventroyItem::id, id).bCnt = bCount.toText();
    SaveInventoryData();
}

void SavedInventory::RemoveInventoryItem(int id) {
    if (Inventory.list.remove(&LocalInventroyItem::id, id)) SaveInventoryData();
}
void SavedInventory::CheckInventory() {
    for (LocalInventroyItem& item : Inventory.list)
        if (!isAccessory(item.id)) item.cnt = std::max(item.cnt, 0);
}
