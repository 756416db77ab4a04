#include "game/account/screens/NetworkConnectComponent_TargetQuest.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(NetworkConnectComponent_TargetQuest)

void NetworkConnectComponent_TargetQuest::_SetTargetObject(bool bActive) {
    bool knowsBasics = LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_BASECAMP_ID);
    NetworkConnectComponent_Target::_SetTargetObject(bActive && knowsBasics);
}
