#include "game/scenery/motion/SplinePathChanger.h"

#include "game/economy/TravelAreaController.h"
#include "game/scenery/Spots.h"
#include "game/scenery/TravelPlace.h"

COMPONENT(SplinePathChanger)

void SplinePathChanger::OnAreaOpen(int areaId) {
    TravelAreaController& world = *TravelAreaController::Instance();
    for (int id = 1; id <= world.GetLastOpenendTravelPlaceId(); id++)
        for (const Ref<SplinePathChanger>& changer : world.GetTravelPlace(id)->object().findAll<SplinePathChanger>())
            if (changer->changeCondition == UnlockCondition::Area_Open && changer->conditionValue == areaId)
                changer->DoChangePath();
}

void SplinePathChanger::onStart() {
    if (_isChanged) return;
    for (const Ref<Object>& basic : basicPathObjs) basic->show();
    for (const Ref<Object>& changed : changePathObjs) changed->hide();
    auto world = TravelAreaController::Instance();
    if (changeCondition == UnlockCondition::Area_Open && world && world->GetOpenedTravelArea(conditionValue))
        DoChangePath();
}

void SplinePathChanger::DoChangePath() {
    if (std::exchange(_isChanged, true)) return;
    for (; !basicPathObjs.empty(); basicPathObjs.pop_back()) {
        setRidersDown(*basicPathObjs.back(), moveActorNavGroupId);
        basicPathObjs.back()->destroyNow();
    }
    for (const Ref<Object>& changed : changePathObjs) {
        changed->show();
        startSpotsBelow(*changed);
    }
}
