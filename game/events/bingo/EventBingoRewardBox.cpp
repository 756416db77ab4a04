#include "game/events/bingo/EventBingoRewardBox.h"

#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/bingo/EventBaseBingoUI.h"
#include "game/rewards/Rewards.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(EventBingoRewardBox)

void EventBingoRewardBox::Init(const CSVData::EventBingoProgressRewardData& row) {
    _rewardData = &row;
    auto item = Events::tables().GetEtcData(row.reward_id);
    _randomBox =
        row.reward_type == Event_Reward_Type::Item && item && item->item_type == ItemType::RandomBox ? item : nullptr;
    _travelerData = Events::tables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, row.reward_id);
    rewardImg->setSprite(_travelerData ? _travelerData->UiIcon()
                                       : EventController::GetEventRewardItemIcon(row.reward_type, row.reward_id));
    rewardCountTxt->showPlain("{0}", row.need_point);
    UpdateBingoPointInfo();
}

void EventBingoRewardBox::UpdateBingoPointInfo() {
    if (!_rewardData) return;
    bool isTicketWaiting = _travelerData && Events::hasLetterTo(_travelerData->id);
    bool isTaken = BingoRules::IsEventBingoRewardGet(_rewardData->event_id, _rewardData->slot_Idx);
    alarmMark->setShown(isTicketWaiting || BingoRules::CanGetBox(*_rewardData));
    gotRewardObj->setShown(isTaken);
    rewardImg->setAlpha(isTaken ? 0.55f : 1);
}

void EventBingoRewardBox::OnClickGetBingoReward() {
    auto screen = object().findAbove<EventBaseBingoUI>();
    if (!_rewardData || !screen->_CheckCanButtonAction()) return;
    BingoRules::CanGetBox(*_rewardData) ? _GetBingoPointReward(*screen) : _ShowContents(*screen);
    screen->UpdateBingoRewardBoxInfo();
}

void EventBingoRewardBox::_ShowContents(EventBaseBingoUI& screen) const {
    if (_travelerData) return screen.OnClickPreview(_travelerData->id, CraftType::Type_Traveler);
    if (BingoRules::IsEventBingoRewardGet(_rewardData->event_id, _rewardData->slot_Idx)) return;
    if (!_randomBox) return toast("local_bingo_box_desc", _rewardData->need_point);
    UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI,
                               UI::UIParamGachaDropProbabilityData{
                                   .dataType = GachaDropProbabilityDataType::CostumeRandomBox,
                                   .title = Phrase("local_event_box_rate_title", Phrase(_randomBox->local_name)),
                                   .desc = "local_event_box_rate_desc",
                                   .itemIcon = Asset<Sprite>::find("lobby/icn_special_thread"),
                                   .itemGroupId = _randomBox->value_scale});
}

/// The box counts as taken before anything is given, and nothing is drawn for a box that may not be opened.
void EventBingoRewardBox::_GetBingoPointReward(EventBaseBingoUI& screen) {
    const auto& box = *_rewardData;
    auto reward = Events::worthOf(Events::reward(box.reward_type, box.reward_id, box.reward_amount));
    CSVData::Rows<CSVData::RandomBoxPoolData> drawn;
    if (_randomBox) {
        drawn = Events::tables().GetRandomBoxPoolRewards(_randomBox->value_scale, box.reward_amount);
        if (drawn.empty()) return;
    }
    EventController& events = Events::controller();
    events.GetEventEndReward(box.event_id, box.reward_id);
    events.UpdateEventBingoRewardInfo(box.event_id, box.slot_Idx, reward, !_randomBox);
    _randomBox ? DefsFunc::GetRandomBoxReward(drawn) : screen.ShowRewards({reward});
}
