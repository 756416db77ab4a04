#include "game/scenery/Spots.h"

void startSpotsOf(const TravelPlace&) {}           // unbuilt
void startSpotsOf(const TravelArea&) {}            // unbuilt
void startSpotsBelow(const Object&) {}             // unbuilt
void sendThroughEventSpots(const Object&, bool) {} // unbuilt
void setRidersDown(const Object&, int) {}          // unbuilt
