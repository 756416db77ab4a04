#pragma once

#include "game/actors/spots/SpotGroup.h"
#include "game/scenery/effects/AnimatedObject.h"

namespace Pebblestone::Interaction {

/// A group that fills itself: now and then it calls as many of those who wander near it as it has slots free.
class DynamicSpotController : public SpotGroup {
public:
    FIELDS(DynamicSpotController, coolTime, isUnpausable, callActorAniOn, targetAnimatedObject, targetTrigger,
           targetDelay)

    float coolTime = 100;      ///< game seconds between two calls; less after one that nobody heard
    bool isUnpausable = false; ///< it also calls while it is not seen
    // A bell that rings when somebody is called
    bool callActorAniOn = false;
    OptionalRef<AnimatedObject> targetAnimatedObject;
    Name targetTrigger;
    float targetDelay = 0;

    void Init() override;
    using SpotGroup::Resume;
    void Resume() override { StartScheduledCall(); }
    void Pause() override;
    void StartScheduledCall();
    void StopScheduledCall() { _scheduledCall.stop(); }
    virtual void CallActors();

protected:
    void onEnable() override;
    /// The first of them, one for each free slot, are asked to come near.
    void _Call(const std::vector<Ref<BaseActor>>& candidates);
    void _AfterCall();

private:
    Routine _ScheduledCall();
    Routine _DelayedSendTrigger();

    Routine _scheduledCall, _sendTrigger;
    double _nextCallTime = 0;
    float _coolTimeWeight = 1;
};

} // namespace Pebblestone::Interaction

using Pebblestone::Interaction::DynamicSpotController;
