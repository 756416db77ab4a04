#pragma once

#include "engine/ui/ScrollView.h"
#include "game/ui/UIBase.h"

/// Seats for the guests of the player's island, and below them all who could sit there. Nothing changes until the
/// choice is confirmed.
class TravelerInviteUI : public UIBase {
public:
    FIELDS(TravelerInviteUI, scrollRect, seat, travelerSlot, selectButtonObj)
    OPERATIONS(TravelerInviteUI, OnClickBtnInvited, OnClickBtnTooltip)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnClickBtnInvited();
    void OnClickBtnTooltip();

private:
    void _SetSlots();
    void _Select(int travelerId);
    void _Release(int travelerId);
    Routine _BuySeat(int seatId);

    Ref<ScrollView> scrollRect;
    Ref<Object> seat, travelerSlot; ///< the first of each
    Ref<Object> selectButtonObj;
    std::vector<int> _selectedIds;
};
