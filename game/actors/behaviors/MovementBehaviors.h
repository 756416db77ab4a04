#pragma once

#include "engine/motion/Ease.h"
#include "game/actors/behaviors/ActionBehavior.h"

class BezierSpline;

/// Base of the behaviors that move the actor for as long as their action lasts. However early that ends, the actor is
/// where the move ends.
class MovableActorBehavior : public TargetActionBehavior {
protected:
    void OnStart(BaseActor& target, float duration) override;
    void OnEnd(BaseActor& target) override;
    virtual void _UpdateMove(float ratio, BaseActor& target) = 0;
    /// After each step.
    virtual void _Passed(float, float, BaseActor&) {}

private:
    Routine _PlayMoavableAction(float duration, Ref<BaseActor> target);

    Routine _playingMovableAction;
};

/// In an arc to a pivot, which may move.
class BezierMovementBehavior : public MovableActorBehavior {
    FIELDS(BezierMovementBehavior, destinationPivot, height, easeType, departurePivot, middlePivot)
    Ref<Object> destinationPivot;
    float height = 2; ///< of the point that pulls the arc, above its middle
    Ease easeType = Ease::Linear;
    OptionalRef<Object> departurePivot, middlePivot; ///< in place of where the actor is, and of that point

protected:
    void OnStart(BaseActor& target, float duration) override;
    void _UpdateMove(float ratio, BaseActor& target) override;

private:
    Vec3 _from, _middlePosition;
};

/// The same on its feet.
class ForwardMovementBehavior : public BezierMovementBehavior {
    FIELDS(ForwardMovementBehavior)

protected:
    void OnStart(BaseActor& target, float duration) override;
    void OnEnd(BaseActor& target) override;
};

/// The same as a leap. The actor then hangs on the pivot, and its landing ends the action.
class JumpMovementBehavior : public BezierMovementBehavior {
    FIELDS(JumpMovementBehavior, followDestinationDirection)
    bool followDestinationDirection = false;

protected:
    void OnStart(BaseActor& target, float duration) override;
    void _UpdateMove(float ratio, BaseActor& target) override;
    void _Passed(float passed, float duration, BaseActor& target) override;

private:
    bool _isLanding = false;
};

/// Along a path, and round and round one that loops.
class SplinePathMovementBehavior : public MovableActorBehavior {
    FIELDS(SplinePathMovementBehavior, path, minLoopCount, maxLoopCount)
    Ref<BezierSpline> path;
    int minLoopCount = 1, maxLoopCount = 1; ///< the second is never drawn

protected:
    void OnStart(BaseActor& target, float duration) override;
    void _UpdateMove(float ratio, BaseActor& target) override;

private:
    int _randLoopCount = 1;
};

/// Over the land after something that moves, with a pause each time it has got there.
class PathMovementBehavior : public TargetActionBehavior {
    FIELDS(PathMovementBehavior, destinationTransform)
    Ref<Object> destinationTransform;

protected:
    void OnStart(BaseActor& target, float) override;
    void OnEnd(BaseActor&) override;

private:
    Routine _StartPathMove(bool restart);
    void _UpdateMovement();
    void _EndMove();
    bool _StillHunts() const;

    Ref<BaseActor> _target;
    bool _isFinished = false;
    Routine _moveNavPath;
};

/// With its action the actor leaves its piece of land, as on a carrier.
class TransportingActorBehavior : public TargetActionBehavior {
    FIELDS(TransportingActorBehavior)

protected:
    void OnStart(BaseActor& target, float) override;
};

/// With the end of its action the actor belongs to other land.
class ArriveNewGroupBehavior : public TargetActionBehavior {
    FIELDS(ArriveNewGroupBehavior, destNavGroupId)
    int destNavGroupId = 1;

protected:
    void OnEnd(BaseActor& target) override;
};
