#pragma once

#include "game/state/records/ShopRecords.h"

/// What is left in the random boxes of the shop. There are two pools for each kind of thing, the second with the best
/// of them always in it: accessories 1 and 2, decorations 3 and 4, recipes 5 and 6.
class SavedRandomBoxes {
public:
    static constexpr const char* SHOP_RANDOM_BOX = "ShopRandomBox";

    DataObject::LocalShopRandomBox ShopRandomBox;

    void SaveShopRandomBoxData();
    void ResetShopRandomBoxAccPool(int poolId, bool doSave);
    void ResetShopRandomBoxDecoPool(int poolId, bool doSave);
    void ResetShopRandomBoxRecipePool(int poolId, bool doSave);
    void ResetAllRandomBoxData();
    void FillEmptyRandomBoxes();
    bool IsRecipeItemInRandomRecipeBox(int recipeid) const;
};
