/*
 * Switches between two sets of objects, the basic and the changed paths. An opening area reaches
 * its changers through OnAreaOpen, while ShowPaths sets the look outright for a given set of open
 * areas. Both meet in _ShowPath, which records the state in _isChanged; DoChangePath adds the
 * moving of riders and the start of spots.
 */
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

void SplinePathChanger::ShowPaths(const Object& place, const std::function<bool(int areaId)>& isOpen) {
    for (const Ref<SplinePathChanger>& changer : place.findAll<SplinePathChanger>())
        if (changer->changeCondition == UnlockCondition::Area_Open) changer->_ShowPath(isOpen(changer->conditionValue));
}

void SplinePathChanger::onStart() {
    // ShowPaths or DoChangePath may have settled the state before the start, and that result
    // stands.
    if (_isChanged) return;
    _ShowPath(false);
    auto world = TravelAreaController::Instance();
    if (changeCondition == UnlockCondition::Area_Open && world && world->GetOpenedTravelArea(conditionValue))
        DoChangePath();
}

void SplinePathChanger::_ShowPath(bool isChanged) {
    _isChanged = isChanged;
    for (const Ref<Object>& basic : basicPathObjs) basic->setShown(!isChanged);
    for (const Ref<Object>& changed : changePathObjs) changed->setShown(isChanged);
}

void SplinePathChanger::DoChangePath() {
    // An unset state goes on just as false does; a second call after the change does nothing.
    if (_isChanged == true) return;
    // Riders get off before their path is hidden, and spots start once theirs is shown.
    for (const Ref<Object>& basic : basicPathObjs) setRidersDown(*basic, moveActorNavGroupId);
    _ShowPath(true);
    for (const Ref<Object>& changed : changePathObjs) startSpotsBelow(*changed);
}
