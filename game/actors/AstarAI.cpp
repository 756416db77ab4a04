/*
 * Turns a request for a place, a direction or both into movement spread over frames. A request
 * stores its callbacks and asks the PathFinder; the answer reaches _PathfindingComplete, which
 * fills _pathList and starts _StartMove. That coroutine turns, hops or walks once a frame until
 * the list is empty and no answer is awaited. Turning on the spot has a coroutine of its own.
 * AstarAIInit has to come before the first request, because the steps use _baseActor unchecked.
 */
#include "game/actors/AstarAI.h"

#include "engine/motion/Animator.h"
#include "engine/nav/Navigation.h"
#include "engine/nav/PathFinder.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/wandering/WanderingPoint.h"

COMPONENT(AstarAI)

static constexpr float highestStep = 0.15f; ///< anything higher takes a hop
static constexpr float turningPace = 0.6f;  ///< at which the feet go while it turns where it stands

void AstarAI::onEnable() {
    if (!(_finder = get<PathFinder>())) _finder = &object().add<PathFinder>();
    _finder->answered.add(this, &AstarAI::_PathfindingComplete);
}

void AstarAI::onDisable() {
    _finder->answered.remove(this, &AstarAI::_PathfindingComplete);
    Stop();
}

void AstarAI::AstarAIInit(BaseActor& baseActor) {
    _baseActor = &baseActor;
    _pathList.clear();
    // Without stats both speeds keep their former values, 0 in a fresh component.
    if (auto stats = baseActor.PrivateData().statData) _maxSpeed = stats->speed, _angularSpeed = stats->angular_speed;
}

// Requests

void AstarAI::UpdatePathTrackerDestination(Vec3 point, Vec3 direction, bool isWandering, Calls calls) {
    _endDirection = direction;
    _Begin(AstarMoveType::Move_Dir, std::move(calls));
    _RequestPath(point, isWandering);
}

void AstarAI::UpdatePathTrackerDestination(Vec3 value, bool isWandering, AstarMoveType astarMoveType, Calls calls) {
    _Begin(astarMoveType, std::move(calls));
    if (astarMoveType == AstarMoveType::Move) _RequestPath(value, isWandering);
    if (astarMoveType != AstarMoveType::Dir) return;
    // An actor on its way isn't turned, and the request counts as done at once. _Begin has already
    // set the type to Dir, so the walk reports nothing more when it finishes.
    if (_moveCorutione) return _calls.end();
    if (_finder) _finder->cancel();
    _endDirection = value;
    _rotationCorutione = _EndDirStartRotation();
}

/// A turn that belongs to the last request must not report the end of this one.
void AstarAI::_Begin(AstarMoveType type, Calls calls) {
    _rotationCorutione.stop();
    _astarMoveType = type;
    _calls = std::move(calls);
    _calls.start();
}

void AstarAI::_RequestPath(Vec3 point, bool isWandering) {
    auto land = isWandering ? navigation().nearest(point) : std::nullopt;
    // The exact point is kept when nobody wanders or no land is found. It may lie off the land, as
    // a seat does; _TakeWaypoints then adds it as the last stretch.
    _endPosition = land ? land->point : point;
    if (_finder) _finder->request(_endPosition);
}

void AstarAI::Stop() {
    if (_finder) _finder->cancel();
    _pathList.clear();
    _rotationCorutione.stop();
    // The member is emptied first, so that running() is false even if the walk itself led here,
    // through its `moving` callback for instance. Its loop then goes on to the wait instead of
    // reporting an arrival.
    std::exchange(_moveCorutione, {}).stop();
}

// The way

void AstarAI::_PathfindingComplete(const Path& path) {
    // An answer to an earlier request is of no use once only a turn is wanted.
    if (_astarMoveType == AstarMoveType::Dir) return;
    _moveCorutione.stop();
    if (path.error) return _RecoverFromPathError();
    _TakeWaypoints(path.points);
    _MovementDirUpdate();
    // Only with an empty handle do speed and turning time begin at 0; otherwise the actor takes
    // its pace along onto the new way.
    if (!_moveCorutione) _speed = _turnSeconds = 0;
    _AccDecInit();
    _moveCorutione = _StartMove();
}

// Each failure frees the actor from its spots and its move. The 31st one counted puts it on a
// wandering point instead; the count goes back to 0 before that point is looked for, so without
// one the counting starts over.
void AstarAI::_RecoverFromPathError() {
    constexpr int patience = 31;
    BaseActor& actor = *_baseActor;
    actor.LeaveSpots();
    actor.ResetMoveCommand();
    actor.Release();
    if (++actor.passErrCount < patience) return;
    actor.passErrCount = 0;
    auto point = InteractiveObjectManager::Instance().FindWanderingPoint(actor);
    if (!point) return;
    actor.CancelInteraction();
    transform().setPosition(point->GetWorldPosition());
    actor.PlayWandering();
}

// Expects at least one point, since the front and the back are read unchecked. With the actor at
// height 0, a first waypoint at 0.2 takes a hop and one at 0.1 is simply walked to.
void AstarAI::_TakeWaypoints(const std::vector<Vec3>& points) {
    _pathList.clear();
    for (Vec3 point : points) addOnce(_pathList, point);
    _hopTime.reset();
    _hopsFirst = std::fabs(_pathList.front().y - transform().position().y) > highestStep;
    _hopsLast = std::fabs(_pathList.back().y - _endPosition.y) > highestStep;
    if (distance(_pathList.back(), _endPosition) < 1e-5f) return;
    // A small difference in height is levelled out, while a seat keeps its own height for the hop.
    if (!_hopsLast) _endPosition.y = _pathList.back().y;
    _pathList.push_back(_endPosition);
}

void AstarAI::_AccDecInit() {
    _remainDistance = 0;
    // The stretch to the first waypoint is left out, because _UpdatePosition measures it anew each
    // frame and adds it.
    for (size_t i = 1; i < _pathList.size(); i++) _remainDistance += distance(_pathList[i - 1], _pathList[i]);
    // With speed 2 and acceleration 2 it brakes over 2, but if only 3 remain, over 1.5. For a
    // single waypoint this is 0; then nothing brakes, and _GetDecelerationSpeed isn't asked to
    // divide by it.
    _decelerationDistance = std::min(_remainDistance / 2, _maxSpeed * _maxSpeed / acceleration);
}

float AstarAI::_GetDecelerationSpeed(float remainDistance) const {
    // With acceleration 2 this gives 2 at the full braking distance and 1 at half of it. The floor
    // of 0.1 keeps the actor from stopping short of its goal.
    return std::max(remainDistance / _decelerationDistance * acceleration, 0.1f);
}

void AstarAI::_MovementDirUpdate() {
    if (_pathList.empty()) return;
    Vec3 way = normalized(_pathList.front() - transform().position());
    if (way == Vec3{}) return;
    _vDir = way;
    // A way that leads almost straight up or down has no level part to look along, so the former
    // heading stays.
    if (length(way.xz()) > 0.01f) _heading = headingOf(way);
}

void AstarAI::_DropWaypoint() {
    // _remainDistance begins at the front waypoint, so the stretch behind it has to be taken off
    // while both points are still in the list.
    if (_pathList.size() > 1) _remainDistance -= distance(_pathList[0], _pathList[1]);
    _pathList.pop_front();
    _hopsFirst = false;
    _MovementDirUpdate();
}

// Each frame

/// While the next way is being looked for it walks on along this one, but doesn't arrive.
Routine AstarAI::_StartMove() {
    auto arrived = [this] { return _pathList.empty() && !_finder->waiting(); };
    auto turned = [this] {
        // Move_Dir needn't finish this turn, because _EndDirStartRotation follows with another.
        return _astarMoveType == AstarMoveType::Move_Dir || angleBetween(transform().rotation(), _heading) <= 1;
    };
    do { // one that was stopped in its own step ends at the wait
        co_await nextFrame();
        _Turn();
        // This leads to the loop's condition, so with an empty list it only turns until it may
        // end.
        if (_pathList.empty()) continue;
        if (_hopsFirst || (_hopsLast && _pathList.size() == 1))
            _UpdateHop();
        else if (_TurnsFirst())
            _baseActor->_toSpeed = turningPace;
        else
            _UpdatePosition();
    } while (!_moveCorutione.running() || !arrived() || !turned());
    // Emptied before the callback, so that a turn requested from `end` doesn't find a walk still
    // under way.
    _moveCorutione = {};
    if (_astarMoveType == AstarMoveType::Move) _calls.end();
    if (_astarMoveType == AstarMoveType::Move_Dir) _rotationCorutione = _EndDirStartRotation();
}

Routine AstarAI::_EndDirStartRotation() {
    _heading = headingOf(_endDirection);
    _turnSeconds = 0;
    while (!BaseActor::CheckDirection(transform(), _endDirection)) {
        _baseActor->_toSpeed = turningPace;
        _Turn();
        co_await nextFrame();
    }
    _calls.end();
}

/// Softly at first.
void AstarAI::_Turn() {
    constexpr float untilItTurnsFast = 0.4f;
    // After 0.2 seconds the pace is half the angular speed, from 0.4 on the whole. It is applied
    // to the angle still left, so the turn also slows towards its end.
    const float delta = clocks().gameDelta(),
                pace = _angularSpeed * clamp01((_turnSeconds += delta) / untilItTurnsFast);
    transform().setRotation(slerp(transform().rotation(), _heading, delta * pace));
}

/// Whoever stands with its back to the way sets out when it sees where it goes.
bool AstarAI::_TurnsFirst() const {
    constexpr float sidelong = 50;
    return _speed < turningPace && angleBetween(transform().rotation(), _heading) > sidelong;
}

void AstarAI::_UpdatePosition() {
    const float delta = clocks().gameDelta();
    Vec3 place = transform().position();
    const float left = distance(place, _pathList.front());
    if (left <= BaseActor::arrivalDistance) return _DropWaypoint();

    const bool brakes = left + _remainDistance <= _decelerationDistance;
    // Taking the smaller value keeps the braking formula from speeding up an actor that is slower
    // than it allows.
    _speed = brakes ? std::min(_speed, _GetDecelerationSpeed(left + _remainDistance)) : _speed + acceleration * delta;
    _speed = clamp(_speed, brakes ? 0.1f : 0.f, _maxSpeed);
    // A long frame takes it round the corners, and never beyond the end.
    for (float step = _speed * delta; step > 0 && !_pathList.empty();) {
        // With a step of 0.5 and a waypoint 0.2 away, it goes 0.2, drops the waypoint and spends
        // the other 0.3 on the next.
        Vec3 next = moveTowards(place, _pathList.front(), step);
        bool passes = distance(place, _pathList.front()) <= step;
        step = passes ? step - distance(place, next) : 0;
        transform().setPosition(place = next);
        if (passes) _DropWaypoint();
        // The last stretch onto a seat belongs to _UpdateHop, so the rest of the step is given up.
        if (_hopsLast && _pathList.size() == 1) break;
    }
    _calls.moving();
}

/// In step with the clip "hop": it crouches, flies, and finds its balance.
void AstarAI::_UpdateHop() {
    constexpr float crouching = 0.15f, flying = 0.45f, landing = 0.1f, height = 0.35f;
    if (!_hopTime) {
        _hopTime = 0;
        _hopFrom = transform().position();
        _baseActor->animationController->fire("Hop");
    }
    *_hopTime += clocks().gameDelta();
    // At 0.15 seconds the share is 0; at 0.375 it is 0.5 and the arc adds its full 0.35; at 0.6 it
    // is 1, and 0.1 of landing follows.
    const float share = clamp01((*_hopTime - crouching) / flying);
    transform().setPosition(lerp(_hopFrom, _pathList.front(), share) + Vec3{0, 4 * height * share * (1 - share), 0});
    // On the last hop it turns in the air, so that it comes down facing its end direction.
    if (share > 0 && _pathList.size() == 1 && _astarMoveType == AstarMoveType::Move_Dir)
        _heading = headingOf(_endDirection);
    if (*_hopTime < crouching + flying + landing) return;
    _hopTime.reset();
    _speed = 0;
    _DropWaypoint();
}
