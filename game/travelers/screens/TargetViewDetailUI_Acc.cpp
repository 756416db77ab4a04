/*
 * Builds the row of accessory tabs for a traveler and reports which one was chosen. _Slots works
 * out afresh which places get a tab, InfoUpdate draws them, and Select marks one and calls
 * onOpened or onLocked. Init must come first, as it sets the traveler that the rest reads.
 */
#include "game/travelers/screens/TargetViewDetailUI_Acc.h"

#include "game/actors/BaseActor.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/records/TravelerRecords.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TargetViewDetailUI_Acc)

void TargetViewDetailUI_Acc::Init(Pebblestone::Actor::BaseActor& traveler) {
    _baseActor = &traveler;
    // A choice made for the traveler before must not mark a tab of this one.
    _selected.reset();
    InfoUpdate();
}

std::vector<AttachPivotType> TargetViewDetailUI_Acc::_Slots() const {
    const UIManager& screens = UIManager::Instance();
    if (!_baseActor || (screens.IsTutorialOn && !screens.tutorialUI->CanTouchTargetInTutorial(_baseActor->actorId)))
        return {};
    const CSVData::TravelerData& row = _baseActor->TableData();
    if (!_baseActor->HappinessLevel().HasLevels() || row.wanted_material_id.size() < 2) return {};
    std::vector<AttachPivotType> slots;
    // A place that unlocks beyond the traveler's highest level gets no tab: with a maximum of 10,
    // one that needs 12 is left out.
    for (const auto& slot : _baseActor->LocalData->accParts)
        if (row.GetUnlockLevel(slot.type) <= row.Happy_Level_Max()) slots.push_back(slot.type);
    std::ranges::sort(slots);
    return slots;
}

void TargetViewDetailUI_Acc::InfoUpdate() {
    const std::vector<AttachPivotType> slots = _Slots();
    object().setShown(!slots.empty());
    showSlots(*accButton, int(slots.size()), [&](Object& button, int index) {
        const AttachPivotType slot = slots[size_t(index)];
        // While _selected is empty it equals no slot, so no tab is marked. The callback copies
        // `slot`, because it runs long after this loop has ended.
        button.get<AccButton>()->Init(*_baseActor, slot, slot == _selected, {this, [this, slot] { Select(slot); }});
    });
}

void TargetViewDetailUI_Acc::Select(AttachPivotType slot) {
    _selected = slot;
    // The tabs are redrawn before the callback runs, so its receiver already finds the new choice
    // marked.
    InfoUpdate();
    _baseActor->LocalData->IsOpenAcc(slot) ? onOpened(slot)
                                           : onLocked(slot, _baseActor->TableData().GetUnlockLevel(slot));
}

void TargetViewDetailUI_Acc::SelectFirst() {
    const std::vector<AttachPivotType> slots = _Slots();
    // Without a traveler the list is empty, so the lambda that uses _baseActor is never run.
    auto open = std::ranges::find_if(slots, [this](auto slot) { return _baseActor->LocalData->IsOpenAcc(slot); });
    if (!slots.empty()) Select(open == slots.end() ? slots.front() : *open);
}
