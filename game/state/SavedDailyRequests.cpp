/*
 * Holds the daily request quests and the normal travelers chosen for them, looked up by slot. The
 * server can replace the whole list, and single slots are changed locally; both ask for a save.
 * Whether the server still lacks the latest state is kept apart, in SavedParts.
 */
#include "game/state/SavedDailyRequests.h"

#include "engine/fields/Json.h"
#include "game/data/CSVDataManager.h"
#include "game/net/ServerAPI.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"

using DataObject::LocalDailyRequestQuestData;

void SavedDailyRequests::SaveDailyRequestQuestData() {
    LocalUserInfo::Instance()->AddSaveList(DAILY_REQUEST_QUEST, false);
}

std::string SavedDailyRequests::GetDailyRequestJsonString() const { return toJson(DailyRequestQuest); }

bool SavedDailyRequests::HasUnsentDailyRequests() const {
    return SavedParts::Instance().IsPartUnsent(WAS::ServerAPI::DAILY_UPDATE_QUEST);
}
void SavedDailyRequests::MarkDailyRequestsUnsent(bool isUnsent) {
    // Changing a slot does not set this mark; the caller has to.
    SavedParts::Instance().MarkPart(WAS::ServerAPI::DAILY_UPDATE_QUEST,
                                    isUnsent ? PartState::Changed : PartState::Arrived);
}

void SavedDailyRequests::SetDailyRequestJsonString(
    const std::optional<DataObject::LocalDailyRequestQuestList>& questData) {
    // Without data the local list stays, and nothing is saved.
    if (!questData) return;
    DailyRequestQuest = *questData;
    // The list that came may have fewer travelers than the table has slots.
    CheckNormalTravelers();
    SaveDailyRequestQuestData();
}

Found<LocalDailyRequestQuestData> SavedDailyRequests::GetDailyRequestQuestData(int id) {
    return DailyRequestQuest.slots.find(&LocalDailyRequestQuestData::slot_id, id);
}

int SavedDailyRequests::GetDailyRequestNormalTravelerId(int slotIdx) const {
    const std::vector<int>& travelers = DailyRequestQuest.selectedNormalTravelerList;
    // -1 is the answer for an index outside the list as well as for a slot filled up by
    // CheckNormalTravelers().
    return slotIdx >= 0 && slotIdx < int(travelers.size()) ? travelers[size_t(slotIdx)] : -1;
}
void SavedDailyRequests::CheckNormalTravelers() {
    size_t slots = CSVDataManager::Instance().TravelerQuestSlotData().size();
    std::vector<int>& travelers = DailyRequestQuest.selectedNormalTravelerList;
    // Only grows the list: 2 travelers and 4 slots give two more entries of -1. Surplus entries
    // stay.
    if (travelers.size() < slots) travelers.resize(slots, -1);
}

void SavedDailyRequests::UpdateDailyRequestQuestSlotState(int slot_id, int slot_state) {
    auto slot = GetDailyRequestQuestData(slot_id);
    if (!slot) return;
    slot->slot_state = slot_state;
    SaveDailyRequestQuestData();
}
void SavedDailyRequests::SetDailyRequestQuestData(const LocalDailyRequestQuestData& slot) {
    // Overwrites the whole record with the same slot id, or adds one if there is none.
    DailyRequestQuest.slots.findOrAdd(&LocalDailyRequestQuestData::slot_id, slot.slot_id) = slot;
    SaveDailyRequestQuestData();
}
