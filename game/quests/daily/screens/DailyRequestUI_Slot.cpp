/*
 * Draws one request slot by its state: locked, waiting for travelers or done, waiting for a
 * confirm, or in progress. SetInfo stores the slot and leads to _Show, at once or by way of the
 * ResetTweenBox; _Show then turns the parts on and off and lets the matching helpers fill them.
 * _seen keeps the traveler and condition last drawn, which is how SetInfo tells a new request from
 * a new state of the same one.
 */
#include "game/quests/daily/screens/DailyRequestUI_Slot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestSlotData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/quests/daily/DailyRequestQuestSlot.h"
#include "game/quests/daily/screens/DailyRequestUI_EmptySlot_Traveler.h"
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot.h"
#include "game/ui/widgets/ResetTweenBox.h"

COMPONENT(DailyRequestUI_Slot)

DailyRequestUI_Slot::Request DailyRequestUI_Slot::_Current() const {
    return {_dailyRequestData->TravelerId(), _dailyRequestData->ConditionTableData().get()};
}

// The slot is stored first, since _Show reads it from the member, even when the tween calls it
// later. The tween runs only if the object is active, a condition was drawn before and the pair
// differs: from {3, A} to {5, B} it plays, while {3, A} going from WaitConfirm to QuestProgress is
// drawn at once.
void DailyRequestUI_Slot::SetInfo(DailyRequestQuestSlot& slot) {
    _dailyRequestData = &slot;
    if (object().active() && _seen.second && _seen != _Current())
        get<ResetTweenBox>()->ResetTweenStart({}, {this, &DailyRequestUI_Slot::_Show});
    else
        _Show();
}

void DailyRequestUI_Slot::_Show() {
    using enum E_DailyRequestQuestSlotState;
    DailyRequestQuestSlot& slot = *_dailyRequestData;
    _seen = _Current();
    E_DailyRequestQuestSlotState state = slot.QuestSlotState();
    notOpen->setShown(state == NotOpen);
    // Both states share this object; _ShowEmpty tells them apart by text and marks.
    emptySlot->setShown(state == Empty || state == QuestComplete);
    waitConfirm->setShown(state == WaitConfirm);
    progressSlot->object().setShown(state == QuestProgress);
    asker->object().setShown(state == WaitConfirm || state == QuestProgress);

    if (asker->object().shown()) _ShowAsker();
    if (notOpen->shown()) _ShowNotOpen();
    if (emptySlot->shown()) _ShowEmpty();
    if (state == QuestProgress) progressSlot->SetInfo(slot);
}

void DailyRequestUI_Slot::_ShowNotOpen() {
    auto area = CSVDataManager::Instance().GetTravelAreaData(_dailyRequestData->TableData().unlock_condition_value);
    areaIcon->setSprite(area->GetIcon());
    requireTxt->show("local_dailyrequest_notopen", Phrase(area->local_name));
}

void DailyRequestUI_Slot::_ShowEmpty() {
    const DailyRequestQuestSlot& slot = *_dailyRequestData;
    bool isComplete = slot.QuestSlotState() == E_DailyRequestQuestSlotState::QuestComplete;
    // A finished request marks both travelers; before that, a traveler is marked once its id is in
    // the list of proceeding ones.
    auto isDone = [&](int id) { return isComplete || std::ranges::count(slot.ListProceedingQuestTraveler(), id) > 0; };
    emptyTxt->show(isComplete ? "local_dailyrequest_completequest" : "local_dailyrequest_nottraveler");
    normalTraveler->SetInfo(slot.SelectedNormalId(), isDone(slot.SelectedNormalId()));
    specialTraveler->SetInfo(slot.SelectedSpecialId(), isDone(slot.SelectedSpecialId()));
    specialTraveler->object().setShown(slot.SelectedSpecialId() > 0);
}

void DailyRequestUI_Slot::_ShowAsker() {
    asker->SetInfo(_dailyRequestData->TravelerId(), false);
    auto traveler = CSVDataManager::Instance().GetTravelerData(_dailyRequestData->TravelerId());
    Phrase name = traveler ? Phrase(traveler->local_name) : Phrase::plain("???");
    nameTxt->showPhrase(name);
    wishTxt->show("local_dailyrequest_wish", name);
    questDesc->show(_dailyRequestData->ConditionTableData()->local_condition);
}

void DailyRequestUI_Slot::OnClickConfirm() {
    if (_dailyRequestData) _dailyRequestData->ConfirmQuest();
}
