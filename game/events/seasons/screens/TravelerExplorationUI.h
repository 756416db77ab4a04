/*
 * Declares the screen on which a party is chosen for an exploration. Its state is the place and
 * the party, and refresh draws both the roster and the party from them.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class EventStage;
class ExploringPanel;
namespace DataObject {
struct LocalTravelerData;
}

/// Who goes to a place. The party is as large as the template has room for.
class TravelerExplorationUI : public UIBase {
public:
    FIELDS(TravelerExplorationUI, titleTxt, fatigueText, timeText, explorationSlots, originSlot, startBtn,
           charSlotPanel, explorationEffect, backdrop, road, goalImg, goalTxt)
    OPERATIONS(TravelerExplorationUI, OnClickStartExploration)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnUpdateUI(const UI::UIData&) override;

private:
    using Traveler = Found<DataObject::LocalTravelerData>;

    void refresh();
    // An empty `traveler` draws a vacant slot. `isInRoster` tells the list of all travelers from
    // the slots of the party, which have other marks and another answer to a click.
    void fillSlot(Object& slot, Traveler traveler, bool isInRoster);
    bool isTired(Traveler traveler) const;
    void OnClickSlot(Traveler traveler, bool isInRoster);
    void ShowFatiguePanel(Traveler traveler);
    void _SetOut(const DataObject::LocalTravelerData& traveler, size_t index);
    Routine OnClickStartExploration();

    Ref<LocalFont> titleTxt, fatigueText, timeText, goalTxt;
    // Their number sets the size of the party, and each index matches one in `_party`.
    std::vector<Ref<Object>> explorationSlots;
    Ref<Object> originSlot, explorationEffect, backdrop;
    Ref<EventStage> road;
    Ref<Image> goalImg;
    Ref<Button> startBtn;
    Ref<ExploringPanel> charSlotPanel;
    // Taken from the parameter on opening; the fatigue test and the start both rely on it.
    Found<CSVData::EventExplorationPlaceData> _place;
    std::vector<Traveler> _party; ///< by slot; none for an empty one
};
