#include "game/actors/activators/TutorialActivators.h"

#include "game/framework/loop/Main.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TutorialObjActivator)
COMPONENT(TutorialSpotActivator)

static bool isStillToCome(int tutorialId) {
    auto player = LocalUserInfo::Instance();
    const bool isSkipped = Main::CheckInstance() && Main::Instance().isTutorialSkip;
    return player && !isSkipped && !player->IsClearedTutorial(tutorialId);
}

void TutorialObjActivator::onStart() {
    for (const auto& target : targetObjs) target->setShown(isStillToCome(tutorialConditionId));
}

void TutorialSpotActivator::onStart() {
    for (const auto& spot : targetSpots) spot->Switch(isStillToCome(tutorialConditionId));
}
