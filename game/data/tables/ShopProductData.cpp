/*
 * Picks a package line's name and icon, preferring its own columns and falling back to the
 * inventory item with its product_id.
 */
#include "game/data/tables/ShopProductData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"
#include "game/items/InventoryController.h"
#include "game/items/ItemElement.h"

namespace CSVData {

static Found<ItemElement> itemOf(int id) { return InventoryController::Instance()->GetItem(id); }

Phrase ShopProductData::GetName() const {
    if (!local_name.empty()) return local_name;
    auto item = itemOf(product_id);
    return item ? item->GetName() : "";
}
Phrase ShopProductData::GetLocalDesc() const { return local_desc; }
Asset<Sprite> ShopProductData::Icon() const {
    // Music comes first because its icon is loaded as an asset by folder and name; the atlas
    // branch below would otherwise take it.
    if (product_type == E_ShopProductType::BGM) return ResourceManager::LoadAsset<Sprite>(icon_path, icon_name);
    if (!icon_path.empty()) return ResourceManager::LoadSpriteFromAtlas(icon_path, icon_name);
    auto item = itemOf(product_id);
    return item ? item->GetIcon() : Asset<Sprite>();
}

} // namespace CSVData
