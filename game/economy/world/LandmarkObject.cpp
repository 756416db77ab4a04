#include "game/economy/world/LandmarkObject.h"

COMPONENT(LandmarkObject)

void LandmarkObject::Init(int id) {
    FHLandObject::Init(id);
    _TakeStartPose();
}

void LandmarkObject::SetLevel(int) {} // unbuilt

void LandmarkObject::Appear(Callback<void()> onComplete) { DoStartAni(false, std::move(onComplete)); }
