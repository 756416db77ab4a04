#pragma once

#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopCategoryBase.h"

/// The packages of a category that are on sale, each on the card that its row names. New and recommended ones are
/// those of any category that the server calls so.
class ShopUI_Package : public ShopCategoryBase {
public:
    FIELDS(ShopUI_Package)
    void InfoUpdate() override;

protected:
    ShopManager::ShopList _Rows() const override;
    Ref<Object> _MakeWidget(const ShopBase& row) const override;
};
