/*
 * Begins play, and decides by the length of an absence what the player's return brings. PlayGame
 * raises the play flag, on which saving at pause and quit depends. onPause stamps the time on
 * leaving and hands over to Resume on return, which restarts the game or looks for offline rewards
 * and checks the network. CheckOfflineReward is public too, so it tests for the tutorial itself.
 */
#include "game/framework/loop/GamePlayManager.h"

#include "engine/device/Window.h"
#include "game/camera/CameraManager.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/lobby/Greetings.h"
#include "game/lobby/guides/GuidePopUpUI.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AdManager.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

// What the game loop asks of the features when play begins, and when the player leaves and comes back.

void GamePlayManager::LoadEnd() {
    if (auto cameras = CameraManager::Instance()) cameras->LoadEnd();
    if (auto weather = WeatherController::Instance()) weather->LoadEnd();
}

void GamePlayManager::PlayGame() {
    MoneyDataController::Instance()->InitTimeReward();
    const UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn && screens.tutorialUI->tutorialBook->IsCloseUI())
        screens.tutorialUI->CloseAnotherUI({}, {.parts = 0, .questNotice = false, .topBar = false});
    if (LocalUserInfo::Instance()->KnowsTheCamp()) {
        EventController::Instance()->Init();
        PersonalEventController::Instance()->Init();
    }
    // Raised before TellStartPlay, so that whoever hears of the start already finds IsGamePlay
    // true.
    _bGamePlay = true;
    TellStartPlay();
}

void GamePlayManager::onPause(bool bPause) {
    _bGamePause = bPause;
    // Before play nothing is saved or stamped, and a return does not reach Resume; only the pause
    // flag follows.
    if (!_bGamePlay) return;
    if (!bPause) return Resume();
    _pausedTime = GameTimer::Instance().CurrentTime();
    float adTime = AdManager::Instance().IsShowingAD() ? 60 : 0; // who watches an ad has not left
    LocalUserInfo::Instance()->SaveLocalData(false, adTime);
    if (hasWindow()) window().stayAwake(false);
}

void GamePlayManager::Resume() {
    constexpr double worthAReward = 60, tooLong = 60 * 60;
    // An absence of 45 goes straight to the network check, 600 looks for offline rewards first,
    // and 3600 already restarts, as the bound is inclusive.
    double away = GameTimer::Instance().CurrentTime() - _pausedTime;
    if (away >= tooLong) return Main::Instance().RestartGame(true);
    // During the tutorial only the long absence above counts.
    if (UIManager::Instance().IsTutorialOn) return;
    if (away >= worthAReward) CheckOfflineReward();
    IsCouponOn = false;
    // Whoever comes back without a network reads so.
    WASServerClient::Instance().IsConnectNetworkCheckPing({this, [this] { _CheckCouponState(); }});
}

void GamePlayManager::CheckOfflineReward() {
    const UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn) return;
    auto guide = screens.GetUI<GuidePopUpUI>(E_UIType::GuidePopUpUI);
    if (guide && guide->IsActivated() && guide->IsADGuidePopUpUI()) return;
    // On the way to another place they would go unseen; the chest in the lobby keeps them.
    if (!screens.backKeyHolders.any()) InventoryController::Instance()->GetTreasureInOffline();
    MoneyDataController& money = *MoneyDataController::Instance();
    auto isKept = [&] { return money.offlineReward.RewardState() == MoneyTimeReward::E_RewardState::RewardAble; };
    // Read before the check below can change it: the toast is for a reward that became claimable
    // in this very call, not for one already waiting.
    const bool isKnown = isKept();
    money.CheckOfflineReward();
    if (isKept() && !isKnown && Greetings::HavePaid()) _TellOfKeptGold();
}

/// Once the finds are put away, whose button the line would hide.
Routine GamePlayManager::_TellOfKeptGold() {
    co_await until([] { return !UIManager::Instance().IsOpen(E_UIType::TreasureUI); });
    toast("local_offline_kept");
}

void GamePlayManager::onQuit() {
    // After EndGame the flag is down, and quitting writes nothing.
    if (_bGamePlay) LocalUserInfo::Instance()->SaveLocalData(true, 0);
}
