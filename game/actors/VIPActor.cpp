/*
 * Lets a guest be met, choose how it acts with whoever meets it, and visit its own spots one after
 * another. Each release starts a cooldown, during which the guest is off the manager's list of
 * things to meet. Spots wait in _spotQueue: the first is asked to move the guest at once, and
 * Release drops it and asks the next. Init has to run before meetings, as the choice of an action
 * set needs the sets in order.
 */
#include "game/actors/VIPActor.h"

#include "engine/motion/Animator.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/behaviors/ActionCommandSet.h"
#include "game/actors/spots/ActorSpotController.h"
#include "game/actors/spots/VIPSpotController.h"
#include "game/actors/wandering/WanderingMovementBase.h"
#include "game/data/definitions/DefsAnimation.h"
#include "game/framework/MessageSender.h"

COMPONENT(VIPActor)

void VIPActor::Init(const ActorPrivateData& data, bool isNewbie) {
    BaseActor::Init(data, isNewbie);
    UpdateWanderingSpot();
    // _ChooseActionSet relies on this order, fewest conditions first.
    std::ranges::stable_sort(actionSets, {}, [](auto& set) { return set->conditionList.size(); });
}

void VIPActor::UpdateWanderingSpot() {
    if (wanderingMovement) wanderingMovement->UpdateData();
}

// Meetings

void VIPActor::RequestAction(BaseActor& actor) {
    // Keeps _ChooseActionSet from taking the first of no sets.
    if (actionSets.empty()) return BaseActor::RequestAction(actor);
    _ChooseActionSet(actor).RequestAction(*this, actor);
}

/// Any of those that fit and ask the most.
ActionCommandSet& VIPActor::_ChooseActionSet(BaseActor& targetActor) {
    std::vector<Ref<ActionCommandSet>> best;
    for (const auto& set : actionSets) {
        // A set without conditions would fit everybody, so it is left for the fallback. With
        // fitting sets of 1, 2 and 2 conditions, the first 2 throws out the 1, and chance decides
        // between the two left.
        if (set->conditionList.empty() || !_CheckConditionCount(set->conditionList, targetActor)) continue;
        if (!best.empty() && set->conditionList.size() > best.front()->conditionList.size()) best.clear();
        best.push_back(set);
    }
    // The fallback is the set with the fewest conditions, taken without testing them.
    return best.empty() ? *actionSets.front() : *anyOf(best);
}

bool VIPActor::_CheckConditionCount(const std::vector<ActionCondition>& conditionList, BaseActor& targetActor) {
    return std::ranges::all_of(conditionList, [&](auto& condition) { return condition.Holds(*this, targetActor); });
}

void VIPActor::ReleaseActor(BaseActor& actor) {
    _ScheduleResumInteraction();
    BaseActor::ReleaseActor(actor);
}

void VIPActor::EnableInteractionBounding(bool enable) {
    if (isEnableActorInteraction && std::exchange(_enableInteractionBounding, enable) != enable)
        _UpdateInteractionBounding();
}

void VIPActor::_UpdateInteractionBounding() {
    auto& world = InteractiveObjectManager::Instance();
    // Both flags must agree: the end of a cooldown doesn't bring back a guest whose bounding is
    // switched off.
    const bool mayBeMet = _enableInteractionBounding && _interactionCoolDone;
    mayBeMet ? world.AddInteractiveBoundingObject(*this) : world.RemoveInteractiveBoundingObject(*this);
}

void VIPActor::_ScheduleResumInteraction() {
    // An older cooldown would end the new one too early. With a cooltime of 10 and releases at 0
    // and 6, the guest can be met again at 16, not at 10.
    _scheduleEnableInteraction.stop();
    if (!isEnableActorInteraction) return;
    _interactionCoolDone = false;
    _UpdateInteractionBounding();
    _scheduleEnableInteraction = _ResumeInteraction(interactionCooltime);
}

Routine VIPActor::_ResumeInteraction(float coolTime) {
    co_await gameSeconds(coolTime);
    _interactionCoolDone = true;
    _UpdateInteractionBounding();
}

// Its spots

void VIPActor::PushRequestMovement(VIPSpotController& spot) {
    if (contains(_spotQueue, &spot)) return;
    _spotQueue.push_back(&spot);
    // Later spots wait for their turn in Release.
    if (_spotQueue.size() == 1) spot.RequestMovement(*this);
}

bool VIPActor::ReserveInteraction(BaseSpot& spot) {
    SetLastInteracted(spot);
    return true;
}

void VIPActor::Release() {
    _Unbind();
    _ReturnHome();
    // A guest that is leaving starts nothing new, neither a spot nor its wandering.
    if (_isLeaving) return;
    if (!ActionCommands().empty()) ResetActionCommand();
    // The finished spot goes before the queue is tidied. The other way round, tidying might
    // already have removed it, and this would drop a spot that is still waiting.
    if (!_spotQueue.empty()) _spotQueue.pop_front();
    std::erase_if(_spotQueue, [&](auto& spot) { return !spot || !spot->object().active() || !spot->Expects(*this); });
    _spotQueue.empty() ? _GoOn() : _spotQueue.front()->RequestMovement(*this);
}

void VIPActor::Reset() {
    // Emptied first, so that a Release during the base reset finds no next spot to go to.
    _spotQueue.clear();
    BaseActor::Reset();
}

void VIPActor::PlayWandering() {
    _Unbind();
    BaseActor::PlayWandering();
}

void VIPActor::SetCurrentNavGroupId(int groupId) {
    _curNavGroupId = groupId;
    MessageSender::Instance().UpdateTravelerNavGroup(actorId, groupId);
    if (actorSpotController) actorSpotController->ChangeNavGroupId(groupId);
}

// Being in the world

void VIPActor::OnEnableInteraction() { InteractiveObjectManager::Instance().AddVIPActor(*this); }

void VIPActor::OnDisableInteraction() {
    // A cooldown still running would put the guest back among the things to meet after it has been
    // removed.
    _scheduleEnableInteraction.stop();
    InteractiveObjectManager::Instance().RemoveVIPActor(*this);
}

void VIPActor::Pause() {
    BaseActor::Pause();
    // The cooldown doesn't go on while the guest rests; Resume begins a whole new one, even if the
    // last had ended.
    _scheduleEnableInteraction.stop();
}

void VIPActor::Resume() {
    BaseActor::Resume();
    UpdateWanderingSpot();
    _ScheduleResumInteraction();
}

/// What it was doing would go on from the new place, and its old spot stay taken, so it lets go of all first.
void VIPActor::Resume(int navGroupId) {
    if (!IsInteractable()) return;
    Reset();
    _isWandering = true;
    if (wanderingMovement) wanderingMovement->Resume(navGroupId);
}

// Its animator

void VIPActor::SetTrigger(Name hashId) {
    // An animation that is not there can't report its end, so the action is ended at once instead
    // of waiting for it.
    animationController->knows(hashId) ? BaseActor::SetTrigger(hashId) : EndActionFromAnimation();
}

void VIPActor::SetBoolAnimatorParameter(Name hashId, bool value) {
    if (animationController->knows(hashId)) BaseActor::SetBoolAnimatorParameter(hashId, value);
}

void VIPActor::_OnPlaySkillAnimation(const Message::DeactiveUseSkill& receiveMessage) {
    if (animationController->knows(DefsAnimation::trigger_Skilling)) BaseActor::_OnPlaySkillAnimation(receiveMessage);
}
