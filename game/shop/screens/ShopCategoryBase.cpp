/*
 * Keeps the widgets of one shop category in step with its rows. InfoUpdate fetches the rows that
 * are of use and compares them with those it showed last. The same rows only have their widgets
 * refreshed; any difference rebuilds them all.
 */
#include "game/shop/screens/ShopCategoryBase.h"

#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopItemBase.h"

COMPONENT(ShopCategoryBase)

ShopManager::ShopList ShopCategoryBase::_Rows() const {
    ShopManager::ShopList rows = ShopManager::Instance()->GetShopCategoryList(shopCategoryType);
    std::erase_if(rows, [](const auto& row) { // of no use to the player, as coins without puzzles
        const auto goods =
            DefsFunc::CreateRewardInfo(DefsFunc::ChangeRewardType(row->shopData->product_item_type),
                                       row->shopData->product_item_id, row->shopData->product_item_amount);
        // A row goes when its goods would turn into another type of reward.
        return worthOf(goods).RewardType != goods.RewardType;
    });
    return rows;
}

Ref<Object> ShopCategoryBase::_MakeWidget(const ShopBase&) const { return &widget->make(); }

void ShopCategoryBase::InfoUpdate() {
    ShopManager::ShopList rows = _Rows();
    object().setShown(!rows.empty());
    // Order counts too, so the same rows in another sequence are rebuilt.
    if (rows == _shown) {
        for (const Ref<ShopItemBase>& item : _shopItemBases) item->InfoUpdate();
        return;
    }
    _shown = rows;
    for (const Ref<ShopItemBase>& item : std::exchange(_shopItemBases, {})) item->object().destroyNow();
    for (const auto& row : rows) {
        Ref<Object> made = _MakeWidget(*row);
        made->setParent(items, Object::Pose::KeepLocal);
        // The empty callback means that InfoInit registers no listener for the purchase.
        _shopItemBases.emplace_back(made->get<ShopItemBase>())->InfoInit(row, {});
    }
}
