#pragma once

#include "engine/fields/Found.h"
#include "game/data/RewardInfo.h"
#include "game/framework/loop/GameController.h"

class ItemElement;
namespace DataObject {
struct LogUseItemData;
}

/// All that the player owns by item id. Every reward lands here.
class InventoryController : public GameController<InventoryController> {
public:
    FIELDS(InventoryController)

    /// Shows what was found while the player was away; whether there was anything.
    bool GetTreasureInOffline(bool) { return false; }         // unbuilt
    void OpenOfflineTreasureUI() {}                           // unbuilt
    void AddItem(int, int, bool) {}                           // unbuilt
    void AddMaterialItem(int, int, bool) {}                   // unbuilt
    void AddAccessoryItem(int, int, bool) {}                  // unbuilt
    void RemoveItem(int, int) {}                              // unbuilt
    bool IsHaveItem(int) const { return false; }              // unbuilt
    int GetItemCount(int) const { return 0; }                 // unbuilt
    Found<ItemElement> GetItem(int) const { return nullptr; } // unbuilt
    /// Whether the recipe was new; further copies are paid in gold.
    bool AddRecipeItem(int, int, bool, bool) { return false; } // unbuilt
    void AddCostumeItem(int, int) {}                           // unbuilt
    void SendGetItemLog(E_GetItemRoute, const DefsValue::RewardInfo&, const std::vector<DataObject::LogUseItemData>&,
                        const std::string&) {} // unbuilt
};
