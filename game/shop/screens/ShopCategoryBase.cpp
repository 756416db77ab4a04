#include "game/shop/screens/ShopCategoryBase.h"

#include "game/framework/localization/LocalFont.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopItemBase.h"

COMPONENT(ShopCategoryBase)

ShopManager::ShopList ShopCategoryBase::_Rows() const {
    return ShopManager::Instance()->GetShopCategoryList(shopCategoryType);
}

Ref<Object> ShopCategoryBase::_MakeWidget(const ShopBase&) const { return &widget->make(); }

void ShopCategoryBase::InfoUpdate() {
    ShopManager::ShopList rows = _Rows();
    object().setShown(!rows.empty());
    if (rows == _shown) {
        for (const Ref<ShopItemBase>& item : _shopItemBases) item->InfoUpdate();
        return;
    }
    _shown = rows;
    for (const Ref<ShopItemBase>& item : std::exchange(_shopItemBases, {})) item->object().destroyNow();
    for (const auto& row : rows) {
        Ref<Object> made = _MakeWidget(*row);
        made->setParent(items, Object::Pose::KeepLocal);
        _shopItemBases.emplace_back(made->get<ShopItemBase>())->InfoInit(row, {});
    }
}
