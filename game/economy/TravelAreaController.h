#pragma once

#include "engine/fields/Found.h"
#include "game/economy/TravelPlace.h"
#include "game/framework/loop/GameController.h"

class TravelElement;

/// The travel areas that the player has opened, their levels and their gold.
class TravelAreaController : public GameController<TravelAreaController> {
public:
    FIELDS(TravelAreaController)

    int _lastOpenId = 0; ///< of the last opened area; the next one to open follows it

    bool IsOpenedTravelArea(int id) const { return id >= 1 && id <= _lastOpenId; }
    int OpenTravelPlaceCount() const { return 1; } // unbuilt
    /// The one that was opened last.
    Ref<TravelPlace> GetCurrentPlace() const { return scenes().findFirst<TravelPlace>(); } // unbuilt
    Found<TravelElement> GetTravelElement(int) const { return nullptr; }                   // unbuilt
};
