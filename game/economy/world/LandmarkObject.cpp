#include "game/economy/world/LandmarkObject.h"

COMPONENT(LandmarkObject)

void LandmarkObject::Init(int id) {
    FHLandObject::Init(id);
    transform().setLocalPosition(startPosition);
    transform().setLocalAngles(startAngle);
    transform().setLocalScale(startScale);
}

void LandmarkObject::SetLevel(int) {} // unbuilt

void LandmarkObject::Appear(Callback<void()> onComplete) { DoStartAni(false, std::move(onComplete)); }
