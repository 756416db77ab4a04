#pragma once

#include "game/travelers/screens/TravelerCard.h"

/// One traveler in the book. Of one who has yet to come it tells the way, where there is one.
class TravelerUI_TravelerSlot : public TravelerCard {
public:
    FIELDS(TravelerUI_TravelerSlot, notInvitedAlpha, alarm, favoriteBtn, favoriteCheckMarkObj, buyCharacterBtn,
           buyCharacterBtnTxt, buyCharacterIconImg)
    OPERATIONS(TravelerUI_TravelerSlot, OnClickFavoriteCheck, OnClickGet)

    static bool HasWayToGet(int travelerId);

    void Init(const CSVData::TravelerData& row);
    void OnClickFavoriteCheck();
    void OnClickGet();

private:
    void _Visit();

    float notInvitedAlpha = 0.5f;
    Ref<Object> alarm, favoriteBtn, favoriteCheckMarkObj, buyCharacterBtn;
    Ref<LocalFont> buyCharacterBtnTxt;
    Ref<Image> buyCharacterIconImg;
    int _travelerId = 0;
};
