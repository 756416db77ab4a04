#pragma once

#include "game/Engine.h"
#include "game/state/records/DailyRecords.h"

#include <memory>
#include <optional>

class DailyRequestQuestElement;

/// What travelers ask for today. DailyRequestQuestController keeps a copy on the server.
class SavedDailyRequests {
public:
    static constexpr const char* DAILY_REQUEST_QUEST = "DailyRequestQuest";

    DataObject::LocalDailyRequestQuestList DailyRequestQuest;

    void SaveDailyRequestQuestData();
    std::string GetDailyRequestJsonString() const;
    void SetDailyRequestJsonString(const std::optional<DataObject::LocalDailyRequestQuestList>& questData);

    Found<DataObject::LocalDailyRequestQuestData> GetDailyRequestQuestData(int id);
    int GetDailyRequestNormalTravelerId(int slotIdx) const; ///< -1: none
    void SetDailyRequestQuestData(int slot_id, int traveler_id, int special_id, int normal_id, int condition_id,
                                  int slot_state,
                                  const std::vector<std::shared_ptr<DailyRequestQuestElement>>& listQuestElement,
                                  const std::vector<int>& listProceedingTraveler);
    void UpdateDailyRequestQuestSlotState(int slot_id, int slot_state);
    void UpdateDailyRequestQuestReward(int slot_id, bool get_reward);

    /// There is a place for a normal traveler in each slot.
    void CheckNormalTravelers();
};
