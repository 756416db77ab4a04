/*
 * Reserves the first slot of the group for the one guest with the target id and sends for it. A
 * call is put off to the next frame, where the guest's land, transport and present spot are
 * checked before it is entered and asked to move. Resume skips the walk and seats it directly.
 */
#include "game/actors/spots/VIPSpotController.h"

#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/VIPActor.h"

COMPONENT(VIPSpotController)

void VIPSpotController::onEnable() {
    if (isStartSpot) InteractiveObjectManager::Instance().AddSpot(*this);
}

void VIPSpotController::onDisable() {
    if (isStartSpot && InteractiveObjectManager::CheckInstance())
        InteractiveObjectManager::Instance().RemoveSpot(*this);
}

void VIPSpotController::RecvSpotEvent(SpotEventType type) {
    BaseSpot::RecvSpotEvent(type);
    if (type == SpotEventType::CallActors) CallActors();
}

void VIPSpotController::CallActors() {
    // Stopping the pending routine first is what merges several calls of a frame into one.
    _callActorNextFrame.stop();
    _callActorNextFrame = _CallActorNextFrame();
}

Routine VIPSpotController::_CallActorNextFrame() {
    co_await nextFrame();
    auto& world = InteractiveObjectManager::Instance();
    auto vip = world.GetVIPActor(targetActorId);
    if (!vip || vip->CurNavGroupId() != navGroupId || world.IsTransportingActor(*vip) || spots.empty()) co_return;
    Ref<BaseSpot> at = vip->InteractedSpot();
    if (Expects(*vip) && at && at->object().isBelow(object())) co_return;
    // The slot is held while the guest is still on its way, so that ReserveInteraction already
    // expects it on arrival.
    _Enter(*spots.front(), *vip);
    vip->PushRequestMovement(*this);
}

void VIPSpotController::Resume(VIPActor& targetActor) {
    if (spots.empty()) return;
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(targetActor, navGroupId);
    _ResumeSpot(*spots.front(), targetActor);
}
