/*
 * Deals the requests of each day to the slots, gives them travelers and keeps the save and the
 * server's copy in step. LoadDailyRequestServerData asks the server, _OnLoaded chooses between its
 * copy, the local one and a new deal, and _SyncDailyRequestData fills the slots from the save.
 * From then on _isDayUnderWay lets travel and visits change the slots and BeginDay deal again,
 * while _isDailyRequestOpenContent lets the player in. Changes end in SaveDailyRequestServerData,
 * which marks them as unsent and sends the save.
 */
#include "game/quests/daily/DailyRequestQuestController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestNPCPoolData.h"
#include "game/data/tables/TravelerQuestSlotData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/DailyResetDataController.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/Daily_GetRespone.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/words/Server.h"

COMPONENT(DailyRequestQuestController)

using SlotState = E_DailyRequestQuestSlotState;

static DataObject::LocalDailyRequestQuestList& savedRequests() { return LocalUserInfo::Instance()->DailyRequestQuest; }
static bool areOfToday() { return GameTimer::Instance().IsCompareToday(savedRequests().lastUpdateTime); }

void DailyRequestQuestController::Init() {
    _isDayUnderWay = false;
    _dailyRequestQuestSlotList.clear();
    for (auto* row : CSVDataManager::Instance().TravelerQuestSlotData()) _dailyRequestQuestSlotList.emplace_back(*row);
    // Keeps a second Init from listening twice.
    _messages.StopListening();
    _messages.Listen(this, &DailyRequestQuestController::_OnTravelOpen);
    _messages.Listen(this, &DailyRequestQuestController::_OnTravelerVisit);
}

// The result points into the slot list, so it must not be kept beyond the next Init, which clears
// that list.
Ref<DailyRequestQuestSlot> DailyRequestQuestController::GetQuestSlot(int slot_id) {
    auto found = std::ranges::find(_dailyRequestQuestSlotList, slot_id, &DailyRequestQuestSlot::SlotId);
    return found == _dailyRequestQuestSlotList.end() ? nullptr : &*found;
}

Ref<DailyRequestQuestSlot> DailyRequestQuestController::GetClearDailyQuest() {
    auto found = std::ranges::find_if(_dailyRequestQuestSlotList, &DailyRequestQuestSlot::IsClearQuest);
    return found == _dailyRequestQuestSlotList.end() ? nullptr : &*found;
}

CSVData::Rows<CSVData::TravelerQuestConditionData> DailyRequestQuestController::GetConditionPoolList(int slotIdx) {
    auto pool = CSVDataManager::Instance().TravelerQuestConditionData();
    std::erase_if(pool, [slotIdx](auto* row) { return row->slot_id != slotIdx; });
    return pool;
}

/// Those whom the table names take the colours in turn; all others have the first.
Color DailyRequestQuestController::GetTravelerColor(int traveler_id) const {
    std::vector<int> before;
    for (auto* row : CSVDataManager::Instance().TravelerQuestNPCPoolData()) {
        // The list before holds each traveler met so far once. If the table names 7, 7 and 9 and
        // there are four colours, 9 gets the one at index 1; a fifth traveler starts again at
        // index 0. There must be at least one colour.
        if (row->target_traveler_id == traveler_id) return _travelerColors.at(before.size() % _travelerColors.size());
        if (!std::ranges::count(before, row->target_traveler_id)) before.push_back(row->target_traveler_id);
    }
    return _travelerColors.at(0);
}

// The day

void DailyRequestQuestController::BeginDay() {
    // Before the slots are loaded there is nothing to renew, and _SyncDailyRequestData compares
    // the date itself. Dealing sets lastUpdateTime, so a second call on the same day does nothing.
    if (_isDayUnderWay && !areOfToday()) ReallocateDailyQuest();
}

void DailyRequestQuestController::ReallocateDailyQuest() {
    DataObject::LocalDailyRequestQuestList& saved = savedRequests();
    // _OnLoaded takes a version of 0 from the server as a copy in which nothing was ever dealt, so
    // a deal must leave another value.
    if (saved.forceResetVer == 0) saved.forceResetVer = 1;
    saved.lastUpdateTime = GameTimer::Instance().CurrentTime();
    // -1 stands for no traveler. There has to be one entry for each slot, because
    // AddNewNormalDailyQuestTraveler uses the same index for both.
    saved.selectedNormalTravelerList.assign(_dailyRequestQuestSlotList.size(), -1);
    // The slots still hold the old day here, so the handlers of travel and visits are kept out
    // until the flag is up again.
    _isDayUnderWay = false;
    AddNewNormalDailyQuestTraveler(int(_dailyRequestQuestSlotList.size()));
    _isDayUnderWay = true;
    for (DailyRequestQuestSlot& slot : _dailyRequestQuestSlotList) {
        slot.Init();
        slot.ResetTravelerList();
        slot.SetNewDailyData();
    }
    MessageSender::Instance().UpdateDailyReuestTravelerData();
    SaveDailyRequestServerData();
    // Without a connection the day is dealt all the same, but the content is not opened.
    if (WASServerClient::Instance().IsConnectNetwork()) _UpdateContentOpen(true);
}

void DailyRequestQuestController::ForceReallocateDailyQuest() {
    // This sets lastUpdateTime to now, so the sync after it takes the branch for today and reads
    // back what was just dealt.
    ReallocateDailyQuest();
    _SyncDailyRequestData();
}

/// Gives so many of the slots without one a normal traveler, each another.
void DailyRequestQuestController::AddNewNormalDailyQuestTraveler(int addCnt) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.CheckNormalTravelers();
    std::vector<int>& selected = player.DailyRequestQuest.selectedNormalTravelerList;
    std::vector<int> candidates = player.GetNormalTravelers();
    // Whoever has a slot already is no candidate, which keeps a traveler from getting two.
    std::erase_if(candidates, [&](int id) { return std::ranges::count(selected, id) > 0; });
    Pebblestone::Util::Shuffle(candidates);
    // Ends when enough were given or nobody is left, so slots can remain without one. With 12, -1,
    // 15, -1 selected and addCnt at 1, only the second slot gets a traveler.
    for (size_t i = 0; i < _dailyRequestQuestSlotList.size() && addCnt > 0 && !candidates.empty(); i++) {
        if (selected[i] > 0) continue;
        selected[i] = candidates.back();
        candidates.pop_back();
        addCnt--;
        _dailyRequestQuestSlotList[i].AddInviteNoramlTravelerId(selected[i]);
        player.SaveDailyRequestQuestData();
    }
}

void DailyRequestQuestController::_SyncDailyRequestData() {
    if (areOfToday()) {
        _isDayUnderWay = true;
        for (DailyRequestQuestSlot& slot : _dailyRequestQuestSlotList)
            slot.SetLocalDailyData(LocalUserInfo::Instance()->GetDailyRequestQuestData(slot.SlotId()));
        // Fills slots that were left without a traveler, for instance because there were too few
        // at the time; the others keep theirs.
        AddNewNormalDailyQuestTraveler(int(_dailyRequestQuestSlotList.size()));
    } else {
        ReallocateDailyQuest();
    }
    _UpdateContentOpen(true);
}

// What happens before the day is under way is caught up with then.

void DailyRequestQuestController::_OnTravelOpen(const Message::TravelOpen& opened) {
    if (!_isDayUnderWay) return;
    bool hasOpened = false;
    for (DailyRequestQuestSlot& slot : _dailyRequestQuestSlotList) {
        if (slot.QuestSlotState() != SlotState::NotOpen || slot.TableData().unlock_condition_value != opened.id)
            continue;
        slot.SetNewDailyData();
        hasOpened = true;
    }
    // One save serves all the slots that this travel has opened.
    if (hasOpened) SaveDailyRequestServerData();
}

void DailyRequestQuestController::_OnTravelerVisit(const Message::TravelerInvite& invited) {
    constexpr int firstSpecialId = 5001;
    if (!_isDayUnderWay) return;
    // 5000 is still a normal traveler, 5001 a special one. A normal visit fills one empty slot
    // with a random candidate, who need not be the visitor; a special one goes to the slot that
    // the table gives for them, and without such a slot nothing is saved.
    if (invited.travelerId < firstSpecialId) {
        AddNewNormalDailyQuestTraveler(1);
    } else {
        auto row = CSVDataManager::Instance().GetTravelerQuestNPCPoolDataWithTravelerId(invited.travelerId);
        Ref<DailyRequestQuestSlot> slot = row ? GetQuestSlot(row->slot_id) : nullptr;
        if (!slot) return;
        slot->AddInviteSpecialTravelerId(invited.travelerId);
    }
    MessageSender::Instance().UpdateDailyReuestTravelerData();
    SaveDailyRequestServerData();
}

// The player

void DailyRequestQuestController::ResetQuest(Ref<DailyRequestQuestSlot> questSlot) {
    if (!isOnlineOrTell()) return;
    Price fee{DefsValue::E_MoneyType::Ruby, CSVDataManager::Instance().constantData().traveler_quest_slot_reset_fee};
    // The order protects the player's rubies: the fee is checked first, then another request is
    // sought, and only when that succeeds is the fee taken.
    if (!questSlot || !canPayOrOffer(fee, E_UIType::QuestUI) || !questSlot->ResetCondition() || !pay(fee)) return;
    SaveDailyRequestServerData();
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::NormalQuest, DefsValue::E_RewardType::None, 0,
                                                    std::string("DailyQuestReset"), fee.logged(), "0");
}

void DailyRequestQuestController::OpenDailyRequestUI() {
    if (!isOnlineOrTell() || !_isDailyRequestOpenContent) return;
    MarkDaySeen();
    UIManager::Instance().Show(E_UIType::QuestUI);
}

void DailyRequestQuestController::MarkDaySeen() {
    if (DailyResetDataController::Begin(DailyResetDataType::DailyRequestQuest)) UpdateDailyRequestAlarm();
}

bool DailyRequestQuestController::_IsAnythingWaiting() {
    auto waits = [](auto& slot) { return slot.QuestSlotState() == SlotState::WaitConfirm || slot.IsClearQuest(); };
    const bool isDayUnseen = DailyResetDataController::IsDue(DailyResetDataType::DailyRequestQuest);
    // An unseen day counts like a waiting slot, but neither does while the content is closed. The
    // main quest below counts in any case.
    if (_isDailyRequestOpenContent && (isDayUnseen || std::ranges::any_of(_dailyRequestQuestSlotList, waits)))
        return true;
    auto main = QuestController::Instance()->QuestHandler();
    return main && main->GetQuest() && main->GetQuest()->IsRewardWaiting();
}

void DailyRequestQuestController::UpdateDailyRequestAlarm() {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(E_AlarmType::DailyQuest, _IsAnythingWaiting(),
                                                                   E_AlarmActiveInfo::Red);
}

// The server

void DailyRequestQuestController::_UpdateContentOpen(bool isOpen) {
    // Set before the message goes out, so that listeners who ask IsDailyRequestOpenContent get the
    // new answer.
    _isDailyRequestOpenContent = isOpen;
    MessageSender::Instance().CheckDailyRequestOpenContent();
    UpdateDailyRequestAlarm();
}

// Loads once: when the content is open it returns at once. Without a connection or a good answer
// the content stays closed, and a later call asks again.
Routine DailyRequestQuestController::LoadDailyRequestServerData(Urgency urgency) {
    if (_isDailyRequestOpenContent) co_return;
    if (!WASServerClient::Instance().IsConnectNetwork()) co_return _UpdateContentOpen(false);
    Reply reply = co_await fetch(WAS::ServerAPI::DAILY_GET_DATA, WAS::Object::BaseRequest(), Refusal::Told, urgency);
    if (_isDailyRequestOpenContent) co_return; // asked twice: the slots may be ahead of this answer
    reply ? _OnLoaded(reply) : _UpdateContentOpen(false);
}

void DailyRequestQuestController::_OnLoaded(const Reply& reply) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto theirs = fromJson<WAS::Object::Daily_GetRespone>(reply["daily_quest"]).dq_data;
    // Local changes that the server has not received win over its copy and are sent after the
    // sync. Otherwise its copy goes into the save first, because the sync reads the slots from
    // there. If neither holds anything, a new day is dealt.
    if (player.HasUnsentDailyRequests()) {
        _SyncDailyRequestData();
        SaveDailyRequestServerData();
    } else if (theirs.forceResetVer != 0) {
        player.SetDailyRequestJsonString(theirs);
        _SyncDailyRequestData();
    } else {
        ForceReallocateDailyQuest();
    }
}

void DailyRequestQuestController::SaveDailyRequestServerData() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Unsent changes pass even before the day is under way, since _OnLoaded would prefer them to
    // the server's copy anyway.
    if (!_isDayUnderWay && !player.HasUnsentDailyRequests()) return; // the server's copy, not read yet, may be newer
    // Marked before sending: as long as the mark stands, the next load keeps the local requests.
    player.MarkDailyRequestsUnsent(true);
    player.DoImmediatelyUpdateUserData();
}
