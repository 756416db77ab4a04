#pragma once

#include "game/framework/localization/LocalFont.h"

/// The page of the book on which a tap sends a traveler to rest, or brings it back.
class TravelerBookUI_HideTravelerPanel : public Component {
public:
    FIELDS(TravelerBookUI_HideTravelerPanel, travelerSlot, hiddenSlot, txt_hideActorCnt)

    void Show();

private:
    void _Fill();
    void _Toggle(int travelerId);

    Ref<Object> travelerSlot, hiddenSlot; ///< the first of each list
    Ref<LocalFont> txt_hideActorCnt;
    std::vector<int> _hiddenIds; ///< who was sent last comes first
};
