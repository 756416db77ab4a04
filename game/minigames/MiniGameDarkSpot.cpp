#include "game/minigames/MiniGameDarkSpot.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/scenery/motion/RandRotationMovement.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(MiniGameDarkSpot)

Hold MiniGameDarkSpot::HoldNight() {
    Ref<WeatherController> weather = WeatherController::Instance();
    if (!weather) return {};
    float before = std::exchange(weather->dayTime, weather->totalDayTime);
    weather->OnOffUpdateTime(false);
    weather->ForceUpdate();
    return Holders().take(Callback<void()>([weather, before] {
        if (!weather) return;
        weather->dayTime = before;
        weather->ForceUpdate();
        weather->OnOffUpdateTime(true);
    }));
}

void MiniGameDarkSpot::FlyHere() const {
    CameraManager::Instance()->cameraMoveController->MoveCameraByFixingPosition(
        {transform().position(), transform().angles() + Vec3{90, 0, 0}, 60}, CameraViewType::Normal);
}

void MiniGameDarkSpot::LetPropsTurn(bool turn) { domeRotateChecker->DoRotate = rensRotateChecker->DoRotate = turn; }
