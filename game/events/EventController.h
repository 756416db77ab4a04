#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/framework/Singleton.h"
#include "game/items/MaterialElement.h"

#include <optional>

class EventBaseUI;
namespace DataObject {
struct LocalEventData;
}
class EventQuestElement;
namespace DataObject {
struct LocalEventData;
}

/// The events that the server has running.
class EventController : public Pebblestone::SingletonMB<EventController> {
public:
    FIELDS(EventController)

    Ref<EventBaseUI> _connectedEventUI; ///< none while no screen of an event is open

    void Init() {}                                                                      // unbuilt
    std::vector<Ref<EventQuestElement>> GetCurrentAllEventQuests() const { return {}; } // unbuilt
    void UpdateEventQuest(EventQuestElement&) {}                                        // unbuilt
    /// Sends the player's progress in all running events to the server. Says whether all of it has arrived.
    void UpdateAllEventInfo(Callback<void(bool)> onSent = {}) { onSent(true); } // unbuilt
    bool IsAnyEventOn() const { return false; }                                 // unbuilt
    bool IsSpecificEventOn(int) const { return false; }                         // unbuilt
    void UpdateEventRewardDuplicateCheck(int, int, int) {}                      // unbuilt
    /// What the running events drop for that kind of play; the caller grants it.
    std::vector<MaterialElement> GetEventPlayRewardMaterial(Event_Play_Reward_Type) { return {}; } // unbuilt
    /// One that has two whole days left, or less; -1 for none.
    int GetEndSoonEventId() const { return -1; }                                 // unbuilt
    DataObject::LocalEventData* GetEventLocalData(int) const { return nullptr; } // unbuilt
    void UpdateEventInfo(int) {}                                                 // unbuilt
    /// In seconds.
    double GetRemainEventTime(int) const { return 0; } // unbuilt
    /// None while the server can't be reached.
    double GetEventPackageRemainTime(int, int) const { return 0; }                              // unbuilt
    int GetEventRewardDuplicateCheckCount(int, int) const { return 0; }                         // unbuilt
    Found<CSVData::EventLotteryBoxData> GetEventLotteryBoxData(int) const { return nullptr; }   // unbuilt
    std::optional<std::vector<int>> GetAllEventIds() const { return std::nullopt; }             // unbuilt
    std::optional<std::vector<int>> GetOpenedEventIdList() const { return std::nullopt; }       // unbuilt
    std::optional<std::vector<int>> GetEventPackageIdList() const { return std::nullopt; }      // unbuilt
    Asset<Sprite> GetCurrentGameBoardBoxImage(int, bool, Event_Grade_Type) const { return {}; } // unbuilt
};
