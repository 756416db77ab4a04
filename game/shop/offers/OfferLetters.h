#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

/// A button on the offer of a special guest, which unfolds what its letters will bring: `offer-letters`.
class OfferLetters : public Component {
public:
    FIELDS(OfferLetters, vipHappyRewardObj, letterSlot)
    OPERATIONS(OfferLetters, OnClickBtnHappyReward)

    /// Hides without a guest, and for one whose letters begin with plain rubies.
    void show(Found<CSVData::TravelerData> guest);
    void OnClickBtnHappyReward();

private:
    Ref<Object> vipHappyRewardObj, letterSlot;
};
