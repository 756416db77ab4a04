#pragma once

#include "game/actors/BaseActor.h"

class ActionCommandSet;
namespace Pebblestone::Actor {
struct ActionCondition;
}
namespace Pebblestone::Interaction {
class ActorSpotController;
class VIPSpotController;
} // namespace Pebblestone::Interaction

/// A special guest. It visits the spots that are kept for it one after another, and has its own ways of meeting others.
class VIPActor : public BaseActor {
public:
    FIELDS(VIPActor, isEnableActorInteraction, interactionCooltime, actionSets, actorSpotController)

    bool isEnableActorInteraction = false;
    float interactionCooltime = 30; ///< game seconds after a meeting or a pause in which nobody meets it
    std::vector<Ref<ActionCommandSet>> actionSets;
    OptionalRef<Pebblestone::Interaction::ActorSpotController> actorSpotController; ///< spots that go with it

    void Init(const ActorPrivateData& data, bool isNewbie) override;
    /// The guest goes to that spot when it has been to those that asked before.
    void PushRequestMovement(Pebblestone::Interaction::VIPSpotController& spot);
    void UpdateWanderingSpot();

    InteractionType InteractionObejctType() const override { return InteractionType::VIPActor; }
    bool EnableActorInteraction() const override { return isEnableActorInteraction; }
    void RequestAction(BaseActor& actor) override;
    void ReleaseActor(BaseActor& actor) override;
    void EnableInteractionBounding(bool enable) override;

    using BaseActor::ReserveInteraction;
    bool ReserveInteraction(BaseSpot& spot) override;
    void Release() override;
    void Reset() override;
    void PlayWandering() override;
    void UpdateMovement() override { _toSpeed = astarAI->CurSpeed(); }
    void SetCurrentNavGroupId(int groupId) override;

    void OnEnableInteraction() override;
    void OnDisableInteraction() override;
    void Pause() override;
    void Resume() override;
    void Resume(int navGroupId) override;

    // Its animator may know less than that of the others.
    void SetTrigger(Name hashId) override;
    void SetBoolAnimatorParameter(Name hashId, bool value) override;
    void ForceUpdateLowerState(LowerBodyState state) override { UpdateLowerState(state); }

protected:
    void _OnPlaySkillAnimation(const Message::DeactiveUseSkill& receiveMessage) override;

private:
    ActionCommandSet& _ChooseActionSet(BaseActor& targetActor);
    bool _CheckConditionCount(const std::vector<Pebblestone::Actor::ActionCondition>& conditionList,
                              BaseActor& targetActor);
    void _ScheduleResumInteraction();
    Routine _ResumeInteraction(float coolTime);
    void _UpdateInteractionBounding();

    std::deque<Ref<Pebblestone::Interaction::VIPSpotController>> _spotQueue; ///< the first is being visited
    bool _interactionCoolDone = false;
    Routine _scheduleEnableInteraction;
};
