/*
 * Compares a tracker's ratio on each frame with the last one and notifies the spots of every event
 * position passed in between.
 */
#include "game/actors/spots/SplineSpotEventSender.h"

#include "game/scenery/motion/SplineTracker.h"

COMPONENT(SplineSpotEventSender)

void Pebblestone::Interaction::SplineSpotEvent::SendEvent() const {
    for (const auto& spot : targetSpots)
        if (spot) spot->RecvSpotEvent(type);
}

void SplineSpotEventSender::onFrame() {
    if (tracker) MoveTo(tracker->Ratio());
}

void SplineSpotEventSender::MoveTo(float trackerRatio) {
    const float before = std::exchange(_prevPosition, trackerRatio);
    // A smaller ratio means a new lap: going from 0.9 to 0.1 sends the events in (0.9, 1], then
    // those in (0, 0.1].
    if (before > trackerRatio) _Send(before, 1);
    _Send(before > trackerRatio ? 0 : before, trackerRatio);
}

void SplineSpotEventSender::_Send(float after, float upTo) const {
    for (const auto& event : events)
        if (event.splinePosition > after && event.splinePosition <= upTo) event.SendEvent();
}
