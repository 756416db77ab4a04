#pragma once

#include "engine/ui/Image.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/LocalFont.h"

/// Tells of the item that is selected in a list, and leads to where it can be had: `item-detail`.
class ItemDetailInfo : public Component {
public:
    FIELDS(ItemDetailInfo, _uiType, _icon, _tfName, _tfCount, _btnShortcutShop, _btnShortcutMaking, _btnShortcutBox,
           _objMaterial, _tfMaterialValue, _tfMaterialDesc, _objOnlyAccessory, _accImageIcon, _tfAccOnlyTarget)
    OPERATIONS(ItemDetailInfo, OnClickUnSelected, OnClickShortcutShop, OnClickShortcutShopBox, OnClickShortcutMaking)

    /// Comes up with a material or an accessory, and goes with anything else.
    void SetData(int itemId);

    void OnClickUnSelected();
    void OnClickShortcutShop();
    void OnClickShortcutShopBox();
    void OnClickShortcutMaking();

private:
    E_UIType _uiType = E_UIType::InventoryUI; ///< to which the shop leads back
    Ref<Image> _icon, _accImageIcon;
    Ref<LocalFont> _tfName, _tfCount, _tfMaterialValue, _tfMaterialDesc, _tfAccOnlyTarget;
    Ref<Object> _btnShortcutShop, _btnShortcutMaking, _btnShortcutBox, _objMaterial, _objOnlyAccessory;

    int _itemId = 0;
};
