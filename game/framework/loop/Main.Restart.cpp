#include "game/framework/loop/Main.h"

#include "engine/object/Scenes.h"
#include "engine/store/Store.h"
#include "game/camera/TouchManager.h"
#include "game/framework/MessageManager.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/scene/SceneManager.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/SoundManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AdManager.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/shell/Bootstrap.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

// All that has to let go when the game starts over.

using Scene::ContentsThemaType;

void Main::RestartGame(bool bLastUpdateSave) {
    WASServerClient::Instance().ServerLogout();
    GameTimer::Instance().StopSyncServerTime();
    LeaveWorld();
    UIManager::Instance().startBackground->show();
    UIManager::Instance().greetings = 0;
    // With play ended this takes neither money nor the time from the old world: an absence still counts, and a wiped
    // save stays empty.
    if (bLastUpdateSave) LocalUserInfo::Instance()->SaveLocalData(true, 0);
    AppsFlyerManager::Instance().GenerateAppsFlyerLink();
}

void Main::LeaveWorld() {
    if (auto game = GamePlayManager::Instance()) game->EndGame();
    if (AdManager::CheckInstance()) AdManager::Instance().ForgetResult();
    // What is under way would go on without its screens.
    if (auto boot = scenes().findFirst<Bootstrap>()) boot->object().hide();
    if (auto world = scenes().find(enumName(ContentsThemaType::Game))) routines().stopBelow(*world);
    if (auto weather = WeatherController::Instance()) weather->Reset();
    SoundManager::Instance()->ReleaseAudioEvents();
    SoundManager::Instance()->ambientController->ReleaseAll();
    MessageManager::Instance().RemoveAllEvent();
    UIManager::Instance().RemoveAll();
    if (auto touches = TouchManager::Instance()) {
        touches->SetTouchOnOff(true);
        touches->StartInterstitialCo(std::numeric_limits<float>::infinity()); // until the next lobby
    }
    Scene::SceneManager::Instance().ChangeScene(ContentsThemaType::Empty);
}

/// What the device has chosen, proves or has paid for. All else among the settings was told to a player, and is new to
/// the next one.
static constexpr std::string_view ofDevice[] = {
    "deviceKey",         "deviceId",         "lastAccount",  "leftIsland",   "accountToken",     "IsGuestInGPGS",
    "unconfirmedOrders", "subscribedUntil_", "OrderOwner_",  "OrdersOf_",    "RubyBonus_",       "savedGame ",
    "IslandOf_",         "personalAds",      "remoteConfig", "Localization", "BGMVolume",        "SFXVolume",
    "Graphic",           "SpecialEffects",   "supportBokeh", "Weather",      "ScriptPlaysEvents"};

void Main::DoLocalDeleteAndRestart(bool bLastUpdateSave) {
    store().clear();
    settings().keepOnly(ofDevice);
    LocalUserInfo::Instance()->BeginAnew();
    RestartGame(bLastUpdateSave);
}
