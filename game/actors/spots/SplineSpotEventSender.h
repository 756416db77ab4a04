#pragma once

#include "game/actors/spots/BaseSpot.h"

class SplineTracker;

namespace Pebblestone::Interaction {

struct SplineSpotEvent {
    float splinePosition = 0; ///< above 0, up to 1
    std::vector<Ref<BaseSpot>> targetSpots;
    SpotEventType type = SpotEventType::Enable;
    FIELDS(SplineSpotEvent, splinePosition, targetSpots, type)

    void SendEvent() const;
};

/// Tells spots when something that goes round a path passes their place on it.
class SplineSpotEventSender : public Component {
public:
    FIELDS(SplineSpotEventSender, tracker, events)

    OptionalRef<SplineTracker> tracker;
    std::vector<SplineSpotEvent> events;

    void MoveTo(float trackerRatio);

protected:
    void onFrame() override;

private:
    void _Send(float after, float upTo) const;

    float _prevPosition = 0;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::SplineSpotEventSender;
