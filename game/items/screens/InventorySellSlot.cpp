/*
 * Shows one basket entry and hands its item id to the basket's callback when tapped.
 */
#include "game/items/screens/InventorySellSlot.h"

#include "game/ui/Words.h"

COMPONENT(InventorySellSlot)

void InventorySellSlot::SetData(int itemId, Asset<Sprite> icon, int count, bool isOnlyItem,
                                Callback<void(int)> takeOut) {
    // Compared before the fields are overwritten, so redrawing an unchanged entry plays nothing.
    if (itemId != _itemId || count != _count) play(object(), "UpdateCount");
    _itemId = itemId;
    _count = count;
    _takeOut = std::move(takeOut);
    _icon->setSprite(icon);
    _tfCount->setText(Phrase::count(count).text());
    _onlyTargetItem->setShown(isOnlyItem);
}
