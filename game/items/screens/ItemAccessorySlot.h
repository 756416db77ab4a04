#pragma once

#include "game/items/screens/InventorySlot.h"

/// An accessory in the list of the traveler who stands in the dress room. A tap puts it on, or tries it on.
class ItemAccessorySlot : public InventorySlot {
public:
    FIELDS(ItemAccessorySlot, _btnEquip, _btnUnEquip, _objEquipMark)
    OPERATIONS(ItemAccessorySlot, OnClickEquip, OnClickUnEquip)

    void Refresh() override;
    void OnSelectItem() override;
    void OnClickEquip();
    void OnClickUnEquip();

private:
    Ref<Object> _btnEquip, _btnUnEquip, _objEquipMark;
};
