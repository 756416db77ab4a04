#pragma once

#include "engine/template/Template.h"
#include "game/actors/states/ActorBehavior.h"
#include "game/data/Enumerations.h"

// States that bring things and take them away. A pool is made when its thing is first needed.

class AttachActionBehavior : public ActorBehavior {
    FIELDS(AttachActionBehavior, attachActionObjectPrefab, delay)
    Asset<Template> attachActionObjectPrefab;
    float delay = 0.15f;
    void Play(BaseActor& actor, float) override;
};

class AttachUmbrellaBehavior : public ActorBehavior {
    FIELDS(AttachUmbrellaBehavior, delay)
    float delay = 0.15f;
    void Play(BaseActor& actor, float) override;
};

class AttachSpotBehavior : public ActorBehavior {
    FIELDS(AttachSpotBehavior, attchementPrefab)
    Asset<Template> attchementPrefab;
    void Enter(BaseActor& actor, Animator&) override;
};

/// Tells what the actor holds or wears there how fast it walks.
class AttachSpeedBehavior : public ActorBehavior {
    FIELDS(AttachSpeedBehavior, type)
    AttachPivotType type = AttachPivotType::Head;
    void Play(BaseActor& actor, float) override;
    void Exit(BaseActor& actor) override;

private:
    void _Tell(const BaseActor& actor, float speed) const;
};

class DespawnActionBehavior : public ActorBehavior {
    FIELDS(DespawnActionBehavior, type, enterDespawn)
    AttachPivotType type = AttachPivotType::RightHand;
    bool enterDespawn = false; ///< and not when the state is left
    void Enter(BaseActor& actor, Animator&) override;
    void Exit(BaseActor& actor) override;
};

/// Works on any animator.
class AttachObjectBehavior : public StateBehavior {
    FIELDS(AttachObjectBehavior, boneName, attchementPrefab, targetNormalizedTime)
    std::string boneName;
    Asset<Template> attchementPrefab;
    float targetNormalizedTime = 0;
    void onEnter(Animator&) override { _isDone = false; }
    void onPlay(Animator&, float progress) override;

private:
    bool _isDone = false;
};
