/*
 * Gives a second object the opposite of its own visibility, through a virtual step that subclasses
 * can narrow.
 */
#include "game/account/screens/NetworkConnectComponent_Target.h"

COMPONENT(NetworkConnectComponent_Target)

void NetworkConnectComponent_Target::_ChangeNetworkState() {
    NetworkConnectComponent::_ChangeNetworkState();
    _SetTargetObject(!_IsItsTime());
}

void NetworkConnectComponent_Target::_SetTargetObject(bool bActive) {
    if (_targetObj) _targetObj->setShown(bActive);
}
