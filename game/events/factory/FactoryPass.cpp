/*
 * Shows the steps of the factory's pass and lets the player take what a reached step brings.
 * FactoryPass reads the event from the screen above it, hands one table row to each list entry and
 * draws the bar and the total sales. A slot keeps its row, asks FactoryRules whether it can be
 * taken, and draws itself again after a claim.
 */
#include "game/events/factory/FactoryPass.h"

#include "game/data/tables/EventConstantData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/quests/screens/ClaimButton.h"

COMPONENT(EventPassRewardSlot)
COMPONENT(FactoryPass)

using CSVData::EventPassRewardData;

static bool isClaimed(const EventPassRewardData& step) {
    return FactoryRules::IsGetFactoryPassReward(step.event_id, step.slot_idx);
}

void EventPassRewardSlot::Init(const EventPassRewardData& step) {
    // Only the address is kept for the click handlers, so the row has to outlive the slot.
    _step = &step;
    const bool isDone = isClaimed(step);
    stepTxt->showPlain("{0}", step.slot_idx + 1);
    needPointTxt->showPlain("{0}", BigInteger(step.need_point));
    rewardItemNameTxt->showPlain("{0}", EventController::GetEventRewardItemName(step.reward_type, step.reward_id));
    getRewardBtn->show(EventController::GetEventRewardItemIcon(step.reward_type, step.reward_id), step.reward_amount);
    getRewardBtn->setReady(FactoryRules::CanTakeStep(step));
    getRewardBtn->object().setShown(!isDone);
    rewardEndGetMarkObj->setShown(isDone);
    auto constants = Events::tables().GetEventConstantData(step.event_id);
    // The preview is offered only for the event's own decoration; the type is compared first
    // because ids of other types could be equal.
    endRewardPreviewBtn->setShown(step.reward_type == Event_Reward_Type::Deco &&
                                  step.reward_id == constants->event_deco_id);
}

void EventPassRewardSlot::OnClickGetPassReward() {
    auto ui = object().findAbove<EventBaseFactoryUI>();
    // Asked again at the click, since the button shows the state of the last drawing.
    if (!ui->_CheckCanButtonAction() || !FactoryRules::CanTakeStep(*_step)) return;
    ui->ShowRewards({FactoryRules::TakeStep(*_step)});
    ui->ShowDots();
    // Drawn anew from the same row, which now swaps the button for the mark.
    Init(*_step);
}

void EventPassRewardSlot::OnClickPreview() {
    object().findAbove<EventBaseFactoryUI>()->OnClickPreview(_step->reward_id, CraftType::Type_Deco);
}

void FactoryPass::onEnable() {
    // Comes first, because _ShowSales reads it.
    _eventId = object().findAbove<EventBaseFactoryUI>()->uiEventId;
    auto rows = Events::tables().GetEventPassRewardDatas(_eventId);
    // The callback holds its own copy of the rows, as the list may call it after this method has
    // returned.
    steps->show(int(rows.size()),
                {this, [rows](Object& row, int index) { row.get<EventPassRewardSlot>()->Init(*rows[size_t(index)]); }});
    auto next = std::ranges::find_if_not(rows, [](auto* step) { return isClaimed(*step); });
    // Starts one step before the first unclaimed one. With steps 0 to 2 claimed it goes to 2; with
    // none claimed it stays at 0; with all ten claimed it goes to 9.
    steps->goTo(std::max(int(next - rows.begin()) - 1, 0), true);
    _ShowSales();
}

void FactoryPass::Refresh() {
    steps->refresh();
    _ShowSales();
}

void FactoryPass::_ShowSales() {
    auto rows = Events::tables().GetEventPassRewardDatas(_eventId);
    // Counts steps reached, claimed or not: 6 of 24 give 0.25. The lower bound of 1 avoids
    // dividing by zero when the event has no steps.
    passBar->setValue(
        float(std::ranges::count_if(rows, [](auto* step) { return FactoryRules::IsStepReached(*step); })) /
        float(std::max<size_t>(rows.size(), 1)));
    totalSaleInfoTxt->show("local_event_28_event_pass_achieve",
                           FactoryRules::GetFactoryTotalProductSellPrice(_eventId));
}
