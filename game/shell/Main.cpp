/*
 * Takes the program to the loading scene at its start, and takes the world down again for a
 * restart. A restart saves if asked to, logs out of the server, releases the world with its
 * sounds, events and screens, and asks for the empty scene. The delayed restart and the deletion
 * of local data both end in RestartGame.
 */
#include "game/shell/Main.h"

#include "engine/device/Log.h"
#include "engine/store/Store.h"
#include "game/framework/MessageManager.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/shell/GamePlayManager.h"
#include "game/shell/GameTimer.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(Main)

using Scene::ContentsThemaType;

/// Players get no log, but played scripts tell what failed.
void Main::onCreate() { setLogging(buildType != BuildType::Live || clocks().played()); }

void Main::onStart() { Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Loading); }

void Main::RestartGame(bool bLastUpdateSave) {
    // A restart that is still waiting would otherwise take the world down a second time.
    _delayedRestart.stop();
    if (bLastUpdateSave) LocalUserInfo::Instance()->SaveLocalData(true, 0); // while the money is still there
    WASServerClient::Instance().ServerLogout();
    GameTimer::Instance().StopSyncServerTime();
    LeaveWorld();
    UIManager::Instance().startBackground->show();
    AppsFlyerManager::Instance().GenerateAppsFlyerLink();
}

void Main::LeaveWorld() {
    // The play manager may be absent; then there is no game to end, but everything below is still
    // released.
    if (auto game = GamePlayManager::Instance()) game->EndGame();
    SoundManager::Instance()->ReleaseAudioEvents();
    SoundManager::Instance()->ambientController->ReleaseAll();
    MessageManager::Instance().RemoveAllEvent();
    UIManager::Instance().RemoveAll();
    Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Empty);
}

void Main::DelayRestartGame(float delay) {
    // A new delay replaces the waiting one: asked for 5 seconds and then for 3, the game restarts
    // once, 3 seconds after the second call.
    _delayedRestart.stop();
    _delayedRestart = coDelayRestart(delay);
}

Routine Main::coDelayRestart(float delay) {
    co_await realSeconds(delay);
    RestartGame(true);
}

void Main::DoLocalDeleteAndRestart(bool bLastUpdateSave) {
    // The objects in memory are emptied as well as the store. If they kept the old data, a restart
    // that saves would write it back.
    store().clear();
    LocalUserInfo::Instance()->DeleteAll();
    LocalUserInfo::Instance()->LoadUserInfoInit();
    DecoDataInfo::Instance()->DeleteAll();
    DecoDataInfo::Instance()->LoadDecoInfoInit();
    RestartGame(bLastUpdateSave);
}
