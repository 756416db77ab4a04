#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/framework/Singleton.h"

#include <optional>

class EventBaseUI;

/// The events that the server has running.
class EventController : public Pebblestone::SingletonMB<EventController> {
public:
    FIELDS(EventController)

    Ref<EventBaseUI> _connectedEventUI; ///< none while no screen of an event is open

    void Init() {}
    /// Sends the player's progress in all running events to the server.
    void UpdateAllEventInfo() {}
    bool IsAnyEventOn() const { return false; }
    bool IsSpecificEventOn(int) const { return false; }
    /// One that has two whole days left, or less; -1 for none.
    int GetEndSoonEventId() const { return -1; }
    double GetRemainEventTime(int) const { return 0; } ///< seconds
    /// None while the server can't be reached.
    std::optional<std::vector<int>> GetOpenedEventIdList() const { return std::nullopt; }
    std::optional<std::vector<int>> GetEventPackageIdList() const { return std::nullopt; }
    Asset<Sprite> GetCurrentGameBoardBoxImage(int, bool, Event_Grade_Type) const { return {}; }
};
