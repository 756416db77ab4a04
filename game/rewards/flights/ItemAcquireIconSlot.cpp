/*
 * Chooses the icon by kind and id and gives the base flight its duration and ease from
 * GlobalFactor, read anew for each icon.
 */
#include "game/rewards/flights/ItemAcquireIconSlot.h"

#include "game/data/rules/Icons.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(ItemAcquireIconSlot)

void ItemAcquireIconSlot::Init(DefsValue::E_UnlockNoticeType noticeType, int itemId, Vec3 start, Vec3 end, int index) {
    const GlobalFactor& factors = GlobalFactor::Instance();
    _Fly(DefsFunc::GetUnlockNoticeIcon(noticeType, itemId), start, end, index,
         {factors.ItemAcquireIconTimeScale, factors.ItemAcquireIconEaseType});
}
