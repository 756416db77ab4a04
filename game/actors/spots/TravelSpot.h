#pragma once

#include "game/actors/spots/DynamicSpotController.h"

namespace Pebblestone::Interaction {

/// A group whose slots are a queue: who has played a destination leaves, and those in the other slots move up.
class TravelSpot : public DynamicSpotController {
public:
    FIELDS(TravelSpot, destinations)

    std::vector<Ref<ActionSpot>> destinations; ///< each is one of the slots

    void CallActors() override;
    void ReleaseActor(BaseActor& actor) override;
    void ForceReleaseActor(BaseActor& actor) override;

protected:
    void _ArrangeActors();
    std::vector<Ref<ActionSpot>> _WaitingSlots() const;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::TravelSpot;
