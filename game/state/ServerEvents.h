#pragma once

#include "game/Engine.h"
#include "game/state/records/EventRecords.h"

/// How far the player has come in the events that run now. The server keeps it, so it is in no save.
class ServerEvents {
public:
    DataObject::LocalEvent Event;

    /// `jsonData` is what the server has, "" for nothing yet.
    void AddServerEventData(int eventIdx, int eventId, const std::string& jsonData);
    /// What was added, a record of the type that the event's game has. It stays the same when it is added anew.
    Found<DataObject::LocalEventData> StartEvent(int eventIdx, int eventId);
    /// The whole record, as the server keeps it.
    std::string EventJson(const DataObject::LocalEventData& record);
    void DeleteEventData() { Event = {}; }

    /// False when the page was open.
    bool OpenEventStoryBook(const std::string& storyDataId);
    bool IsOpenedEventStoryBook(const std::string& storyDataId) const;
};
