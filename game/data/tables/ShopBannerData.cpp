/*
 * Resolves a banner's stored keys on demand: the image from its atlas, the shop row through the
 * data manager by shop_data_id.
 */
#include "game/data/tables/ShopBannerData.h"

#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> ShopBannerData::GetBannerImage() const {
    return ResourceManager::LoadSpriteFromAtlas(banner_image_path, banner_image_name);
}
Found<ShopData> ShopBannerData::GetShopData() const { return CSVDataManager::Instance().GetShopData(shop_data_id); }

} // namespace CSVData
