#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"

class LocalFont;
class ShopItemBase;

/// The rows of one category on one tab, each in a widget: `shop-section`. It hides while it has none.
class ShopCategoryBase : public Component {
public:
    FIELDS(ShopCategoryBase, itemShopTabType, shopCategoryType, widget, items, noteTxt)

    ItemShopTabType itemShopTabType{};
    ShopCategoryType shopCategoryType{};

    /// Makes other widgets when other rows are on sale than before, and lets each show how things stand.
    virtual void InfoUpdate();
    virtual void Execute(float) {}

protected:
    virtual ShopManager::ShopList _Rows() const;
    virtual Ref<Object> _MakeWidget(const ShopBase&) const;

    Asset<Template> widget;
    OptionalRef<Object> items;
    OptionalRef<LocalFont> noteTxt; ///< beside the heading

private:
    ShopManager::ShopList _shown;
    std::vector<Ref<ShopItemBase>> _shopItemBases;
};
