/*
 * Switches the game between its modes: SetPlayMode closes the screens of the old mode, opens those
 * of the new one, and tells the boosts and the weather. Screens that wait for the camera open
 * through a delayed sequence.
 */
#include "game/framework/loop/GamePlayManager.h"

#include "engine/motion/Sequence.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

// What closes and opens when the game changes its mode.

void GamePlayManager::SetPlayMode(GamePlayMode playMode) { SetPlayMode(playMode, {}); }

void GamePlayManager::SetPlayMode(GamePlayMode playMode, const UI::UIParam& modeChangeUIParam) {
    if (playMode == _playMode) return;
    // Without this, leaving a visit within 0.8 s would still open its screen afterwards, in the
    // wrong mode.
    _modeOpening.kill();
    CloseMode();
    OpenMode(playMode, modeChangeUIParam);
    MoneyDataController& money = *MoneyDataController::Instance();
    money.HeartBoosting.UpdatePlayMode(playMode);
    money.TokenBoosting.UpdatePlayMode(playMode);
    if (auto weather = WeatherController::Instance()) weather->RenewEffect();
    // Set last, because CloseMode needs the old mode to know what to close. Whatever runs in
    // between and reads _playMode still finds the old one.
    _playMode = playMode;
}

void GamePlayManager::CloseMode() {
    switch (_playMode) {
    case GamePlayMode::DecoObject:
        DecoObjectController::Instance()->ExitDecoCustomMode();
        UIManager::Instance().Close(E_UIType::DecoModeUI);
        break;
    case GamePlayMode::VisitFriend: UIManager::Instance().Close(E_UIType::SocialModeUI); break;
    default: break;
    }
}

static constexpr float passage = 0.8f; ///< until the camera has arrived

static Routine keepLobbyAway(GamePlayManager&) {
    // Both holds live as long as the routine, so lobby and top bar stay away for the 0.8 s of the
    // passage.
    Hold lobby = hideLobby(), topBar = hideTopBar();
    co_await gameSeconds(passage);
}

void GamePlayManager::OpenMode(GamePlayMode playMode, const UI::UIParam& param) {
    if (playMode == GamePlayMode::DecoObject) {
        UIManager::Instance().Show(E_UIType::DecoModeUI, param);
        DecoObjectController::Instance()->StartDecoMode();
    } else if (playMode == GamePlayMode::VisitFriend) {
        _modeOpening = sequence().wait(passage).call(this, [] { UIManager::Instance().Show(E_UIType::SocialModeUI); });
    } else if (playMode == GamePlayMode::Normal) {
        keepLobbyAway(*this);
    }
}
