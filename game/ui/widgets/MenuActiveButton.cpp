/*
 * Shows or hides its object by the network state, once at the start and again on each
 * ServerStateChange. Both ways reach an override of _ChangeNetworkState.
 */
#include "game/ui/widgets/MenuActiveButton.h"

#include "game/net/WASServerClient.h"

COMPONENT(MenuActiveButton)

void MenuActiveButton::onStart() {
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &MenuActiveButton::_ChangeNetworkState);
    _ChangeNetworkState();
}

void MenuActiveButton::_ChangeNetworkState() { object().setShown(WASServerClient::Instance().IsConnectNetwork()); }
