#pragma once

#include "game/actors/ActorTypes.h"

/// Flies to and fro between two pieces of land, and takes along who waits at the gates there.
class MovableSpotCarrier : public Component {
public:
    FIELDS(MovableSpotCarrier, departure, destination, gearTransform, gearSpeed, departureNavGroupId,
           destinationNavGroupId, flightDuration, middleHeight, stopTime, takeInDepature, takeOffDepature,
           takeInDestination, takeOffDestination)
    using Spots = std::vector<Ref<BaseSpot>>;

    Ref<Object> departure, destination;
    OptionalRef<Object> gearTransform; ///< turns while it flies
    float gearSpeed = 4;               ///< degrees a frame
    int departureNavGroupId = 11, destinationNavGroupId = 1;
    float flightDuration = 10, middleHeight = 10, stopTime = 5;
    /// At each end: one spot for each destination of the gate, which leads on to a seat, and the seats that arrive
    /// there.
    Spots takeInDepature, takeOffDepature, takeInDestination, takeOffDestination;

protected:
    void onEnable() override { _flight = _Fly(); }
    void onDisable() override { _flight.stop(); }

private:
    Routine _Fly();
    Routine _UpdateCarrierAction(bool isAtDestination);
    void _Place(float ratio);
    bool _IsBoarding(const Ref<BaseActor>& actor) const;

    Routine _flight;
};
