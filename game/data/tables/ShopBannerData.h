#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/data/tables/Rows.h"

namespace CSVData {

/// Banner of the shop's main tab and of event screens.
struct ShopBannerData {
    int id = 0;
    int priority = 0;              ///< banners are ordered by it
    int shop_data_id = 0;          ///< the shop row it sells
    std::string banner_image_path; ///< atlas
    std::string banner_image_name; ///< sprite
    std::string local_banner_desc; ///< localization key of its text

    engine::Asset<engine::Sprite> GetBannerImage() const;
    engine::Found<ShopData> GetShopData() const;

    FIELDS(ShopBannerData, id, priority, shop_data_id, banner_image_path, banner_image_name, local_banner_desc)
};

} // namespace CSVData
