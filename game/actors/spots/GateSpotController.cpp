/*
 * Keeps a queue of actors who are leaving one piece of land for another. ReserveInteraction admits
 * an actor or turns it back, and GetWaitingActor takes one out for a carrier, closes the queue up
 * and gives the freed place to a waiting VIP. Each way out tells the manager on which land the
 * actor has ended up. A timed check clears slots whose actor is no longer there.
 */
#include "game/actors/spots/GateSpotController.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(GateSpotController)

static bool isVip(const BaseActor& actor) { return actor.InteractionObejctType() == InteractionType::VIPActor; }

void GateSpotController::onEnable() {
    InteractiveObjectManager::Instance().AddGate(*this);
    _passedTime = 0;
    if (auto game = GamePlayManager::Instance()) game->AddRegistRoutine(this);
}

void GateSpotController::onDisable() {
    _waitingVIPActors.clear();
    if (GamePlayManager::CheckInstance()) GamePlayManager::Instance()->RemoveRegistRoutine(this);
    if (InteractiveObjectManager::CheckInstance()) InteractiveObjectManager::Instance().RemoveGate(*this);
    if (InteractiveObjectManager::IsAlive()) ReleaseAll();
}

void GateSpotController::CallActors() {
    // New actors are called only once the queue has run empty.
    if (IsEmpty()) TravelSpot::CallActors();
}

// Joining the queue

bool GateSpotController::_MayLeave(const BaseActor& actor) const {
    auto& world = InteractiveObjectManager::Instance();
    // Others need a point reserved over there or at least two empty ones: with 1 empty the actor
    // stays, with 2 it may leave.
    return isVip(actor) || world.IsReservedWanderingPoint(actor, destNavGroupId) ||
           world.GetEmptyWanderingPoint(destNavGroupId) > 1;
}

bool GateSpotController::ReserveInteraction(BaseActor& actor) {
    if (Expects(actor)) return true;
    if (isVip(actor) && _FreeSlots().empty()) _MakeRoomFor(actor);
    // The slots are looked up again, as making room may have freed one. A VIP that still finds
    // none is turned back like the others, but stays in _waitingVIPActors.
    auto free = _FreeSlots();
    _MayLeave(actor) && !free.empty() ? _Admit(*free.front(), actor) : _CancelDepature(actor);
    // False is returned even after admission; true is only for an actor that was already expected.
    return false;
}

void GateSpotController::_MakeRoomFor(BaseActor& vip) {
    // The first holder who is no VIP gives way. If VIPs hold all the slots, the newcomer is noted
    // once for later.
    for (const auto& slot : spots)
        if (auto holder = HolderOf(*slot); holder && !isVip(*holder)) return _CancelDepature(*holder);
    addOnce(_waitingVIPActors, &vip);
}

// Leaving it

void GateSpotController::Release(BaseActor& actor) {
    // Leaving in the normal way counts as arrival on the destination land, whereas a cancelled
    // departure books the actor on the gate's own land.
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(actor, destNavGroupId);
    TravelSpot::Release(actor);
}

void GateSpotController::ForceReleaseActor(BaseActor& actor) {
    if (!Expects(actor)) return;
    _CancelDepature(actor);
    _ArrangeActors();
}

void GateSpotController::_CancelDepature(BaseActor& actor) {
    if (auto slot = _SlotOf(actor)) slot->ClearInteraction();
    _Free(actor);
    InteractiveObjectManager::Instance().ArrivedNavGroupActor(actor, navGroupId);
    actor.ResetMoveCommand();
    actor.Release();
}

Ref<BaseActor> GateSpotController::GetWaitingActor(size_t index) {
    // An index out of range or an empty destination gives null, and the queue stays as it is.
    Ref<BaseActor> actor = index < destinations.size() ? HolderOf(*destinations[index]) : nullptr;
    if (!actor) return nullptr;
    _Free(*actor);
    destinations[index]->ClearInteraction();
    _ArrangeActors();
    // One that has found something else to do meanwhile has lost its turn.
    std::erase_if(_waitingVIPActors, [&](auto& vip) {
        return !vip || !vip->object().shown() || vip->CurNavGroupId() != navGroupId || vip->IsEngaged();
    });
    if (!_waitingVIPActors.empty()) {
        Ref<BaseActor> next = _waitingVIPActors.front();
        _waitingVIPActors.erase(_waitingVIPActors.begin());
        next->Reset();
        // At most one waiting VIP is let in per actor handed over. It is struck off the list
        // first, and goes back on it if there is still no room.
        ReserveInteraction(*next);
    }
    return actor;
}

/// Frees waiting spots that still name an actor though nobody hangs on them.
void GateSpotController::Execute(float fElapsed) {
    constexpr float term = 30;
    if ((_passedTime += fElapsed) < term) return;
    _passedTime = 0;
    for (const auto& slot : _WaitingSlots()) {
        if (!slot->object().children().empty()) continue;
        Ref<BaseActor> stray = std::exchange(slot->_interacted, nullptr);
        // The stray is released only if it still takes this gate for its spot and has no place in
        // the queue; otherwise just the slot is cleared.
        if (stray && stray->InteractedSpot() == this && !Expects(*stray)) stray->Release();
    }
}
