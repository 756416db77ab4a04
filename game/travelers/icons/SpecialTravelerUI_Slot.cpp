/*
 * Keeps a button over one traveler: Init binds it, the state of the connection decides whether it
 * is offered, and Execute applies that until the traveler is gone.
 */
#include "game/travelers/icons/SpecialTravelerUI_Slot.h"

#include "game/actors/BaseActor.h"
#include "game/net/WASServerClient.h"
#include "game/ui/Words.h"

COMPONENT(SpecialTravelerUI_Slot)

void SpecialTravelerUI_Slot::Init(BaseActor& traveler) {
    _traveler = &traveler;
    // A pooled slot may still listen from its last use, and would then hear each change twice.
    _messages.StopListening();
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &SpecialTravelerUI_Slot::_ChangeNetworkState);
    _UpdatePosition();
    CheckNetworkState();
    play(object(), "Open");
}

void SpecialTravelerUI_Slot::CheckNetworkState() {
    slotBtn->setInteractable(true);
    _ChangeNetworkState();
}

void SpecialTravelerUI_Slot::_ChangeNetworkState() {
    _isOffered = !_NeedsServer() || WASServerClient::Instance().IsConnectNetwork();
}

void SpecialTravelerUI_Slot::Execute(float fElapsed) {
    // Below this the traveler exists, which _UpdatePosition relies on.
    if (!_traveler) return ReturnToPool();
    object().setShown(_isOffered && _traveler->object().active());
    WorldPositionFollow::Execute(fElapsed);
}

void SpecialTravelerUI_Slot::_UpdatePosition() {
    SetTargetPosition(_traveler->transform().position() + _positionOffset);
    WorldPositionFollow::_UpdatePosition();
}
