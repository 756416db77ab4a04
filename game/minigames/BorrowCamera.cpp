/*
 * Takes the camera from the player for a show and returns a hold that gives it back.
 */
#include "game/minigames/BorrowCamera.h"

#include "game/camera/CameraManager.h"

Hold borrowCamera() {
    Ref<CameraManager> camera = CameraManager::Instance();
    camera->AllStopCameraMove();
    camera->ToggleBokeh(false);
    camera->ChangeCamera(CameraStateType::OnlyShow);
    return Holders().take(Callback<void()>([camera] {
        // The camera manager may be gone before the hold is let go.
        if (!camera) return;
        camera->AllStopCameraMove();
        camera->ToggleBokeh(false);
        camera->ChangeCamera(CameraStateType::Normal);
    }));
}
