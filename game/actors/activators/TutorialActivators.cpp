#include "game/actors/activators/TutorialActivators.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(TutorialObjActivator)
COMPONENT(TutorialSpotActivator)

static bool isStillToCome(int tutorialId) {
    auto player = LocalUserInfo::Instance();
    return player && !player->IsClearedTutorial(tutorialId);
}

void TutorialObjActivator::onStart() {
    for (const auto& target : targetObjs) target->setShown(isStillToCome(tutorialConditionId));
}

void TutorialSpotActivator::onStart() {
    for (const auto& spot : targetSpots) spot->Switch(isStillToCome(tutorialConditionId));
}
