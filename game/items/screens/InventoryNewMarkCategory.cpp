/*
 * Shows or hides the mark of one category, asking LocalUserInfo again on enabling and whenever
 * UpdateItemNewMarkCategory arrives.
 */
#include "game/items/screens/InventoryNewMarkCategory.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(InventoryNewMarkCategory)

void InventoryNewMarkCategory::onEnable() {
    _messages.Listen(eMESSAGE_CODE::UpdateItemNewMarkCategory, this, &InventoryNewMarkCategory::Refresh);
    Refresh();
}

void InventoryNewMarkCategory::Refresh() {
    _newMark->setShown(LocalUserInfo::Instance()->IsInventoryNewMarkCategory(_category_index));
}
