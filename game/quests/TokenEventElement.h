/*
 * Binds a quest element to its row of the token mission table, with the mission's condition
 * subtype serving as the quest's condition id.
 */
#pragma once

#include "game/data/tables/EventTokenMissionData.h"
#include "game/quests/QuestElement.h"

/// A mission of the token event.
class TokenEventElement : public QuestElement {
public:
    TokenEventElement(const CSVData::EventTokenMissionData& row, int count, bool bRewardComplete)
        : eventID(row.event_id)
        , idx(row.id)
        , _eventTokenMissionData(row) {
        Init(row.id, count, row.mission_cond_value, row.mission_cond_type, row.mission_cond_subtype, bRewardComplete);
    }

    const int eventID, idx;
    const CSVData::EventTokenMissionData& TokenMissionData() const { return _eventTokenMissionData; }

private:
    // Held by reference, so the row has to outlive the mission.
    const CSVData::EventTokenMissionData& _eventTokenMissionData;
};
