/*
 * Copies the saved amounts into an element. Without a player or a saved entry it stays as it is,
 * and an unreadable big amount becomes 0.
 */
#include "game/items/ItemShelf.h"

#include "game/items/ItemElement.h"
#include "game/state/LocalUserInfo.h"

void restoreCount(ItemElement& element) {
    auto player = LocalUserInfo::Instance();
    auto saved = player ? player->GetInventoryItem(element.Id()) : nullptr;
    if (!saved) return;
    element._count = saved->cnt;
    element._bigCount = BigInteger::parse(saved->bCnt).value_or(0);
}
