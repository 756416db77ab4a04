/*
 * Filters and sorts the shop rows, and lets an event package's linked row, looked up afresh by
 * each getter, replace the texts, icon and product group.
 */
#include "game/data/tables/ShopData.h"

#include "engine/template/Template.h"
#include "game/Engine.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Versions.h"
#include "game/data/tables/EventShopData.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/loop/Main.h"

namespace CSVData {

int ShopData::Price() const {
    if (price_type == DefsValue::E_MoneyType::InApp) return -1;
    try {
        return int(parseInteger(price_id_aos));
    } catch (const Error&) {
        // Price text that can't be parsed as an integer gives the same -1 as a store price.
        return -1;
    }
}

Found<CSVData::EventShopData> ShopData::EventShopData() const {
    // A product_group_id of 1 or more keeps an event package on its own values; at 0 the event row
    // is looked up by that group and the event id.
    if (product_item_type != ShopProductItemType::Event_Package || product_group_id >= 1) return nullptr;
    return CSVDataManager::Instance().GetEventShopData(product_group_id, etc_value);
}

int ShopData::ProductGroupId() const {
    auto event = EventShopData();
    return event ? event->product_group_id : product_group_id;
}
Asset<Sprite> ShopData::GetIcon() const {
    auto event = EventShopData();
    return event ? ResourceManager::LoadSpriteFromAtlas(event->atlas, event->product_icon)
                 : ResourceManager::LoadSpriteFromAtlas(atlas, product_icon);
}
Phrase ShopData::GetLocalName() const {
    auto event = EventShopData();
    return event ? event->local_name : local_name;
}
Phrase ShopData::GetLocalDesc() const {
    auto event = EventShopData();
    return event ? event->local_desc : local_desc;
}

Ref<Object> ShopData::GetPackagePrefab() const {
    auto screen = ResourceManager::LoadAsset<Template>("shop/packages", package_prefab);
    return screen ? &screen->make() : nullptr;
}

void ShopData::prepare(Rows<ShopData>& served) {
    // Dev builds keep the rows that the version check removes elsewhere.
    if (!Main::IsBuild(BuildType::Dev))
        std::erase_if(served, [](ShopData* row) { return DefsFunc::VersionCheck(row->shop_version); });
    // Category decides first, then order: (1, 9) precedes (2, 1). Rows equal in both keep their
    // incoming order.
    std::ranges::stable_sort(served, {}, [](ShopData* row) { return std::pair(row->category, row->order); });
}

} // namespace CSVData
