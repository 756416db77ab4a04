#pragma once

#include "engine/nav/Path.h"
#include "game/actors/ActorTypes.h"

#include <deque>

namespace engine {
class PathFinder;
}

ENUM(AstarMoveType, Move_Dir, Dir, Move)

/// Takes an actor along a way over the land: speeds up, turns, brakes, and hops where the way begins or ends on a seat.
class AstarAI : public Component {
public:
    FIELDS(AstarAI, targetViewOffset, acceleration)

    Vec3 targetViewOffset{0, 1, 0}; ///< from its feet to what the camera looks at
    float acceleration = 2;

    struct Calls {
        Callback<void()> start, moving, end;
    };

    void AstarAIInit(BaseActor& baseActor);
    /// Goes there, then turns. Whoever wanders goes to the nearest land in its place.
    void UpdatePathTrackerDestination(Vec3 point, Vec3 direction, bool isWandering, Calls calls);
    /// Only goes there, or only turns that way.
    void UpdatePathTrackerDestination(Vec3 value, bool isWandering, AstarMoveType astarMoveType, Calls calls);
    void Stop();

    float CurSpeed() const { return _speed; }
    const std::deque<Vec3>& PathList() const { return _pathList; } ///< what is left of its way

protected:
    void onEnable() override;
    void onDisable() override;

private:
    void _Begin(AstarMoveType type, Calls calls);
    void _RequestPath(Vec3 point, bool isWandering);
    void _PathfindingComplete(const Path& path);
    void _RecoverFromPathError();
    void _TakeWaypoints(const std::vector<Vec3>& points);
    void _AccDecInit();

    Routine _StartMove();
    Routine _EndDirStartRotation();
    void _UpdatePosition();
    void _UpdateHop();
    void _DropWaypoint();
    void _MovementDirUpdate();
    void _Turn();
    bool _TurnsFirst() const;
    float _GetDecelerationSpeed(float remainDistance) const;

    Ref<BaseActor> _baseActor;
    Ref<PathFinder> _finder;
    float _speed = 0, _maxSpeed = 0, _angularSpeed = 0;
    float _remainDistance = 0; ///< beyond the next waypoint
    float _decelerationDistance = 1;
    std::deque<Vec3> _pathList;
    Vec3 _endPosition, _endDirection, _vDir;
    Quat _heading;
    float _turnSeconds = 0; ///< since it began to turn out of a stand
    Calls _calls;
    AstarMoveType _astarMoveType = AstarMoveType::Move_Dir;
    Routine _moveCorutione, _rotationCorutione;

    bool _hopsFirst = false, _hopsLast = false; ///< to those waypoints
    Vec3 _hopFrom;
    std::optional<float> _hopTime;
};
