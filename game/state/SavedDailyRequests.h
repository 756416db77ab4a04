#pragma once

#include "game/Engine.h"
#include "game/state/records/DailyRecords.h"

#include <optional>

/// What travelers ask for today. DailyRequestQuestController keeps a copy on the server.
class SavedDailyRequests {
public:
    static constexpr const char* DAILY_REQUEST_QUEST = "DailyRequestQuest";

    DataObject::LocalDailyRequestQuestList DailyRequestQuest;

    void SaveDailyRequestQuestData();
    std::string GetDailyRequestJsonString() const;
    /// The server lacks some of today's.
    bool HasUnsentDailyRequests() const;
    void MarkDailyRequestsUnsent(bool isUnsent);
    void SetDailyRequestJsonString(const std::optional<DataObject::LocalDailyRequestQuestList>& questData);

    Found<DataObject::LocalDailyRequestQuestData> GetDailyRequestQuestData(int id);
    int GetDailyRequestNormalTravelerId(int slotIdx) const; ///< -1: none
    void SetDailyRequestQuestData(const DataObject::LocalDailyRequestQuestData& slot);
    void UpdateDailyRequestQuestSlotState(int slot_id, int slot_state);

    /// Makes a place for a normal traveler in each slot.
    void CheckNormalTravelers();
};
