#pragma once

#include "game/Engine.h"

class TravelArea;
class TravelPlace;

// Spots begin to call guests. What is hidden just now is left out.
void startSpotsOf(const TravelPlace& place); ///< but for those of its areas
void startSpotsOf(const TravelArea& area);
void startSpotsBelow(const Object& object);

/// The first traveler, or the one who was invited last, goes through the event spots on that object.
void sendThroughEventSpots(const Object& spots, bool isInvited);
/// Sets all down who ride on the vehicle. They wander on in that group.
void setRidersDown(const Object& vehicle, int navGroupId);
