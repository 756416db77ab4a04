#include "game/shell/Main.h"

#include "game/framework/MessageManager.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/shell/GamePlayManager.h"
#include "game/shell/GameTimer.h"

COMPONENT(Main)

void Main::onStart() { Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Loading); }

void Main::RestartGame(bool) {
    if (auto game = GamePlayManager::Instance()) game->EndGame();
    SoundManager::Instance()->ReleaseAudioEvents();
    SoundManager::Instance()->ambientController->ReleaseAll();
    GameTimer::Instance().StopSyncServerTime();
    MessageManager::Instance().RemoveAllEvent();
    Scene::SceneManager::Instance().ChangeScene(Scene::ContentsThemaType::Empty);
}

void Main::DelayRestartGame(float delay) {
    _delayedRestart.stop();
    _delayedRestart = coDelayRestart(delay);
}

Routine Main::coDelayRestart(float delay) {
    co_await realSeconds(delay);
    RestartGame(true);
}

void Main::DoLocalDeleteAndRestart(bool bLastUpdateSave) { RestartGame(bLastUpdateSave); }
