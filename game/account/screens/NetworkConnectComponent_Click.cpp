/*
 * Keeps its extra object hidden from the start until a click shows it.
 */
#include "game/account/screens/NetworkConnectComponent_Click.h"

COMPONENT(NetworkConnectComponent_Click)

void NetworkConnectComponent_Click::onStart() {
    NetworkConnectComponent::onStart();
    _showObject->hide();
}
