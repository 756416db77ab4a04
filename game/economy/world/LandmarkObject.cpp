/*
 * Adds spots and levels to the base land object. Init shows the spots, and SetLevel hands the
 * level to the condition activators found under them.
 */
#include "game/economy/world/LandmarkObject.h"

#include "game/actors/activators/SpotConditionActivator.h"
#include "game/actors/wandering/WanderingExceptionObject.h"

COMPONENT(LandmarkObject)

void LandmarkObject::Init(int id) {
    FHLandObject::Init(id);
    _TakeStartPose();
    spots->show();
    // Not every model has this controller, hence the check.
    if (defaultSpotController) defaultSpotController->Init();
}

void LandmarkObject::SetLevel(int level) {
    for (const auto& activator : spots->findAll<LandMarkConditionActivator>()) activator->SetLevel(level);
}

void LandmarkObject::Appear(Callback<void()> onComplete) {
    if (wanderingExceptionObject) wanderingExceptionObject->RemoveAbutmentWanderingPoints();
    // onComplete goes to the animation and isn't called here.
    DoStartAni(false, std::move(onComplete));
}
