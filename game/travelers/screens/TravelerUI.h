#pragma once

#include "engine/object/Hold.h"
#include "engine/ui/ScrollView.h"
#include "game/ui/UIBase.h"

class TravelerUI_Ticket;
class TravelerUI_TravelerCountInfo;

/// A ticket for each traveler who may be invited; opened with an id, it begins with that one. The one that is torn
/// comes once the window has gone.
class TravelerUI : public UIBase {
public:
    FIELDS(TravelerUI, tickets, ticket, travelerCntInfo, basicTrainBtnObj, specialTrainBtnObj, fullTxt, atOnceTxt,
           allHere)
    OPERATIONS(TravelerUI, OnClickSelectTrainType)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnUpdateUI(const UI::UIData&) override;
    void OnCloseStart(bool bForceHide) override;
    void OnCloseEnd() override;

    Routine DoTearTicketAni(Ref<TravelerUI_Ticket> torn);
    void ResetTicketListContentPositon();
    /// How the next one arrives.
    void OnClickSelectTrainType(int type);

private:
    void _SetData();
    void _UpdateTickets();
    void _ScrollTo(int travelerId);
    void _SetTrainBtnActive();

    Ref<ScrollView> tickets;
    Ref<Object> ticket; ///< the first, of which the others are copies
    Ref<TravelerUI_TravelerCountInfo> travelerCntInfo;
    Ref<Object> basicTrainBtnObj, specialTrainBtnObj, fullTxt, atOnceTxt, allHere;

    std::optional<int> _invitedId;
    Hold _lobbyStaysAway; ///< until the arrival takes over
};
