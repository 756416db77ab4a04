/*
 * Lets one actor at a time come to a spot, act there and leave. RequestMovement sends it to a
 * waiting point or straight to the spot, ReserveInteraction claims the spot on arrival, and
 * RequestAction attaches the actor and queues the commands. The claim is kept on both sides, in
 * _interacted and in the actor, and counts only while they agree. Child spots skip the waiting and
 * pass releases up to their parent.
 */
#include "game/actors/spots/ActionSpot.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/Sidestep.h"
#include "game/framework/PluginUtil.h"

COMPONENT(ActionSpot)

void ActionSpot::onEnable() {
    BaseSpot::onEnable();
    if (!IsChildSpot() && interactionRange > 0)
        InteractiveObjectManager::Instance().AddInteractiveBoundingObject(*this);
}

/// Whatever group it belongs to: who hangs on it would be hidden or destroyed with it.
void ActionSpot::onDisable() {
    // The manager may be gone already when the game shuts down.
    if (!InteractiveObjectManager::IsAlive()) return;
    InteractiveObjectManager::Instance().RemoveInteractiveBoundingObject(*this);
    BaseSpot::onDisable();
    // The holder goes first; the loop below then frees actors that merely hang here. The list of
    // children is copied, as a release may change it.
    ActionSpot::ReleaseAll();
    if (!IsChildSpot()) InteractiveObjectManager::Instance().CallOffMovesTo(*this);
    for (Object* child : std::vector(object().children()))
        if (auto passing = child->get<BaseActor>()) {
            passing->Reset();
            passing->Release();
        }
}

void ActionSpot::SetParent(BaseSpot& parent) {
    BaseSpot::SetParent(parent);
    _parent = &parent;
}

Ref<BaseActor> ActionSpot::InteractedActor() const {
    // An actor that has since turned to another spot no longer counts, even if _interacted still
    // names it.
    return _interacted && _interacted->InteractedSpot() == this ? _interacted : nullptr;
}

bool ActionSpot::Expects(const BaseActor& actor) const { return InteractedActor() == &actor; }

// Taking an actor

MoveCommand ActionSpot::MoveOnto(BaseSpot& subject) const {
    return {.subject = &subject,
            .position = transform().position(),
            .direction = transform().forward(),
            .arrivedState = state,
            .stayDirection = stayDirection};
}

void ActionSpot::RequestMovement(BaseSpot& subject, BaseActor& actor) {
    if (IsChildSpot() || waitingRange <= 0) return actor.PushMoveCommnad(MoveOnto(subject));
    // The waiting point is put on the actor's own ground if it is on the same land, otherwise on
    // the spot's. The actor will face the spot from there.
    const Vec3 here = transform().position(),
               waiting = onLand(pointAround(here, waitingRange),
                                actor.CurNavGroupId() == navGroupId ? actor.transform() : transform());
    actor.PushMoveCommnad({.subject = &subject, .position = waiting, .direction = normalized(here - waiting)});
}

void ActionSpot::_Hold(BaseActor& actor) {
    _interacted = &actor;
    actor.ReserveInteraction(*this);
}

bool ActionSpot::ReserveInteraction(BaseActor& actor) {
    // An actor that holds the spot already is let through, though its own claim may make the spot
    // look taken.
    if (!object().active() || (!IsInteractable() && !Expects(actor))) {
        actor.RemoveTargetMoveCommand(*this);
        actor.LeaveSpots(); // the group that sent it here
        actor.Release();
        return false;
    }
    _Hold(actor);
    // With a waiting range this runs twice: at the waiting point it claims the spot and pushes the
    // last stretch, and once the actor has arrived there it returns true.
    if (IsChildSpot() || waitingRange <= 0 || actor.CheckArrival(MoveOnto(*this))) {
        actor.UpdateLowerState(state);
        return true;
    }
    actor.PushMoveCommnad(MoveOnto(*this));
    return false;
}

void ActionSpot::RequestAction(BaseActor& actor) {
    _Hold(actor);
    if (!object().active() || commands.empty()) return ReleaseActor(actor);
    Pebblestone::PluginUtil::AttachTransformSetWorldScaleInit(actor.object(), object());
    // The gap has to be read before the next line moves the actor to the spot's origin.
    actor.sidestep->Lag(transform().position() - actor.transform().position()); // a swing has moved on meanwhile
    actor.transform().setLocalPosition({});
    // A swing hung askew when it came; from now on it leans with that.
    actor.transform().setLocalRotation(headingOf(actor.transform().localRotation() * Vec3{0, 0, 1}));
    // Each command is copied, so the callbacks are set on the copy and the spot's own list stays
    // unchanged.
    for (ActionCommand command : commands) {
        command.startActionCallback = {this, &InteractiveObject::OnStartAction};
        command.endActionCallback = {this, &InteractiveObject::OnEndAction};
        if (Expects(actor)) actor.PushActionCommand(command); // the start of one may release it
    }
}

// Letting it go

void ActionSpot::_Vacate(const BaseActor& actor) {
    // Someone else who leaves must not clear the holder's claim.
    if (_interacted == &actor) ClearInteraction();
}

void ActionSpot::ReleaseActorUpward(BaseActor& actor, bool force) {
    _Vacate(actor);
    // Each spot on the way up gives up its claim, and the topmost one releases the actor.
    _parent ? _parent->ReleaseActorUpward(actor, force) : actor.Release();
}

void ActionSpot::Release() {
    // Read before the claim is cleared, since afterwards there would be nobody to release.
    Ref<BaseActor> holder = InteractedActor();
    ClearInteraction();
    if (holder) holder->Release();
}

void ActionSpot::ReleaseAll() {
    Ref<BaseActor> holder = InteractedActor();
    if (!holder) return;
    // Unlike Release, this also resets the actor before letting it go.
    holder->Reset();
    holder->Release();
}

void ActionSpot::RecvSpotEvent(SpotEventType type) {
    // A child spot keeps the event from the base class and only passes it to its own holder.
    if (!IsChildSpot()) BaseSpot::RecvSpotEvent(type);
    Ref<BaseActor> holder = InteractedActor();
    if (holder && type == SpotEventType::NextAction) holder->ForceNextAction();
    if (holder && type == SpotEventType::EndLoopAction) holder->ForceEndLoop();
}
