#pragma once

#include "engine/fields/Name.h"
#include "engine/template/Template.h"
#include "game/actors/behaviors/ActionBehavior.h"
#include "game/data/Enumerations.h"

class AnimatedObject;
namespace Pebblestone::Interaction {
class ActorSpotController;
}

/// Base of the behaviors that do one thing some time after their action has begun. A new beginning, whoever's it is,
/// takes the place of one that waits.
class DelayedBehavior : public TargetActionBehavior {
public:
    FIELDS(DelayedBehavior, delay)

    float delay = 0; ///< game seconds

protected:
    void OnStart(BaseActor& target, float) override;
    virtual bool _Waits() const { return delay > 0; }
    virtual void _Act(BaseActor& actor) = 0;

private:
    Routine _ActLater(Ref<BaseActor> actor);

    Routine _pending;
};

class CallActorSpotBehavior : public DelayedBehavior {
    FIELDS(CallActorSpotBehavior, targetSpot)
    Ref<Pebblestone::Interaction::ActorSpotController> targetSpot;

protected:
    bool _Waits() const override { return delay >= 0; }
    void _Act(BaseActor& actor) override;
};

class SendSpotEventBehavior : public DelayedBehavior {
    FIELDS(SendSpotEventBehavior, targetSpot, spotEvent)
    Ref<BaseSpot> targetSpot;
    SpotEventType spotEvent = SpotEventType::Enable;

protected:
    void _Act(BaseActor&) override;
};

class SendTriggerBehavior : public DelayedBehavior {
    FIELDS(SendTriggerBehavior, targetAnimatedObject, trigger)
    OptionalRef<AnimatedObject> targetAnimatedObject;
    Name trigger;

protected:
    void _Act(BaseActor&) override;
};

/// Shows an effect for a while, on the actor or at a pivot.
class AttachEffectBehavior : public DelayedBehavior {
    FIELDS(AttachEffectBehavior, effectPrefab, useActorPartPivot, attachPivot, type, effectDuration)
    Asset<Template> effectPrefab;
    bool useActorPartPivot = false;
    OptionalRef<Object> attachPivot;
    AttachPivotType type = AttachPivotType::Head;
    float effectDuration = 10;

protected:
    void onCreate() override;
    void _Act(BaseActor& actor) override;
};

/// Gives the actor any one of the parts.
class AttachPartBehavior : public DelayedBehavior {
    FIELDS(AttachPartBehavior, partPrefabs)
    std::vector<Asset<Template>> partPrefabs;

protected:
    void onCreate() override;
    void _Act(BaseActor& actor) override;
};

class TeleportMovementBehavior : public DelayedBehavior {
    FIELDS(TeleportMovementBehavior, destinationPivot)
    Ref<Object> destinationPivot;

protected:
    void _Act(BaseActor& actor) override;
};

/// Lets all leave the spot when its action goes on for too long.
class WaitingBreakBehavior : public TargetActionBehavior {
    FIELDS(WaitingBreakBehavior, maxWaitingTime)
    float maxWaitingTime = 30;

protected:
    void OnStart(BaseActor&, float) override;
    void OnEnd(BaseActor&) override { _checkWaitingTime.stop(); }

private:
    Routine _CheckWaitingTime(Ref<BaseSpot> ownerSpot);

    Routine _checkWaitingTime;
};
