#include "game/state/SavedDailyRequests.h"

#include "engine/fields/Json.h"
#include "game/data/CSVDataManager.h"
#include "game/economy/MoneyDataController.h"
#include "game/quests/DailyRequestQuestElement.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalDailyRequestQuestCondtionData;
using DataObject::LocalDailyRequestQuestData;

void SavedDailyRequests::SaveDailyRequestQuestData() {
    LocalUserInfo::Instance()->AddSaveList(DAILY_REQUEST_QUEST, false);
}

std::string SavedDailyRequests::GetDailyRequestJsonString() const { return toJson(DailyRequestQuest); }
void SavedDailyRequests::SetDailyRequestJsonString(
    const std::optional<DataObject::LocalDailyRequestQuestList>& questData) {
    if (!questData) return;
    DailyRequestQuest = *questData;
    CheckNormalTravelers();
    SaveDailyRequestQuestData();
}

Found<LocalDailyRequestQuestData> SavedDailyRequests::GetDailyRequestQuestData(int id) {
    return DailyRequestQuest.slots.find(&LocalDailyRequestQuestData::slot_id, id);
}

int SavedDailyRequests::GetDailyRequestNormalTravelerId(int slotIdx) const {
    const std::vector<int>& travelers = DailyRequestQuest.selectedNormalTravelerList;
    return slotIdx >= 0 && slotIdx < int(travelers.size()) ? travelers[size_t(slotIdx)] : -1;
}
void SavedDailyRequests::CheckNormalTravelers() {
    size_t slots = CSVDataManager::Instance().TravelerQuestSlotData().size();
    std::vector<int>& travelers = DailyRequestQuest.selectedNormalTravelerList;
    if (travelers.size() < slots) travelers.resize(slots, -1);
}

static LocalDailyRequestQuestCondtionData conditionOf(const DailyRequestQuestElement& element) {
    BigInteger amount = element._need_item_amount;
    if (element._questType == E_TravelerQuestType::GoldScale || element._questType == E_TravelerQuestType::HeartScale)
        amount = element._need_money_amount >= 1 ? element._need_money_amount
                                                 : MoneyDataController::Instance()->GetGoldPerSecond() * amount;
    return {int(element._questType), element._need_item_id, amount.toText()};
}

void SavedDailyRequests::SetDailyRequestQuestData(
    int slot_id, int traveler_id, int special_id, int normal_id, int condition_id, int slot_state,
    const std::vector<std::shared_ptr<DailyRequestQuestElement>>& listQuestElement,
    const std::vector<int>& listProceedingTraveler) {
    LocalDailyRequestQuestData& slot = DailyRequestQuest.slots.findOrAdd(&LocalDailyRequestQuestData::slot_id, slot_id);
    slot = {.slot_id = slot_id,
            .traveler_id = traveler_id,
            .special_id = special_id,
            .normal_id = normal_id,
            .condition_id = condition_id,
            .slot_state = slot_state,
            .travelerProceedingList = listProceedingTraveler};
    for (auto& element : listQuestElement) slot.condition_list.push_back(conditionOf(*element));
    SaveDailyRequestQuestData();
}

void SavedDailyRequests::UpdateDailyRequestQuestSlotState(int slot_id, int slot_state) {
    auto slot = GetDailyRequestQuestData(slot_id);
    if (!slot) return;
    slot->slot_state = slot_state;
    SaveDailyRequestQuestData();
}
void SavedDailyRequests::UpdateDailyRequestQuestReward(int slot_id, bool get_reward) {
    auto slot = GetDailyRequestQuestData(slot_id);
    if (!slot) return;
    slot->get_reward = get_reward;
    SaveDailyRequestQuestData();
}
