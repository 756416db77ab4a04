/*
 * Shows or hides its object once at start and again on either of two messages, through one virtual
 * method that subclasses replace.
 */
#include "game/account/screens/NetworkConnectComponent.h"

#include "game/net/WASServerClient.h"

COMPONENT(NetworkConnectComponent)

void NetworkConnectComponent::onStart() {
    for (eMESSAGE_CODE change : {eMESSAGE_CODE::ServerStateChange, eMESSAGE_CODE::MenuNoticeQuestRewardComplete})
        _messages.Listen(change, this, &NetworkConnectComponent::_ChangeNetworkState);
    _ChangeNetworkState();
}

bool NetworkConnectComponent::_IsItsTime() const {
    // With the default flag the object shows while offline: false != true holds, true != true
    // doesn't.
    return WASServerClient::Instance().IsConnectNetwork() != _isNetworkActiveObjectOff;
}

void NetworkConnectComponent::_ChangeNetworkState() { object().setShown(_IsItsTime()); }
