/*
 * Shows or hides its object by the state of the connection, once at the start and again at each
 * ServerStateChange message, since a message tells only of later changes.
 */
#include "game/ui/widgets/buttons/MenuActiveButton.h"

#include "game/net/WASServerClient.h"

COMPONENT(MenuActiveButton)

void MenuActiveButton::onStart() {
    if (_bubbleDesc) _bubbleDesc->hide();
    _ChangeNetworkState();
    _InitEvent();
}

void MenuActiveButton::_InitEvent() {
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &MenuActiveButton::_ChangeNetworkState);
}

void MenuActiveButton::_ChangeNetworkState() { object().setShown(WASServerClient::Instance().IsConnectNetwork()); }
