#pragma once

#include "game/Engine.h"

ENUM(E_LandObjectType, None, TravelArea, LandMark, Custom)

/// A place, a landmark or a piece of the player's island, with the timelines that play on it.
class FHLandObject : public Component {
public:
    FIELDS(FHLandObject, startPosition)

    Vec3 startPosition;

    virtual void Init(int) {} // unbuilt
    virtual E_LandObjectType LandObjectType() const { return E_LandObjectType::None; }
    void DoStartAni(bool, Callback<void()> onComplete) { onComplete(); } // unbuilt

protected:
    void _TakeStartPose() { transform().setLocalPosition(startPosition); }
};
