#pragma once

#include "game/data/RewardInfo.h"
#include "game/framework/loop/GameController.h"
#include "game/items/AccessoryHandler.h"
#include "game/items/CostumeElement.h"
#include "game/items/ItemLog.h"
#include "game/items/ShopItemElement.h"
#include "game/items/TreasureDrops.h"

ENUM(InventoryType, None, Material, Accessory, ShopItem, Recipe, Costume)

/// All that the player owns by item id. Every reward that is an item lands here, is saved, and is told of.
///
/// The range of an id says what kind of thing it is. One without a row in its table is none, and adding it does
/// nothing.
class InventoryController : public GameController<InventoryController>, public ItemLog, public TreasureDrops {
public:
    FIELDS(InventoryController)

    void Init() override;

    static InventoryType GetInventoryType(int id);
    /// Whether its amount grows beyond any number, and is kept in the big count.
    static bool CheckBigIntegerMaterial(int id) { return id >= 90351 && id <= 90355; }

    Found<ItemElement> GetItem(int id);
    Found<MaterialElement> GetMaterialItem(int id);
    Found<AccessoryElement> GetAccessoryItem(int id) { return _accessoryHandler.GetAccessoryItem(id); }
    Found<ShopItemElement> GetShopItem(int id);
    Found<RecipeElement> GetRecipeItem(int id);
    Found<CostumeElement> GetCostumeItem(int id);

    // Of accessories only spare copies count, of the big materials nothing.
    int GetItemCount(int id);
    bool IsHaveItem(int id) { return GetItemCount(id) > 0; }
    bool IsHaveItem(int id, int amount) { return GetItem(id) && GetItemCount(id) >= amount; }

    ItemShelf<MaterialElement>& GetMaterialItemDic() { return _dicMaterialElement; }
    class AccessoryHandler& AccessoryHandler() {
        return _accessoryHandler;
    }

    std::vector<AccessoryElement*> GetAccessoryItemsForCostumeCraft(int maxGrade);
    std::vector<int> CostumeTravelerIdList() const; ///< who has costumes
    int GetRecipeAllCount() const;
    int GetCostumeItemCount() const;
    bool IsNewRecipeExist() const;
    bool IsNewRecipeExist(DecoObjectType type) const;

    // `bNew` asks for a mark in the inventory.
    /// Answers what came in place of a recipe or a costume that is there already.
    std::optional<DefsValue::RewardInfo> AddItem(int id, int count, bool bNew);
    void AddBigIntItem(int id, const BigInteger& bCount);
    void AddMaterialItem(int id, int count, bool bNew);
    void AddMaterialItem(const MaterialElement& loose, bool bNew) { AddMaterialItem(loose.Id(), loose.Count(), bNew); }
    void AddBigIntMaterialItem(int id, const BigInteger& bCount);
    void AddAccessoryItem(int id, int count, bool bNew);
    void AddShopItem(int id, int count, bool bNew);
    /// Whether the recipe was new. Further copies are paid in gold, which flies with `isGoldEffect`.
    bool AddRecipeItem(int id, int count, bool isGoldEffect, bool isFlyItem);
    bool AddRecipeItem(int id, int count, Vec3 effectPos, bool isGoldEffect, bool isFlyItem);
    /// Further copies turn into cloth, which is answered.
    std::optional<DefsValue::RewardInfo> AddCostumeItem(int id, int count);

    // Whoever has less keeps it.
    void RemoveItem(int id, int count);
    void RemoveBigIntItem(int id, const BigInteger& bCount);
    void RemoveMaterialItem(int id, int count);
    void RemoveBigIntMaterialItem(int id, const BigInteger& bCount);
    void RemoveAccessoryItem(int id, int count);
    void RemoveShopItem(int id, int count);
    void RemoveRecipeItem(int id, int count);
    void RemoveCostumeItem(int id, int count);
    /// Forgets what an event leaves behind. The caller removes it from the save.
    void RemoveMaterialItemAll(int id) { _dicMaterialElement.erase(id); }

private:
    DefsValue::RewardInfo _AddMaterialItemByCostumeOverlap(CostumeGradeType gradeType, int count);

    ItemShelf<ShopItemElement> _dicShopItemElement;
    ItemShelf<MaterialElement> _dicMaterialElement;
    ItemShelf<RecipeElement> _dicRecipeElement;
    ItemShelf<CostumeElement> _dicCostumeElement;
    class AccessoryHandler _accessoryHandler;
};
