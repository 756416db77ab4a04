#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"
#include "game/camera/CameraMoveData.h"
#include "game/camera/CameraStateType.h"
#include "game/camera/CameraViewType.h"

class CameraManager;

/// Flies the camera to where the game wants it, and hands it back to a mode. A new flight ends the one before.
class CameraMoveController : public Component {
public:
    FIELDS(CameraMoveController, normalDuration, normalEaseType, menuChangeDuration, menuEaseType,
           neglectModeTargetChangeDuration, neglectModeEaseType, whalePos, whaleFov)

    // Seconds, and how a flight sets off and arrives
    float normalDuration = 2;
    Ease normalEaseType = Ease::OutSine;
    float menuChangeDuration = 2;
    Ease menuEaseType = Ease::OutSine;
    float neglectModeTargetChangeDuration = 5;
    Ease neglectModeEaseType = Ease::OutSine;

    Vec3 whalePos; ///< from where the whale is seen
    float whaleFov = 30;

    /// Sinks until the lobby menu has room above the land, and comes back for every other view.
    void MoveCameraMenu(CameraViewType cameraView);
    /// To where the current place is seen best.
    void MoveDefaultCameraView(bool isSmooth, CameraStateType cameraStateType);
    /// Just there, where it stays until somebody changes the mode.
    void MoveCameraByFixingPosition(const CameraMoveData& target, CameraViewType cameraMoveType,
                                    Callback<void()> endAction = {});
    /// So far away from a point, looking as over the current place.
    void MoveCameraByZoomDistance(Vec3 point, CameraViewType cameraMoveType, float zoomDistance, float fov);
    void MoveWhaleCameraView();
    /// Above another spot, where the player goes on moving it. Without a field of view it keeps its own.
    void NormalCameraMove(Vec3 pos, std::optional<float> fov = {});
    void ForceStop();

    // For scenes that play by themselves. The player can't move the camera meanwhile.
    /// There, a while to look, and back.
    void DoAutoCamMove(const CameraMoveData& end, float aniTime);
    /// It stays until a mode starts anew.
    void DoAutoCamMoveNotReturn(const CameraMoveData& end, float aniTime);

private:
    Motion _Fly(const CameraMoveData& from, const CameraMoveData& to, float seconds, Ease ease);
    CameraManager& _cameraManager() const;

    Motion _move;
};
