/*
 * Narrows only when the replacement shows, so before the camp is known both objects can be hidden.
 */
#include "game/account/screens/NetworkConnectComponent_TargetQuest.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(NetworkConnectComponent_TargetQuest)

void NetworkConnectComponent_TargetQuest::_SetTargetObject(bool bActive) {
    NetworkConnectComponent_Target::_SetTargetObject(bActive && LocalUserInfo::Instance()->KnowsTheCamp());
}
