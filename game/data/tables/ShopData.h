#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Fields.h"
#include "engine/fields/Found.h"
#include "engine/object/Ref.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/Phrase.h"

namespace CSVData {

/// One purchasable shop entry.
struct ShopData {
    int id = 0;
    ShopCategoryType category{};         ///< shop tab
    int order = 0;                       ///< place within the category
    DefsValue::E_MoneyType price_type{}; ///< InApp: sold by the store; Ads: for watching an ad
    std::string price_id_aos;            ///< for a store purchase the store product id
    std::string price_id_ios;
    int etc_value = 0;                       ///< the event id of an event package
    ShopProductItemType product_item_type{}; ///< what the row sells
    int product_item_id = 0;                 ///< the item granted by an item-selling row
    int product_item_amount = 0;             ///< how many of it
    int product_group_id = 0;                ///< the group of ShopProductData lines that make up a package
    std::string atlas;                       ///< atlas of the row's icon
    std::string product_icon;                ///< sprite of the row's icon
    std::string package_prefab;              ///< the package's own screen, if it has one
    std::string local_name;
    std::string local_desc;
    int limit_count = 0; ///< how often the package may be bought
    int ad_cooltime = 0; ///< seconds before an ad-priced row can be used again
    uint8_t showing = 0;
    int price_krw_aos = 0; ///< the store price in won, sent with the purchase log
    int price_krw_ios = 0;
    std::string shop_version = "1.0.0"; ///< lowest version of the game that shows the row
    int bonus_mileage = 0;              ///< paid dia that comes with a store purchase
    int first_purchse_bonus_amount = 0; ///< paid rubies added on the first purchase of a currency row
    std::string package_value;          ///< value text shown on the package
    int btn_showing = 0;                ///< not 0: the lobby has a button for the package while it is on sale
    PopupHideType popup_hide{};         ///< how the player may hide the row's package popup

    static constexpr const char* price_old_subscribe_id = "subscribe_30";

    static void prepare(Rows<ShopData>& served);

    const std::string& price_id() const { return price_id_aos; }
    int price_krw() const { return price_krw_aos; }
    int Price() const; ///< -1 when the store says it

    /// What an event package shows and sells in place of the row's own things; none for other rows.
    engine::Found<CSVData::EventShopData> EventShopData() const;
    int ProductGroupId() const;
    engine::Asset<engine::Sprite> GetIcon() const;
    Phrase GetLocalName() const;
    Phrase GetLocalDesc() const;
    /// A new copy of the package's own screen.
    engine::Ref<engine::Object> GetPackagePrefab() const;

    FIELDS(ShopData, id, category, order, price_type, price_id_aos, price_id_ios, etc_value, product_item_type,
           product_item_id, product_item_amount, product_group_id, atlas, product_icon, package_prefab, local_name,
           local_desc, limit_count, ad_cooltime, showing, price_krw_aos, price_krw_ios, shop_version, bonus_mileage,
           first_purchse_bonus_amount, package_value, btn_showing, popup_hide)
};

} // namespace CSVData
