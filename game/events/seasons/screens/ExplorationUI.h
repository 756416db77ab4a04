/*
 * Extends the tabs of TokenUI with places and a ranking by overriding its hooks.
 */
#pragma once

#include "game/events/seasons/screens/TokenUI.h"

class ExploringPanel;

/// The places of the exploration season, its shop and its ranking.
class ExplorationUI : public TokenUI {
public:
    FIELDS(ExplorationUI, rankScroll, exploringPanel)

    void OnOpenStart(const UI::UIParam& param) override;
    void SetTapItem() override;

private:
    using Place = CSVData::EventExplorationPlaceData;

    Found<CSVData::EventData> _Event() const override;
    void InitMissionSlot() override;
    // After the season the screen isn't over while a party is still to be fetched; InitMissionSlot
    // then keeps just those places in the list.
    bool _IsOver() const override { return TokenUI::_IsOver() && _places.empty(); }
    void InitRankSlot();
    void OnClickGuide() override;
    void fillPlace(Object& row, int index);
    void fillRank(Object& row, int index);
    void OnClickPlace(Place& place);
    void ShowExploringPanel(const Place& place);

    CSVData::Rows<Place> _places; ///< that are shown
    Ref<ListView> rankScroll;
    Ref<ExploringPanel> exploringPanel;
};
