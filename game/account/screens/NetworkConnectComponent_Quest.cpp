/*
 * Needs both conditions at once, the connection the base wants and the cleared quest.
 */
#include "game/account/screens/NetworkConnectComponent_Quest.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(NetworkConnectComponent_Quest)

void NetworkConnectComponent_Quest::_ChangeNetworkState() {
    object().setShown(_IsItsTime() && LocalUserInfo::Instance()->IsClearedQuest(_clearQuestId));
}
