/*
 * Takes an actor from a requested move to what it does on arrival. PushMoveCommnad puts the
 * command on a stack whose top is the present goal, StartMove sets the legs going, and
 * StartMoveFromAnimationState asks for the path. _EndMove then starts a routine that pops the
 * command and turns to its subject. A goal on other land gets a move to a gate on top of it and
 * waits below. _GoOn takes up the top move, or wanders if there is none.
 */
#include "game/actors/BaseActor.h"

#include "engine/motion/Animator.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/wandering/WanderingMovementBase.h"
#include "game/actors/wandering/WanderingPoint.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/framework/PluginUtil.h"

bool BaseActor::CheckDirection(const Transform& from, Vec3 targetDirection) {
    return angleBetween(from.rotation(), headingOf(targetDirection)) <= 1;
}

// Height is left out: 0.04 away on the ground counts as arrived and 0.06 doesn't, whatever the
// difference in y. Facing must fit too, unless the command keeps the direction.
bool BaseActor::CheckArrival(const MoveCommand& command) const {
    return CheckDestination(transform().position(), command.position) &&
           (command.stayDirection || CheckDirection(transform(), command.direction));
}

// Beginning a move

void BaseActor::PushMoveCommnad(const MoveCommand& command) {
    // Once it sets out itself it no longer waits for anybody, so the other's _ClearMoves won't
    // reset it.
    _awaited = nullptr;
    // While paused, a wandering command isn't stacked. The actor stands still but counts as
    // wandering, so IsInteractable stays true.
    if (_isPausing && command.isWanderingCommand) {
        _toSpeed = 0;
        _isWandering = true;
        return UpdateLowerState(LowerBodyState::Standing);
    }
    // Comes before the push, so that it ends the old walk and not the new move.
    if (_isWandering && !command.isWanderingCommand) StopWandering();
    _moveCommandStack.push_back(command);
    if (CheckArrival(command)) {
        // No path is needed, but the move still ends through _EndMove, so its arrived state and
        // subject are dealt with as after a walk.
        astarAI->Stop();
        _CheckWanderingCommand(command.isWanderingCommand);
        _EndMove();
    } else if (_curLowerState != LowerBodyState::Moving) {
        StartMove();
    } else if (!_CheckAdditionalCammand(command)) {
        // The legs are moving already, and UpdateLowerState would do nothing for an unchanged
        // state, so the path is asked for directly.
        StartMoveFromAnimationState();
    }
}

/// What lies on other land is reached through a gate first. Says whether it has set out for one.
bool BaseActor::_CheckAdditionalCammand(const MoveCommand& command) {
    // The wandering point goes before the subject; a command with neither names no land and needs
    // no gate.
    const int to = command.destPoint ? command.destPoint->GroupId()
                   : command.subject ? command.subject->CurNavGroupId()
                                     : NavGroup::Nowhere;
    if (to == NavGroup::Nowhere || to == _curNavGroupId) return false;
    auto& world = InteractiveObjectManager::Instance();
    auto gate = world.GetNavGroupGateSpot(_curNavGroupId, to);
    if (!gate || gate->spots.empty()) return false;
    world.AddTransportingActor(*this);
    // The goal lies 2 short of the last place in the queue, on the side it comes from: from x = 0
    // towards a place at x = 10 it is x = 8, before onLand adjusts it.
    const Vec3 queueEnd = gate->spots.back()->transform().position();
    PushMoveCommnad(
        {.subject = gate.get(),
         .position = onLand(queueEnd - normalized(queueEnd - transform().position()) * 2, gate->transform()),
         .direction = gate->transform().forward()});
    return true;
}

/// The way is asked for when the animator has got it on its feet. The end of an earlier move would be taken for the
/// end of this one, so that is stopped.
void BaseActor::StartMove() {
    // The command is copied because the check may push onto the same stack, which can move its
    // elements in memory and leave a reference dangling.
    if (_moveCommandStack.empty() || _CheckAdditionalCammand(MoveCommand(_moveCommandStack.back()))) return;
    _endMoveRoutine.stop();
    _isWaitingForMovement = true;
    UpdateLowerState(LowerBodyState::Moving);
}

void BaseActor::StartMoveFromAnimationState() {
    _isWaitingForMovement = false;
    // The moves may have been dropped since StartMove.
    if (_moveCommandStack.empty()) return;
    _endMoveRoutine.stop();
    const MoveCommand command = _moveCommandStack.back();
    _CheckWanderingCommand(command.isWanderingCommand);
    // A special guest wanders to seats, which the nearest land can't stand in for.
    const bool keepsToLand = command.isWanderingCommand && command.destPoint;
    const AstarAI::Calls calls{.moving = {this, &BaseActor::UpdateMovement}, .end = {this, &BaseActor::_EndMove}};
    // With the direction kept, only the position matters. Otherwise the tracker gets both, or, if
    // the actor stands on the goal already, only the turn that is left.
    if (command.stayDirection)
        return astarAI->UpdatePathTrackerDestination(command.position, keepsToLand, AstarMoveType::Move, calls);
    if (!CheckDestination(transform().position(), command.position))
        return astarAI->UpdatePathTrackerDestination(command.position, command.direction, keepsToLand, calls);
    astarAI->Stop();
    astarAI->UpdatePathTrackerDestination(command.direction, keepsToLand, AstarMoveType::Dir, calls);
}

void BaseActor::_CheckWanderingCommand(bool isWanderingCommand) {
    _isWandering = isWanderingCommand;
    if (!_isWandering) return;
    EnableInteractionBounding(true);
    InteractiveObjectManager::Instance().StartWandering(*this);
}

// On the way

void BaseActor::UpdateMovement() {
    // Set before the early returns, so that the feet keep pace even when nobody can be met.
    _toSpeed = astarAI->CurSpeed();
    if (_isPausing || !IsInteractable() || _moveCommandStack.empty()) return;
    const ElementRef& goal = _moveCommandStack.back().subject;
    if (!goal || goal->InteractionObejctType() != InteractionType::Spot) return;
    Ref<InteractiveObject> met = InteractiveObjectManager::Instance().CheckIntersection(*this);
    // Somebody who is the subject of a move anywhere in the stack is passed over, as the actor is
    // going there already.
    if (met && std::ranges::none_of(_moveCommandStack, [&](auto& move) { return move.subject == met.get(); }))
        met->RequestMovement(*this);
}

// Ending it

void BaseActor::_EndMove() {
    // A check that still runs is dropped, so two ends in a row pop one command and not two.
    _endMoveRoutine.stop();
    _endMoveRoutine = _EndCheckRoutine();
}

Routine BaseActor::_EndCheckRoutine() {
    // Stop or a new start within these two frames ends the routine, and the command then stays on
    // the stack.
    co_await nextFrame();
    co_await nextFrame();
    if (_moveCommandStack.empty()) {
        if (_curLowerState == LowerBodyState::Moving) UpdateLowerState(LowerBodyState::Standing);
        co_return;
    }
    const MoveCommand command = _moveCommandStack.back();
    // Popped before the subject is told, so that a move pushed in answer lands on top and isn't
    // the one taken off.
    _moveCommandStack.pop_back();
    if (command.arrivedState != LowerBodyState::None) UpdateLowerState(command.arrivedState);
    if (command.subject) {
        if (command.subject->ReserveInteraction(*this)) command.subject->RequestAction(*this);
    } else if (command.subject.HasEnded()) {
        // A subject that is gone can't take the actor on, so it is set free; a command that never
        // had one ends without this.
        Release();
    }
}

// The stack is left alone, so StartMove can take up the top move again.
void BaseActor::Stop() {
    if (astarAI) astarAI->Stop();
    _endMoveRoutine.stop();
    if (_curLowerState == LowerBodyState::Moving) UpdateLowerState(LowerBodyState::Standing);
}

void BaseActor::ResetMoveCommand() {
    InteractiveObjectManager::Instance().ReleaseWanderingPoint(*this);
    _ClearMoves();
}

/// Whom it was going to meet waits no longer.
void BaseActor::_ClearMoves() {
    _awaited = nullptr;
    // The stack is emptied before anybody is told, so that calls coming back to this actor find
    // none of the old moves.
    const std::vector<MoveCommand> dropped = std::exchange(_moveCommandStack, {});
    for (auto move = dropped.rbegin(); move != dropped.rend(); ++move)
        if (auto other = move->subject.as<BaseActor>(); other && other->_awaited == this) {
            other->Reset();
            other->Release();
        }
}

void BaseActor::RemoveTargetMoveCommand(const InteractiveObject& target) {
    // The base of a reverse iterator lies just past its element, so the erase includes the match:
    // of A, target, B from the bottom up, only B stays. Without a match it is begin, and nothing
    // goes.
    auto topmost = std::find_if(_moveCommandStack.rbegin(), _moveCommandStack.rend(),
                                [&](auto& move) { return move.subject.IsOn(target.object()); });
    _moveCommandStack.erase(_moveCommandStack.begin(), topmost.base());
}

void BaseActor::RemoveTargetMoveCommand(const WanderingPoint& point) {
    std::erase_if(_moveCommandStack, [&](auto& move) { return move.destPoint.get() == &point; });
}

void BaseActor::DropMoveTo(const InteractiveObject& target) {
    if (!_moveCommandStack.empty() && _moveCommandStack.back().subject.IsOn(target.object()))
        _moveCommandStack.pop_back();
}

void BaseActor::CallOffMovesTo(const InteractiveObject& target) {
    auto leadsThere = [&](const MoveCommand& move) { return move.subject.IsOn(target.object()); };
    // Asked before the erase, which would hide that the top move led there. If another move was on
    // top, the walk isn't disturbed.
    const bool isUnderWay = !_moveCommandStack.empty() && leadsThere(_moveCommandStack.back());
    std::erase_if(_moveCommandStack, leadsThere);
    if (!isUnderWay || !_actionCommandQueue.empty() || _awaited) return;
    Stop();
    _GoOn();
}

void BaseActor::SetCurrentNavGroupId(int groupId) {
    _curNavGroupId = groupId;
    // Moves are dropped from the top until one has no wandering point or a point on this land;
    // what lies below that one stays, wherever it leads.
    auto leadsElsewhere = [&](const MoveCommand& move) {
        return move.destPoint && move.destPoint->GroupId() != groupId;
    };
    while (!_moveCommandStack.empty() && leadsElsewhere(_moveCommandStack.back())) _moveCommandStack.pop_back();
}

// Its legs

void BaseActor::UpdateLowerState(LowerBodyState state) {
    // Stores the new state and compares the old one in one step; without a change neither speed
    // nor animator is touched.
    if (std::exchange(_curLowerState, state) == state) return;
    if (state != LowerBodyState::Moving) {
        _isWaitingForMovement = false;
        _toSpeed = 0;
    }
    animationController->set(DefsAnimation::param_LowerState, int(state));
}

void BaseActor::ForceUpdateLowerState(LowerBodyState state) {
    // Sent even if the state is unchanged, when UpdateLowerState alone would tell the animator
    // nothing.
    SetTrigger(DefsAnimation::trigger_ForceLowerState);
    UpdateLowerState(state);
}

// Wandering

void BaseActor::_ReturnHome() {
    if (_home && object().parent() != _home) PluginUtil::AttachTransformSetWorldScaleInit(object(), *_home);
}

void BaseActor::_GoOn() { _moveCommandStack.empty() ? PlayWandering() : StartMove(); }

void BaseActor::PlayWandering() {
    Stop();
    ResetActionCommand();
    _ReturnHome();
    InteractiveObjectManager::Instance().EndTransit(*this);
    if (wanderingMovement) wanderingMovement->PlayWandering();
}

void BaseActor::StopWandering() {
    _isWandering = false;
    Stop();
    ResetActionCommand();
    if (wanderingMovement) wanderingMovement->StopWandering();
}

void BaseActor::Resume(int navGroupId) {
    // Being held by the InteractiveObjectManager itself doesn't count; any other holder keeps the
    // actor where it is.
    if (_interacted && !_interacted.as<InteractiveObjectManager>()) return;
    Stop();
    ResetMoveCommand();
    ResetActionCommand();
    _isWandering = true;
    _ReturnHome();
    if (wanderingMovement) wanderingMovement->Resume(navGroupId);
}

std::optional<std::vector<int>> BaseActor::GetAvailableGroupIds() const {
    if (!wanderingMovement || InteractionObejctType() != InteractionType::VIPActor) return std::nullopt;
    return wanderingMovement->GetAvailableGroupIds();
}
