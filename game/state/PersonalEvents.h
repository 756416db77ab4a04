#pragma once

#include "game/Engine.h"
#include "game/state/records/EventRecords.h"

/// Puzzle events that each player has for himself. The server keeps them; the points towards a free box are saved.
class PersonalEvents {
public:
    DataObject::LocalPersonalEvent PersonalEvent;

    /// `jsonData` is what the server has, "" for nothing yet.
    DataObject::LocalPersonalEventData& AddLocalPersonalEventData(int serverIdx, int id, const std::string& jsonData);
    Found<DataObject::LocalPersonalEventData> GetLocalPersonalEventData(int id);
    void DeletePersonalEventData() { PersonalEvent = {}; }

    void UpdateFixedEpicCount(DataObject::LocalPersonalEventData& data, int boxDataId, int count);
    bool IsAnyPlayedPersonalEventInfo() const;

    void AddLocalPersonalOpenBoxPoint(int addPoint);
    void UseLocalPersonalOpenBoxPoint(); ///< for a box, when there are enough
    int GetLocalPersonalOpenBoxPoint() const;
};
