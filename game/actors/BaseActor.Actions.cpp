/*
 * Plays an actor's queued actions in its animator and settles what it is bound to, be it a spot or
 * another actor. PushActionCommand starts a command if none is in play; EndActionFromAnimation
 * reports its end, begins the next one, and after the last has the holder release the actor.
 * Callbacks may change the queue, so every start, end and reset raises _actionCount, and a step
 * that finds it changed after a callback gives up. Release unbinds the actor and sends it on,
 * while Reset also clears its animation and moves.
 */
#include "game/actors/BaseActor.h"

#include "engine/motion/Animator.h"
#include "game/actors/spots/BaseSpot.h"
#include "game/actors/states/ActorBehavior.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/SkillElement.h"
#include "game/framework/messages/LandMarkMessages.h"

// The animator

void BaseActor::InitAnimator() {
    for (Component* component : animationController->object().components())
        if (auto* behavior = dynamic_cast<ActorBehavior*>(component)) behavior->Init(*this);
}

void BaseActor::SetTrigger(Name hashId) { animationController->fire(hashId); }
void BaseActor::SetInt(Name hashId, int param) { animationController->set(hashId, param); }
int BaseActor::GetAniInt(Name hashId) const { return int(animationController->number(hashId)); }

void BaseActor::SetBoolAnimatorParameter(Name hashId, bool value) {
    // Kept here as well, so that GetBoolAnimatorParameter can answer without the animator, with
    // false for a parameter that was never set.
    _boolParameters[hashId] = value;
    animationController->set(hashId, value);
}

bool BaseActor::GetBoolAnimatorParameter(Name hashId) const {
    auto known = _boolParameters.find(hashId);
    return known != _boolParameters.end() && known->second;
}

// The queue

void BaseActor::PushActionCommand(const ActionCommand& command) {
    _actionCommandQueue.push_back(command);
    // The command in play stays at the front until it ends, so a size of 1 means that nothing was
    // playing.
    if (_actionCommandQueue.size() == 1) _PlayAction(command);
}

// Takes the command by value, because the start callback may clear the queue that it came from.
void BaseActor::_PlayAction(ActionCommand command) {
    _loopingCoroutine.stop();
    // An EndLoop left over from the action before could otherwise end this one's loop as soon as
    // it begins.
    animationController->reset(DefsAnimation::trigger_EndLoop);
    _curActionCommand = command;
    _curUpperAction = command.action;
    const int number = ++_actionCount;
    command.startActionCallback(*this, command.action, command.duration);
    // The callback has started, ended or reset an action, and going on would set the animator for
    // a command that is no longer current.
    if (number != _actionCount) return;
    if (command.resultParam >= 0) SetInt(DefsAnimation::param_Result, command.resultParam);
    _PlayActionTrigger(command);
    if (number != _actionCount) return;
    if (command.isWanderingPointIdle && _curLowerState == LowerBodyState::Standing)
        SetBoolAnimatorParameter(DefsAnimation::param_LowerIdle, true);
    // Jumping gets no timer even with a duration, so its end has to come from elsewhere.
    if (command.duration > 0 && command.action != UpperBodyAction::Jumping)
        _loopingCoroutine = _PlayLoopingAction(command.action, command.duration);
}

void BaseActor::_PlayActionTrigger(const ActionCommand& command) {
    constexpr int scratch = 999999; // a material that is none
    if (command.action == UpperBodyAction::Story || command.action == UpperBodyAction::EStory) {
        auto partner = _interacted.as<BaseActor>();
        // A story needs an actor as partner. Without one no trigger is fired, though the command
        // stays current until something ends it.
        if (!partner) return;
        SetInt(DefsAnimation::param_Story, partner->actorId);
    }
    if (command.action == UpperBodyAction::Scratch) SetInt(DefsAnimation::param_Material, scratch);
    // Remembered so that _DropActionAnimation can withdraw it if the action is over early.
    if ((_playedTrigger = command.Trigger())) SetTrigger(_playedTrigger);
}

Routine BaseActor::_PlayLoopingAction(UpperBodyAction action, float duration) {
    co_await gameSeconds(duration);
    // Plain Idle has no loop to leave and is ended directly. The others are only asked to leave
    // theirs, and their command stays current until EndActionFromAnimation is called.
    const bool hasState = action != UpperBodyAction::Idle || GetBoolAnimatorParameter(DefsAnimation::param_LowerIdle);
    hasState ? ForceEndLoop() : EndActionFromAnimation();
}

void BaseActor::EndActionFromAnimation() {
    const int number = ++_actionCount;
    // Emptied before the callback, so that an end called from within it doesn't report the same
    // action twice.
    if (auto ended = std::exchange(_curActionCommand, {})) ended->endActionCallback(*this, ended->action);
    if (number != _actionCount) return;
    _loopingCoroutine.stop();
    _DropActionAnimation();
    animationController->reset(DefsAnimation::trigger_EndLoop);
    if (_actionCommandQueue.empty()) return;
    _actionCommandQueue.pop_front();
    // Another command is played next; failing that, a holder that still exists lets the actor go,
    // and for one that has ended the actor releases itself. Bound to nothing, it stays as it is.
    if (!_actionCommandQueue.empty())
        _PlayAction(_actionCommandQueue.front());
    else if (_interacted)
        _interacted->ReleaseActor(*this);
    else if (_interacted.HasEnded())
        Release();
}

/// An action that is over before its animation must neither go on nor begin late.
void BaseActor::_DropActionAnimation() {
    if (!_playedTrigger) return;
    animationController->reset(std::exchange(_playedTrigger, {}));
    animationController->fire(DefsAnimation::trigger_Reset);
}

void BaseActor::ForceEndLoop() {
    animationController->fire(DefsAnimation::trigger_EndLoop);
    if (GetBoolAnimatorParameter(DefsAnimation::param_LowerIdle))
        SetBoolAnimatorParameter(DefsAnimation::param_LowerIdle, false);
}

void BaseActor::ForceNextAction() {
    // A lower idle is left by way of its loop; any other action is cut off here, end callback
    // included.
    GetBoolAnimatorParameter(DefsAnimation::param_LowerIdle) ? ForceEndLoop() : EndActionFromAnimation();
}

// Drops the current action and the queue without calling the end callback, unlike
// EndActionFromAnimation. The raised count also stops a _PlayAction whose callback led here.
void BaseActor::ResetActionCommand() {
    _actionCount++;
    _loopingCoroutine.stop();
    _curActionCommand.reset();
    _actionCommandQueue.clear();
    _DropActionAnimation();
    ForceEndLoop();
}

// What the player makes it do. The animation lets it wander again.

void BaseActor::_PlayCustomAction(Name trigger) {
    StopWandering();
    _toSpeed = 0;
    SetTrigger(_playedTrigger = trigger);
}

void BaseActor::StartFeedMaterial(int material) {
    if (!_isWandering) return;
    _PlayCustomAction(DefsAnimation::trigger_Feed);
    EnableInteractionBounding(false);
    SetInt(DefsAnimation::param_Material, material);
}

void BaseActor::_OnPlaySkillAnimation(const Message::DeactiveUseSkill& receiveMessage) {
    const auto& skill = receiveMessage.SkillElement;
    if (!_isWandering || !skill || skill->skillOwner != DefsValue::E_SkillOwner::Actor || skill->ownerId != actorId)
        return;
    _PlayCustomAction(DefsAnimation::trigger_Skilling);
    UpdateLowerState(LowerBodyState::Standing);
}

// What has it

bool BaseActor::IsOrderAction() const { return !_isWandering && _interacted && !_interacted.as<BaseActor>(); }

// A move engages the actor only if it has a subject and isn't part of wandering. An actor waiting
// for a partner counts through _awaited, since the move that turns it has no subject.
bool BaseActor::IsEngaged() const {
    if (_isWandering) return false;
    if (_awaited || !_actionCommandQueue.empty()) return true;
    return !_moveCommandStack.empty() && _moveCommandStack.back().subject &&
           !_moveCommandStack.back().isWanderingCommand;
}

bool BaseActor::ReserveInteraction(BaseSpot& spot) {
    _isWandering = false;
    SetLastInteracted(spot);
    EnableInteractionBounding(false);
    return true;
}

// Only binds; unlike the overload for a spot, it leaves wandering and the bounding alone.
bool BaseActor::ReserveInteraction(ElementRef element) {
    _interacted = element;
    return true;
}

void BaseActor::SetLastInteracted(BaseSpot& spot) {
    _interactedSpot = &spot;
    _interacted = &spot;
}

void BaseActor::_Unbind() {
    _awaited = nullptr;
    _interactedSpot = nullptr;
    _interacted = nullptr;
}

void BaseActor::Release() {
    // Has to come before _Unbind, which clears the holder and the spot that the record is made
    // from.
    _RecordInteraction();
    _Unbind();
    _ReturnHome();
    // Set while LeaveSpots runs. A holder that releases the actor then must not send it on,
    // because the caller isn't done with it.
    if (_isLeaving) return;
    if (!_actionCommandQueue.empty()) ResetActionCommand(); // it was let go in the middle of them
    _GoOn();
}

/// It comes back sooner to what it likes.
void BaseActor::_RecordInteraction() {
    if (!_interacted || _interacted->InteractionInterval() <= 0) return;
    const bool likes = _interactedSpot && contains(_privateData.tableData->like_tag, _interactedSpot->favoriteTag);
    const double weight = likes ? CSVDataManager::Instance().constantData().order_action_cooltime_weight_by_like : 1;
    // Removes ended holders and the earlier entry for this one, so that the new time replaces the
    // old instead of standing beside it.
    std::erase_if(_lastInteractions, [&](auto& last) { return !last.first || last.first == _interacted; });
    // An interval of 60 with a weight of 0.5 is over when the game clock has moved on by 30, with
    // a weight of 1 only after 60.
    _lastInteractions.emplace_back(_interacted, clocks().game() + weight * _interacted->InteractionInterval());
}

bool BaseActor::CheckinteractionInterval(InteractiveObject& target) {
    // Whatever isn't a Spot is cast to an actor unchecked, so a new InteractionType has to be one
    // too or be told apart here.
    if (target.InteractionObejctType() != InteractionType::Spot && !static_cast<BaseActor&>(target).CanBeMet())
        return false;
    const ElementRef wanted = &target;
    return std::ranges::none_of(_lastInteractions,
                                [&](auto& last) { return last.second > clocks().game() && last.first == wanted; });
}

void BaseActor::CancelInteraction() {
    // A partner bound in return is let go first, while the binding can still be read; Reset then
    // clears this side.
    if (auto partner = _interacted.as<BaseActor>(); partner && partner->_interacted == this) ReleaseActor(*partner);
    Reset();
}

void BaseActor::LeaveSpots() {
    // The former value is put back at the end, so that a nested call doesn't lift the flag for the
    // outer one.
    const bool wasLeaving = std::exchange(_isLeaving, true);
    // On its way to a slot or an event it may be bound to nothing, or to the spot before.
    std::vector<ElementRef> holders{_interacted};
    // All holders are gathered before one is told, because a release can clear the binding and
    // change the moves read here.
    for (const MoveCommand& move : _moveCommandStack)
        if (auto spot = move.subject.as<BaseSpot>(); spot && spot->Expects(*this)) addOnce(holders, move.subject);
    for (const ElementRef& holder : holders)
        if (holder) holder->ForceReleaseActor(*this);
    _isLeaving = wasLeaving;
}

// Tells the holders while the binding still names them, then clears everything. It doesn't call
// _GoOn, so what the actor does next is up to the caller.
void BaseActor::Reset() {
    LeaveSpots();
    _Unbind();
    if (_isWandering) StopWandering();
    ResetAnimation();
    _ReturnHome();
}

void BaseActor::ResetAnimation() {
    SetBoolAnimatorParameter(DefsAnimation::param_LowerIdle, false);
    animationController->reset(DefsAnimation::trigger_EndInternalLoop);
    // Cleared first, so that the call below reports the end of the current action but begins no
    // other and releases nobody.
    _actionCommandQueue.clear();
    EndActionFromAnimation();
    _ClearMoves();
    Stop();
    DetachActionPartAll();
    DespawnAttachedAll();
    ForceUpdateLowerState(LowerBodyState::Standing);
    // Fired here too, because _DropActionAnimation does so only when a trigger was remembered.
    animationController->fire(DefsAnimation::trigger_Reset);
}

// Meetings

float BaseActor::IntractionRange() const {
    return _privateData.statData ? _privateData.statData->interaction_range : 0;
}

// Runs on the actor that is to be met, with the one that comes as its argument. With this one at x
// = 10, the other at 0 and a distance of 1, the meeting point is 9, from where the other looks
// towards +x and this one towards -x.
void BaseActor::RequestMovement(BaseActor& actor) {
    if (!IsInteractable()) return actor.Release();
    if (IsEngaged()) return; // a spot has called it, or somebody else comes
    Stop();
    ResetActionCommand();
    const Vec3 here = transform().position(), towards = normalized(here - actor.transform().position());
    const Vec3 meeting = onLand(here - towards * actorInteractionDistance, transform());
    actor.PushMoveCommnad({.subject = this, .position = meeting, .direction = towards});
    // A move to where it already stands, which only turns it towards the meeting point.
    PushMoveCommnad({.position = here, .direction = normalized(meeting - here)});
    _awaited = &actor;
    actor.EnableInteractionBounding(false);
    EnableInteractionBounding(false);
}

bool BaseActor::ReserveInteraction(BaseActor& actor) {
    // The wait is used up by whoever arrives, and anyone but the awaited actor is released instead
    // of bound.
    if (std::exchange(_awaited, nullptr) != &actor) { // it has not waited
        actor.Release();
        return false;
    }
    _interacted = &actor;
    // Bound both ways, so that each is the holder that releases the other when its actions run
    // out.
    actor._interacted = this;
    return true;
}

void BaseActor::RequestAction(BaseActor& actor) {
    actor.PushActionCommand({UpperBodyAction::Greeting});
    PushActionCommand({UpperBodyAction::Greeting});
}

void BaseActor::ReleaseActor(BaseActor& actor) {
    // Gives back this actor's own bounding, which RequestMovement switched off; the other one only
    // gets its release.
    EnableInteractionBounding(true);
    actor.Release();
}
