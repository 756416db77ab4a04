#pragma once

#include "game/actors/spots/DynamicSpotController.h"

class VIPActor;

namespace Pebblestone::Interaction {

/// A group that is kept for one special guest, and calls nobody else.
class VIPSpotController : public DynamicSpotController {
public:
    FIELDS(VIPSpotController, targetActorId, isStartSpot)

    int targetActorId = 0;
    bool isStartSpot = false; ///< it is found there when the player comes

    void Init() override {}
    void RecvSpotEvent(SpotEventType type) override;
    /// Calls the special guest, who comes only if it is on this land. All calls of one frame are one.
    void CallActors() override;
    using DynamicSpotController::Resume;
    void Resume(::VIPActor& targetActor);

protected:
    void onEnable() override;
    void onDisable() override;

private:
    Routine _CallActorNextFrame();

    Routine _callActorNextFrame;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::VIPSpotController;
