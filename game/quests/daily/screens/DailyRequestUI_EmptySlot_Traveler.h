#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/Engine.h"

/// A traveler of a slot on its colour: `request-traveler`.
class DailyRequestUI_EmptySlot_Traveler : public Component {
public:
    FIELDS(DailyRequestUI_EmptySlot_Traveler, travelerIcon, bg, completeMark, normalEmptySprite)
    OPERATIONS(DailyRequestUI_EmptySlot_Traveler, OnClickLinkUI)

    /// An id below 0 is somebody who has yet to be invited.
    void SetInfo(int traveler_id, bool isComplete);
    /// Leads to where that traveler is to be had.
    void OnClickLinkUI();

private:
    Ref<Image> travelerIcon;
    Ref<Panel> bg;
    Ref<Object> completeMark;
    Asset<Sprite> normalEmptySprite;
    int _traveler_id = 0;
};
