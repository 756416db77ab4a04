#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/framework/Singleton.h"

namespace DataObject {
struct LocalPersonalEventData;
}
namespace CSVData {
struct PersonalEventData;
}
namespace DataObject {
struct LocalPersonalEventData;
}

/// Puzzle events that each player has for himself.
class PersonalEventController : public Pebblestone::SingletonMB<PersonalEventController> {
public:
    FIELDS(PersonalEventController)

    void Init() {} // unbuilt
    /// Of the one that is being played.
    Found<CSVData::PersonalEventData> GetPersonalEventData() const { return nullptr; } // unbuilt
    /// A box can be opened, or an event waits.
    bool IsNewMarkOn() const { return false; }                     // unbuilt
    void UpdateRewardInfo(bool) {}                                 // unbuilt
    void DoOpenPuzzleEvent(DataObject::LocalPersonalEventData&) {} // unbuilt
    void EndPersonalEvent() {}                                     // unbuilt
    Asset<Sprite> GetPuzzleSprite(int) const { return {}; }        // unbuilt
    std::string GetPuzzlePieceName(int) const { return {}; }       // unbuilt
};
