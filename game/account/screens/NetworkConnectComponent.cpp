#include "game/account/screens/NetworkConnectComponent.h"

#include "game/framework/MessageManager.h"
#include "game/net/WASServerClient.h"

COMPONENT(NetworkConnectComponent)

static constexpr eMESSAGE_CODE changes[] = {eMESSAGE_CODE::ServerStateChange,
                                            eMESSAGE_CODE::MenuNoticeQuestRewardComplete};

void NetworkConnectComponent::onStart() {
    for (eMESSAGE_CODE change : changes)
        MessageManager::Instance().AddMessageEvent(change, this, &NetworkConnectComponent::_OnMessage);
    _ChangeNetworkState();
}

void NetworkConnectComponent::onDestroy() {
    if (!MessageManager::CheckInstance()) return;
    for (eMESSAGE_CODE change : changes)
        MessageManager::Instance().RemoveMessageEvent(change, this, &NetworkConnectComponent::_OnMessage);
}

bool NetworkConnectComponent::_IsItsTime() const {
    return WASServerClient::Instance().IsConnectNetwork() != _isNetworkActiveObjectOff;
}

void NetworkConnectComponent::_ChangeNetworkState() { object().setShown(_IsItsTime()); }
