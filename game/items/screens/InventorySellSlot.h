#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Copies of one thing in a basket, of which a tap takes one out: `sell-slot`.
class InventorySellSlot : public Component {
public:
    FIELDS(InventorySellSlot, _icon, _tfCount, _onlyTargetItem)
    OPERATIONS(InventorySellSlot, OnSelectItem)

    /// `takeOut` is that of the basket, be it of accessories or of decorations.
    void SetData(int itemId, Asset<Sprite> icon, int count, bool isOnlyItem, Callback<void(int itemId)> takeOut);
    void OnSelectItem() { _takeOut(_itemId); }

private:
    Ref<Image> _icon;
    Ref<Text> _tfCount;
    Ref<Object> _onlyTargetItem;

    int _itemId = 0, _count = 0;
    Callback<void(int)> _takeOut;
};
