#pragma once

#include "engine/motion/Motion.h"
#include "game/camera/CameraMoveData.h"
#include "game/camera/TargetViewData.h"

class CameraManager;
class TargetViewCamera;
namespace Pebblestone::Actor {
class BaseActor;
}

/// Brings the camera close to a traveler or a thing, and home again.
class TargetViewController : public Component {
public:
    FIELDS(TargetViewController, normalTargetChangeTime, normalTargetStopChangeTime, normalEaseType)

    float normalTargetChangeTime = 2; ///< seconds of the flight there
    float normalTargetStopChangeTime = 2;
    Ease normalEaseType = Ease::OutSine;

    TargetViewData targetData;
    Ref<Pebblestone::Actor::BaseActor> targetActor; ///< none when the target is a thing
    bool isTargetTouch = true;                      ///< taps on travelers change the target

    /// Whether it has the camera. Also when the target has gone: the camera still has to come back.
    bool IsTargetView() const { return targetData.target.id() != 0; }
    bool IsFlying() const { return _flight.playing(); }
    bool IsLeaving() const { return _isStopping; } ///< on its way back
    TargetViewCamera& CurrentTargetViewCamera() const;

    /// While the player moves the target, the camera waits. Afterwards it catches up softly.
    bool isPauseTargetCameara() const { return _isPauseTargetCamera; }
    void SetPauseTargetCamera(bool isPaused);

    /// While there is a target, the view goes over to the new one.
    void StartTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset,
                         Callback<void()> endMoveCall = {});
    /// Above a menu that covers the lower part of the screen.
    void StartOffsetTargetView(TargetViewTargetType type, Object& target, Vec3 targetOffset);
    /// Makes room for such a menu, or takes it back.
    void MoveOffsetY(bool isOn, bool targetTouch);
    void StopTargetView(Callback<void()> endMoveCall = {});
    /// Ends the view where the camera is.
    void ForceStop();

    /// Remembers the traveler for the next time, too.
    void SetTargetViewActor(Ref<Pebblestone::Actor::BaseActor> baseActor);
    /// Of the travelers whom the player's gifts would make happier, the one who needs the least for it.
    Ref<Pebblestone::Actor::BaseActor> GetTargetViewLowHappyLevelTraver() const;

private:
    void _SetTarget(TargetViewTargetType type, Object& target, Vec3 targetOffset);
    void _FlyIn(bool changeTarget, bool keepsRotation, Callback<void()> endMoveCall);
    void _ShowOnTheWayIn(const CameraMoveData& from, float share);
    void _FlyBack(Callback<void()> endMoveCall);
    void _LeaveTarget();
    CameraManager& _cameraManager() const;

    Motion _flight;
    bool _isStopping = false, _isPauseTargetCamera = false;
};
