#include "game/actors/activators/TutorialActivators.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(TutorialObjActivator)
COMPONENT(TutorialSpotActivator)

void TutorialObjActivator::onStart() {
    for (const auto& target : targetObjs)
        target->setShown(!LocalUserInfo::Instance()->IsClearedTutorial(tutorialConditionId));
}

void TutorialSpotActivator::onStart() {
    for (const auto& spot : targetSpots)
        spot->Switch(!LocalUserInfo::Instance()->IsClearedTutorial(tutorialConditionId));
}
