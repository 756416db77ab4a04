#pragma once

#include "game/data/Enumerations.h"
#include "game/rewards/flights/AcquireIconSlot.h"

/// Something new, on its way to the button behind which it is found.
class ItemAcquireIconSlot : public AcquireIconSlot {
public:
    FIELDS(ItemAcquireIconSlot)

    void Init(DefsValue::E_UnlockNoticeType noticeType, int itemId, Vec3 start, Vec3 end, int index);
};
