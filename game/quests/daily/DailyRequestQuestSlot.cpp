/*
 * Runs one slot's day: it picks the travelers, draws a request for each in turn, and trades the
 * needed things for a reward. SetNewDailyData starts a request in WaitConfirm, ConfirmQuest moves
 * it to QuestProgress, and GetReward either starts the next one or ends the day in QuestComplete.
 * When no request can be made, the slot falls to Empty or NotOpen. Needs report changes to
 * _OnCheckClearQuest, which tells when the request becomes payable or stops being so. Changes are
 * written to LocalUserInfo, from whose record SetLocalDailyData rebuilds the slot.
 */
#include "game/quests/daily/DailyRequestQuestSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/Draw.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestNPCPoolData.h"
#include "game/data/tables/TravelerQuestSlotData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/words/Server.h"

using CSVData::TravelerQuestConditionData;

// Compared with the number of travelers who have already asked, the present one included.
static constexpr size_t travelersPerDay = 2;

DailyRequestQuestSlot::DailyRequestQuestSlot(const CSVData::TravelerQuestSlotData& tableData)
    : _tableData(tableData) {
    Init();
    ResetTravelerList();
}

int DailyRequestQuestSlot::SlotId() const { return _tableData.id; }

// Sets the state directly, so unlike SetQuestSlotState it neither writes to the save nor sends a
// message.
void DailyRequestQuestSlot::Init() { _questSlotState = _OnceOpen(State::Empty); }

E_DailyRequestQuestSlotState DailyRequestQuestSlot::_OnceOpen(State state) const {
    // With an unlock value of 5, a last open area of 4 gives NotOpen, and 5 lets the given state
    // through.
    return TravelAreaController::Instance()->LastOpenId() < _tableData.unlock_condition_value ? State::NotOpen : state;
}

void DailyRequestQuestSlot::SetQuestSlotState(State state) {
    // An unchanged state is neither saved nor told. The new one is in place before the message
    // goes out, so listeners that ask the slot see it.
    if (std::exchange(_questSlotState, state) == state) return;
    LocalUserInfo::Instance()->UpdateDailyRequestQuestSlotState(SlotId(), int(state));
    MessageSender::Instance().UpdateDailyReuestQuestSlotState(SlotId());
}

// Travelers. Whom the player has is asked of the save, as the day may change during the visit to a friend.

void DailyRequestQuestSlot::ResetTravelerList() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    _listProceedingQuestTraveler.clear();
    _selectedNormalId = -1;
    CSVData::Rows<CSVData::TravelerQuestNPCPoolData> here, notYetHere;
    for (auto* row : CSVDataManager::Instance().GetTravelerQuestNPCPoolDataListBySlotIdx(SlotId())) {
        // A row with a target of 0 or more offers a special traveler. A negative target stands for
        // the normal one, whose id comes from the save, at an index one below the slot id.
        if (row->target_traveler_id >= 0)
            (player.IsHaveTraveler(row->target_traveler_id) ? here : notYetHere).push_back(row);
        else if (int normal = player.GetDailyRequestNormalTravelerId(SlotId() - 1); normal > 0)
            _selectedNormalId = normal;
    }
    // Travelers the player has go first. If there are none, one not yet owned is drawn, so
    // _selectedSpecialId may name somebody who can't ask for anything until invited.
    auto special = drawEvenly(here.empty() ? notYetHere : here);
    _selectedSpecialId = special ? special->target_traveler_id : -1;
}

// Also marks the returned traveler as served, so a call uses up one of the day's turns. With
// normal 12 and an owned special 40, calls give 12, then 40, then 0.
int DailyRequestQuestSlot::GetNextTravelerId() {
    std::vector<int>& served = _listProceedingQuestTraveler;
    if (served.size() >= travelersPerDay) return 0;
    bool hasSpecial = LocalUserInfo::Instance()->IsHaveTraveler(_selectedSpecialId);
    for (int id : {_selectedNormalId, hasSpecial ? _selectedSpecialId : 0})
        if (id > 0 && !std::ranges::count(served, id)) return served.emplace_back(id);
    return 0;
}

void DailyRequestQuestSlot::AddInviteSpecialTravelerId(int id) {
    // While a request is running nothing needs doing: GetNextTravelerId asks again who is owned
    // when the next turn comes.
    if (id == _selectedSpecialId && _questSlotState == State::Empty) SetNewDailyData();
}

void DailyRequestQuestSlot::AddInviteNoramlTravelerId(int id) {
    if (_selectedNormalId > 0) return;
    _selectedNormalId = id;
    // The record is changed in place, because SetNewDailyData, which would save the id, may not
    // run below.
    if (auto record = LocalUserInfo::Instance()->GetDailyRequestQuestData(SlotId())) record->normal_id = id;
    if (_questSlotState == State::Empty && DailyRequestQuestController::Instance()->IsDayUnderWay()) SetNewDailyData();
}

// Requests

/// By weight, among all but `other`; 0 when there is none.
int DailyRequestQuestSlot::_DrawCondition(int other) const {
    auto pool = DailyRequestQuestController::GetConditionPoolList(SlotId());
    // The pool is a copy, so erasing from it leaves the controller's list as it is.
    std::erase_if(pool, [other](auto* row) { return row->id == other; });
    auto drawn = drawByWeight(pool, &TravelerQuestConditionData::select_rate);
    return drawn ? drawn->id : 0;
}

bool DailyRequestQuestSlot::IsResetButton() const {
    // A new draw leaves out the current request, so a pool of one has nothing to change to.
    return DailyRequestQuestController::GetConditionPoolList(SlotId()).size() > 1;
}

void DailyRequestQuestSlot::SetNewDailyData() {
    bool isOpen = _OnceOpen(State::Empty) == State::Empty; // else its traveler would be used up unseen
    int condition = _DrawCondition(0);
    // The condition is drawn first because GetNextTravelerId uses up a turn, which would be lost
    // if there were nothing to ask for.
    _travelerId = isOpen && condition ? GetNextTravelerId() : 0;
    if (_travelerId == 0) return SetEmpty();
    _SetConditionList(condition);
    _bGetReward = _bClearQuest = false;
    SetQuestSlotState(State::WaitConfirm);
    _Save();
    // Sent besides the state message, which stays out when the slot was already in WaitConfirm.
    MessageSender::Instance().UpdateDailyReuestQuestSlot(SlotId());
    DailyRequestQuestController::Instance()->UpdateDailyRequestAlarm();
}

void DailyRequestQuestSlot::SetEmpty() {
    _bGetReward = _bClearQuest = false;
    _travelerId = _conditionId = 0;
    // The needs are blanked but stay in the list, so they are saved as entries of type None.
    for (DailyRequestQuestElement& need : _listQuestElement) need.Remove();
    SetQuestSlotState(_OnceOpen(State::Empty));
    _Save();
}

/// One that is drawn again keeps its needs as they are.
void DailyRequestQuestSlot::_SetConditionList(int conditionId) {
    // The early return depends on _listQuestElement still belonging to _conditionId. Whoever
    // clears the list or pays the needs must set the id to 0 first, or the old needs would stay.
    if (std::exchange(_conditionId, conditionId) == conditionId) return;
    _conditionTableData = CSVDataManager::Instance().GetTravelerQuestConditionData(conditionId);
    const TravelerQuestConditionData& row = *_conditionTableData;
    _listQuestElement.clear();
    // Needs start listening with their own address as they are built. A deque doesn't move its
    // elements when one is added at the end, so those addresses hold.
    _listQuestElement.emplace_back(SlotId(), row.need_item_type_1, row.need_item_id_1, row.need_item_amount_1);
    _listQuestElement.emplace_back(SlotId(), row.need_item_type_2, row.need_item_id_2, row.need_item_amount_2);
    _listQuestElement.emplace_back(SlotId(), row.need_item_type_3, row.need_item_id_3, row.need_item_amount_3);
    _ListenToNeeds();
}

void DailyRequestQuestSlot::_ListenToNeeds() {
    for (DailyRequestQuestElement& need : _listQuestElement)
        need.onUpdate.add(this, &DailyRequestQuestSlot::_OnCheckClearQuest);
}

bool DailyRequestQuestSlot::ResetCondition() {
    // A request that still waits to be confirmed can't be exchanged. The served list isn't
    // touched, so the exchange costs no turn.
    int other = _questSlotState == State::QuestProgress ? _DrawCondition(_conditionId) : 0;
    if (other == 0) return false;
    _SetConditionList(other);
    SetQuestSlotState(State::WaitConfirm);
    // The state is WaitConfirm by now, so IsClearQuest is false and a completion told earlier is
    // taken back.
    _OnCheckClearQuest();
    _Save();
    MessageSender::Instance().ChangeDailyRequestCondtion(SlotId());
    return true;
}

void DailyRequestQuestSlot::ConfirmQuest() {
    if (_questSlotState != State::WaitConfirm) return;
    SetQuestSlotState(State::QuestProgress);
    DailyRequestQuestController::Instance()->SaveDailyRequestServerData();
    // The player may own everything already, in which case no need would report a change to set
    // this off.
    _OnCheckClearQuest();
}

bool DailyRequestQuestSlot::IsClearQuest() const {
    return _questSlotState == State::QuestProgress &&
           std::ranges::all_of(_listQuestElement, &DailyRequestQuestElement::IsFillQuestCount);
}

void DailyRequestQuestSlot::_OnCheckClearQuest() {
    bool isClear = IsClearQuest();
    // Notices go out when the answer changes, not on each update: with 5 needed, going from 4 to 5
    // tells of completion, 5 to 6 tells nothing, and 6 to 3 tells of its cancelling.
    if (std::exchange(_bClearQuest, isClear) != isClear) {
        if (isClear)
            MessageSender::Instance().NoticeDailyRequestQuestClear(SlotId());
        else
            MessageSender::Instance().NoticeDailyRequestQuestClearCancel(SlotId());
    }
    DailyRequestQuestController::Instance()->UpdateDailyRequestAlarm();
}

static DefsValue::RewardInfo drawReward(const TravelerQuestConditionData& row) {
    using DefsFunc::CreateRewardInfo;
    using DefsValue::E_RewardType;
    CSVDataManager& tables = CSVDataManager::Instance();
    switch (row.reward_item_type) {
        using enum E_TravelerQuestRewardType;
    case Dia: return CreateRewardInfo(E_RewardType::Dia, 0, row.reward_item_amount);
    case Item: return CreateRewardInfo(E_RewardType::Item, row.reward_item_id, row.reward_item_amount);
    case Deco: return CreateRewardInfo(E_RewardType::Deco, row.reward_item_id, row.reward_item_amount);
    // Random rewards are drawn at the moment of claiming, and one piece is given whatever amount
    // the row names.
    case RandomRecipe: return CreateRewardInfo(E_RewardType::Item, tables.GetRandomDecoRecipeData(), 1);
    case RandomAccessory: return CreateRewardInfo(E_RewardType::Item, tables.GetRandomAccessoryId(), 1);
    }
    return {};
}

/// The player sees it come, also what was drawn: things lie in the bag without a mark.
static void give(const DefsValue::RewardInfo& reward, const RewardOrigin& origin) {
    if (reward.RewardType != DefsValue::E_RewardType::Item) return void(grant(reward, origin));
    InventoryController& inventory = *InventoryController::Instance();
    // Items don't go through grant, so their log, with the route and what was paid, is sent here.
    inventory.AddItem(reward.RewardId, reward.RewardCount, false);
    inventory.SendGetItemLog(origin.route, reward, origin.paid, origin.seqKey);
}

DefsValue::RewardInfo DailyRequestQuestSlot::GetReward(Ref<Object> from) {
    if (!isOnlineOrTell()) return {};
    if (!IsClearQuest() || _bGetReward) return {};

    RewardOrigin origin{.route = E_GetItemRoute::NormalQuest, .from = from};
    for (DailyRequestQuestElement& need : _listQuestElement) {
        // The log entry must be made before the removal, which blanks the need.
        origin.paid.push_back(need.GetQuestConditionItemInfo());
        need.RemoveQuestConditionItem();
    }
    // Has to come before SetNewDailyData, which may replace _conditionTableData with the next
    // request's row.
    DefsValue::RewardInfo reward = drawReward(*_conditionTableData);
    give(reward, origin);

    _conditionId = 0; // the next request has needs of its own, even if it is the same
    // After the first traveler the list holds 1, so another request is tried, and the slot turns
    // Empty if nobody is left. After the second it holds 2 and the day is done.
    if (_listProceedingQuestTraveler.size() >= travelersPerDay) {
        _bGetReward = true;
        _bClearQuest = false;
        SetQuestSlotState(State::QuestComplete);
        _Save();
    } else {
        SetNewDailyData();
    }
    DailyRequestQuestController& requests = *DailyRequestQuestController::Instance();
    requests.UpdateDailyRequestAlarm();
    MessageSender::Instance().GetRewardDailyRequestQuest(SlotId(), reward);
    // Comes last, when the local record already holds the outcome of the claim.
    requests.SaveDailyRequestServerData();
    return reward;
}

// The save

void DailyRequestQuestSlot::_Save() const {
    DataObject::LocalDailyRequestQuestData record{.slot_id = SlotId(),
                                                  .traveler_id = _travelerId,
                                                  .special_id = _selectedSpecialId,
                                                  .normal_id = _selectedNormalId,
                                                  .condition_id = _conditionId,
                                                  .slot_state = int(_questSlotState),
                                                  .get_reward = _bGetReward,
                                                  .travelerProceedingList = _listProceedingQuestTraveler};
    for (const DailyRequestQuestElement& need : _listQuestElement) record.condition_list.push_back(need.Saved());
    LocalUserInfo::Instance()->SetDailyRequestQuestData(record);
}

void DailyRequestQuestSlot::SetLocalDailyData(Found<DataObject::LocalDailyRequestQuestData> record) {
    if (!record) return SetNewDailyData();
    _travelerId = record->traveler_id;
    _selectedNormalId = record->normal_id;
    _selectedSpecialId = record->special_id;
    _listProceedingQuestTraveler = record->travelerProceedingList;
    _conditionTableData = CSVDataManager::Instance().GetTravelerQuestConditionData(record->condition_id);
    // With the list cleared, the id must be 0 too. Otherwise SetNewDailyData could draw the same
    // condition, and _SetConditionList would return early without any needs.
    _conditionId = 0;
    _listQuestElement.clear();

    State state = State(record->slot_state);
    _bGetReward = state == State::QuestComplete;
    _bClearQuest = false;
    // A finished day needs no request, so the list stays empty and the saved travelers keep their
    // turns.
    if (_bGetReward) return SetQuestSlotState(state);
    bool hasRequest = state == State::WaitConfirm || state == State::QuestProgress;
    if (!hasRequest || !_conditionTableData || record->condition_list.empty()) {
        // With 12 as the only one served, the list becomes empty and GetNextTravelerId can return
        // 12 again. In an Empty slot the traveler is 0 and nothing is erased.
        std::erase(_listProceedingQuestTraveler, _travelerId); // who has lost its request asks again
        return SetNewDailyData();
    }
    _conditionId = record->condition_id;
    for (const auto& saved : record->condition_list)
        _listQuestElement.emplace_back(SlotId(), *_conditionTableData, saved);
    _ListenToNeeds();
    SetQuestSlotState(state);
    // Written back because loading may have changed a need, such as a money amount that was
    // reckoned anew.
    _Save();
}
