#pragma once

#include "game/camera/CameraMoveData.h"
#include "game/framework/Singleton.h"

/// All that travelers can do something with, and who is near it.
class InteractiveObjectManager : public Pebblestone::Singleton<InteractiveObjectManager> {
public:
    FIELDS(InteractiveObjectManager)

    /// The controllers have made all that belongs to the world.
    void PostInitialized() {} // unbuilt

    void RemoveOverlapWanderingPointsByPlace(int) {} // unbuilt
    /// Wakes all that is seen from there, and lets the others rest.
    void CheckIntersectArea(const CameraMoveData&) {} // unbuilt
    /// Wakes all on a piece of land, and shows them in full.
    void ForceLODLevel(int) {} // unbuilt
    // Whether actors far away are simpler is looked at again and again, unless the camera flies.
    void StartCheckActorLOD(float) {} // unbuilt
    void StopCheckActorLOD() {}       // unbuilt
};
