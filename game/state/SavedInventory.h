#pragma once

#include "engine/math/BigInteger.h"
#include "game/Engine.h"
#include "game/state/records/ItemRecords.h"

/// How much the player has of each item. InventoryController tells of every change.
class SavedInventory {
public:
    static constexpr const char* INVENTORY = "Inventory";

    DataObject::LocalInventroyList Inventory;

    void SaveInventoryData();
    Found<DataObject::LocalInventroyItem> GetInventoryItem(int id);
    void UpdateInventoryData(int id, int count);
    void UpdateInventoryData(int id, const BigInteger& bCount);
    void RemoveInventoryItem(int id);
    void CheckInventory(); ///< nobody has less than nothing, but of the accessories that a costume has lent
};
