#pragma once

#include "game/rewards/screens/PayButton.h"
#include "game/travelers/screens/TravelerCard.h"

/// A seat on the player's island: locked, free, or with a guest on it.
class TravelerInviteEmptySlot : public Component {
public:
    FIELDS(TravelerInviteEmptySlot, guest, emptyLockObj, emptyLockDescText, priceBtn)

    /// Seats are counted from 1.
    void Init(int id, const Callback<void()>& buyAction);
    void ShowGuest(const CSVData::TravelerData& row, Callback<void()> releaseAction);

private:
    Ref<TravelerCard> guest;
    Ref<Button> emptyLockObj;
    Ref<LocalFont> emptyLockDescText;
    Ref<PayButton> priceBtn;
};
