#pragma once

#include "engine/motion/StateBehavior.h"
#include "game/actors/ActorTypes.h"

/// What a state of an animal's animator does for the actor around it. On a model that is only shown it does nothing.
class ActorBehavior : public StateBehavior {
public:
    FIELDS(ActorBehavior)

    virtual void Init(BaseActor& actor);

    void onEnter(Animator& animator) final;
    void onPlay(Animator&, float progress) final;
    void onExit(Animator&) final;

protected:
    virtual void Enter(BaseActor&, Animator&) {}
    virtual void Play(BaseActor&, float) {}
    virtual void Exit(BaseActor&) {}
    /// True the first time that it is due since the state was entered.
    bool Once(bool isDue) { return isDue && !std::exchange(_isDone, true); }
    float Seconds() const { return _timer; } ///< of game time in the state

private:
    Ref<BaseActor> _target;
    float _timer = 0;
    bool _isDone = false;
};

/// Lets the actor set out once it is on its feet.
class StartMoveBehavior : public ActorBehavior {
    FIELDS(StartMoveBehavior)
    void Play(BaseActor& actor, float) override;
};

class EndActionBehavior : public ActorBehavior {
    FIELDS(EndActionBehavior, firstStart)
    bool firstStart = false; ///< the animator begins with this state, which ends nothing
    void Enter(BaseActor& actor, Animator&) override;
};

/// After something that the player made it do, it wanders again.
class EndCustomActionBehavior : public ActorBehavior {
    FIELDS(EndCustomActionBehavior, isFeedAnimation)
    bool isFeedAnimation = false;
    void Exit(BaseActor& actor) override;
};

/// While the state plays, a camera that follows the actor follows its neck.
class TargetViewBehavior : public ActorBehavior {
    FIELDS(TargetViewBehavior)
    void Enter(BaseActor& actor, Animator&) override;
    void Play(BaseActor& actor, float) override;
    void Exit(BaseActor& actor) override;

private:
    bool _followsNeck = false;
};

/// The same from one state to a later one.
class TargetViewStartEndBehavior : public TargetViewBehavior {
    FIELDS(TargetViewStartEndBehavior, isStart)
    bool isStart = true;
    void Enter(BaseActor& actor, Animator& animator) override {
        if (isStart) TargetViewBehavior::Enter(actor, animator);
    }
    void Exit(BaseActor& actor) override {
        if (!isStart) TargetViewBehavior::Exit(actor);
    }
};
