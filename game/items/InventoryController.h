#pragma once

#include "engine/fields/Found.h"
#include "game/data/RewardInfo.h"
#include "game/framework/Singleton.h"

class ItemElement;
namespace DataObject {
struct LogUseItemData;
}

/// All that the player owns by item id. Every reward lands here.
class InventoryController : public Pebblestone::SingletonMB<InventoryController> {
public:
    FIELDS(InventoryController)

    /// Shows what was found while the player was away; whether there was anything.
    bool GetTreasureInOffline(bool) { return false; }
    void OpenOfflineTreasureUI() {}
    void AddItem(int, int, bool) {}
    void AddMaterialItem(int, int, bool) {}
    void AddAccessoryItem(int, int, bool) {}
    void RemoveItem(int, int) {}
    bool IsHaveItem(int) const { return false; }
    int GetItemCount(int) const { return 0; }
    Found<ItemElement> GetItem(int) const { return nullptr; }
    /// Whether the recipe was new; further copies are paid in gold.
    bool AddRecipeItem(int, int, bool, bool) { return false; }
    void AddCostumeItem(int, int) {}
    void SendGetItemLog(E_GetItemRoute, const DefsValue::RewardInfo&, const std::vector<DataObject::LogUseItemData>&,
                        const std::string&) {}
};
