#pragma once

#include "game/travelers/screens/TravelerCard.h"

/// One who could be a guest of the player's island. Some come only when a decoration of their own stands there.
class TravelerInviteSlot : public TravelerCard {
public:
    FIELDS(TravelerInviteSlot, selectObj, vipDecoObj, vipDecoText, vipReadyMark)

    void Init(const CSVData::TravelerData& row, bool isSelected, Callback<void()> selectAction);

private:
    Ref<Object> selectObj, vipDecoObj, vipReadyMark;
    Ref<LocalFont> vipDecoText;
};
