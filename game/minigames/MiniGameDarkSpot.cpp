/*
 * Flies the camera to this object's place for the search in the dark, and starts or stops the
 * turning of two props.
 */
#include "game/minigames/MiniGameDarkSpot.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/scenery/motion/RandRotationMovement.h"

COMPONENT(MiniGameDarkSpot)

void MiniGameDarkSpot::FlyHere() const {
    // With the object's own angles at 0, the added 90 about x points the camera straight down.
    CameraManager::Instance()->cameraMoveController->MoveCameraByFixingPosition(
        {transform().position(), transform().angles() + Vec3{90, 0, 0}, 60}, CameraViewType::Normal);
}

void MiniGameDarkSpot::LetPropsTurn(bool turn) { domeRotateChecker->DoRotate = rensRotateChecker->DoRotate = turn; }
