#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"
#include "game/camera/CameraMoveData.h"
#include "game/camera/CameraStateType.h"
#include "game/camera/CameraViewType.h"

class CameraManager;
class CameraMoveBase;

/// Flies the camera to where the game wants it, and hands it back to a mode. A new flight ends the one before.
class CameraMoveController : public Component {
public:
    FIELDS(CameraMoveController, normalDuration, normalEaseType, menuChangeDuration, menuEaseType,
           neglectModeTargetChangeDuration, neglectModeEaseType, landMarkMoveRot, landMarkMoveFov, whalePos, whaleFov)

    // Seconds, and how a flight sets off and arrives
    float normalDuration = 2;
    Ease normalEaseType = Ease::OutSine;
    float menuChangeDuration = 2;
    Ease menuEaseType = Ease::OutSine;
    float neglectModeTargetChangeDuration = 5;
    Ease neglectModeEaseType = Ease::OutSine;

    Vec3 landMarkMoveRot{25, 0, 0}; ///< how screens about landmarks look at them
    float landMarkMoveFov = 40;
    Vec3 whalePos; ///< from where the whale is seen
    float whaleFov = 30;

    /// Home, where the player has it again. Below the lobby's menu it sinks there, so that the land is seen above that.
    void FlyHome();
    /// The menu has opened or closed.
    void MoveCameraMenu();
    /// Goes to where the current place is seen best.
    void MoveDefaultCameraView(bool isSmooth, CameraStateType cameraStateType);
    /// Flies to exactly that view, and stays there until somebody changes the mode.
    void MoveCameraByFixingPosition(const CameraMoveData& target, CameraViewType cameraMoveType,
                                    Callback<void()> endAction = {});
    /// Goes so far away from a point, and looks at it as over the current place.
    void MoveCameraByZoomDistance(Vec3 point, CameraViewType cameraMoveType, float zoomDistance, float fov);
    /// The same around the position of a pose, with its rotation and its field of view.
    void MoveCameraByZoomDistance(CameraMoveData cameraMoveData, CameraViewType cameraMoveType, float zoomDistance);
    void MoveWhaleCameraView();
    /// Above another spot, where the player goes on moving it. With a field of view of 0 or less it keeps its own.
    void NormalCameraMove(Vec3 pos, float camFov = 0);
    void NormalCameraMove(const CameraMoveData& cameraMoveData);
    void ForceStop();

private:
    friend class CameraManager;
    void _VisitAndReturn(const CameraMoveData& end, float aniTime);
    void _GoAndStay(const CameraMoveData& end, float aniTime);
    void _FlyHome(CameraViewType cameraMoveType);
    void _GiveBack();
    Motion _Fly(const CameraMoveData& from, const CameraMoveData& to, float seconds, Ease ease);
    CameraManager& _cameraManager() const;

    Motion _move;
    Ref<CameraMoveBase> _waiting; ///< the mode that goes on when the flight is back
};
