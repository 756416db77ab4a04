/*
 * Shows one reward on the bar of points, and gives it out or explains it when clicked. Init ties
 * the box to a table row, and later updates read from the rules whether it can be opened or has
 * been. A click takes the reward if it can be had and otherwise shows what is inside; afterwards
 * the screen refreshes all its boxes.
 */
#include "game/events/bingo/EventBingoRewardBox.h"

#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/bingo/EventBaseBingoUI.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(EventBingoRewardBox)

void EventBingoRewardBox::Init(const CSVData::EventBingoProgressRewardData& row) {
    // Only the address is kept, so the row must outlive the box.
    _rewardData = &row;
    // Whether a traveler is found here decides from now on if the box counts as one with a ticket.
    _travelerData = Events::tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, row.reward_id);
    rewardImg->setSprite(_travelerData ? _travelerData->UiIcon()
                                       : EventController::GetEventRewardItemIcon(row.reward_type, row.reward_id));
    rewardCountTxt->showPlain("{0}", row.need_point);
    UpdateBingoPointInfo();
}

void EventBingoRewardBox::UpdateBingoPointInfo() {
    if (!_rewardData) return;
    // A letter that still waits keeps the mark lit after the box is taken, so a box can be dimmed
    // and marked at once.
    bool isTicketWaiting = _travelerData && GuestLetters::hasLetterTo(_travelerData->id);
    bool isTaken = BingoRules::IsEventBingoRewardGet(_rewardData->event_id, _rewardData->slot_Idx);
    alarmMark->setShown(isTicketWaiting || BingoRules::CanGetBox(*_rewardData));
    gotRewardObj->setShown(isTaken);
    rewardImg->setAlpha(isTaken ? 0.55f : 1);
}

void EventBingoRewardBox::OnClickGetBingoReward() {
    auto screen = object().findAbove<EventBaseBingoUI>();
    if (!_rewardData || !screen->_CheckCanButtonAction()) return;
    if (BingoRules::CanGetBox(*_rewardData)) {
        auto rewards = BingoRules::TakeBox(*_rewardData);
        // A ticket box may pay out something of another type than its row names. Then the rewards
        // are shown like those of a plain box.
        bool isLetter = _travelerData && rewards.front().rewardType == _rewardData->reward_type;
        isLetter ? _ShowContents(*screen) : screen->ShowRewards(rewards); // its guest can be invited from there
    } else {
        _ShowContents(*screen);
    }
    screen->UpdateBingoRewardBoxInfo();
}

void EventBingoRewardBox::_ShowContents(EventBaseBingoUI& screen) const {
    // A guest can be looked at before and after the box is taken. A plain box shows nothing once
    // taken; before that it shows its chances, or just the points it needs if it has none.
    if (_travelerData) return screen.OnClickPreview(_travelerData->id, CraftType::Type_Traveler);
    if (BingoRules::IsEventBingoRewardGet(_rewardData->event_id, _rewardData->slot_Idx)) return;
    auto chance = BingoRules::ChanceIn(*_rewardData);
    if (!chance) return toast("local_bingo_box_desc", _rewardData->need_point);
    UIManager::Instance().Show(
        E_UIType::GachaDropProbabilityUI,
        UI::UIParamGachaDropProbabilityData{.dataType = GachaDropProbabilityDataType::CostumeRandomBox,
                                            .title = Phrase("local_event_box_rate_title", Phrase(chance->local_name)),
                                            .desc = "local_event_box_rate_desc",
                                            .itemIcon = Asset<Sprite>::find("lobby/icn_special_thread"),
                                            .itemGroupId = chance->value_scale});
}
