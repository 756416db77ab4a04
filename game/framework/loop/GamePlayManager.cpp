#include "game/framework/loop/GamePlayManager.h"

#include "engine/device/Window.h"
#include "engine/motion/Sequence.h"
#include "engine/object/Guard.h"
#include "game/camera/CameraManager.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/events/PersonalEventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/IGameController.h"
#include "game/framework/loop/IGameRoutineLateUpdate.h"
#include "game/framework/loop/IGameRoutineUpdate.h"
#include "game/framework/loop/IGameStartPlay.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/framework/time/TimeManager.h"
#include "game/framework/time/WaitForIngameSecond.h"
#include "game/items/InventoryController.h"
#include "game/lobby/GuidePopUpUI.h"
#include "game/net/DailyResetDataController.h"
#include "game/platform/AdManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/E_MenuComponent.h"
#include "game/ui/UIManager.h"
#include "game/world/WeatherController.h"

#include <algorithm>

COMPONENT(GamePlayManager)

GamePlayManager::GamePlayManager()
    : _gameAlarmController(std::make_shared<AlarmController>()) {}

template <class Side> void GamePlayManager::add(Registry<Side>& list, Component* instance) {
    auto* side = dynamic_cast<Side*>(instance);
    bool isNew = std::none_of(list.begin(), list.end(), [&](auto& entry) { return entry.component == instance; });
    if (side && isNew) list.push_back({instance, side});
}

void GamePlayManager::AddRegistRoutine(Component* instance) {
    add(_listGameController, instance);
    add(_listUpdateRoutine, instance);
    add(_listLateUpdateRoutine, instance);
    add(_listGameStartPlayRoutine, instance);
}

void GamePlayManager::RemoveRegistRoutine(Component* instance) {
    // By id, because one that is ending already reads as none.
    auto isInstance = [&](auto& entry) { return entry.component.id() == instance->id(); };
    std::erase_if(_listGameController, isInstance);
    std::erase_if(_listUpdateRoutine, isInstance);
    std::erase_if(_listLateUpdateRoutine, isInstance);
    std::erase_if(_listGameStartPlayRoutine, isInstance);
}

/// What joins the list meanwhile is told too. A fault of one is no fault of the others.
template <class Side, class... A>
void GamePlayManager::tellAll(const Registry<Side>& list, const char* name, void (Side::*step)(A...), A... arguments) {
    for (size_t i = 0; i < list.size(); i++) {
        auto [component, side] = list[i];
        if (component) guarded(*component, name, [&, side = side] { (side->*step)(arguments...); });
    }
}

int GamePlayManager::SortManager(const Registered<IGameController>& a, const Registered<IGameController>& b) {
    return std::clamp(a.component->object().siblingIndex() - b.component->object().siblingIndex(), -1, 1);
}

void GamePlayManager::Init() {
    std::ranges::stable_sort(_listGameController, [](auto& a, auto& b) { return SortManager(a, b) < 0; });
    tellAll(_listGameController, "Init", &IGameController::Init);
}

void GamePlayManager::SyncGameData() { tellAll(_listGameController, "SyncData", &IGameController::SyncData); }
void GamePlayManager::_Release() { tellAll(_listGameController, "Release", &IGameController::Release); }

void GamePlayManager::LoadEnd() {
    if (auto cameras = CameraManager::Instance()) cameras->LoadEnd();
    if (auto weather = WeatherController::Instance()) weather->LoadEnd();
}

void GamePlayManager::PlayGame() {
    MoneyDataController::Instance()->InitTimeReward();
    const UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn && screens.tutorialUI->tutorialBook->IsCloseUI()) screens.tutorialUI->CloseAnotherUI();
    if (LocalUserInfo::Instance()->IsClearedTutorial(8)) {
        EventController::Instance()->Init();
        PersonalEventController::Instance()->Init();
    }
    _bGamePlay = true;
    tellAll(_listGameStartPlayRoutine, "StartPlay", &IGameStartPlay::StartPlay);
}

void GamePlayManager::onFrame() {
    if (_bGamePlay)
        tellAll(_listUpdateRoutine, "Execute", &IGameRoutineUpdate::Execute, TimeManager::Instance().deltaTime());
}

void GamePlayManager::onLateFrame() {
    if (_bGamePlay)
        tellAll(_listLateUpdateRoutine, "Execute", &IGameRoutineLateUpdate::Execute,
                TimeManager::Instance().deltaTime());
}

// Leaving the application and coming back

void GamePlayManager::onPause(bool bPause) {
    _bGamePause = bPause;
    if (!_bGamePlay) return;
    if (!bPause) return Resume();
    _pausedTime = GameTimer::Instance().CurrentTime();
    float adTime = AdManager::Instance().IsShowingAD() ? 60 : 0; // who watches an ad has not left
    LocalUserInfo::Instance()->SaveLocalData(false, adTime);
    if (hasWindow()) window().stayAwake(false);
}

void GamePlayManager::Resume() {
    constexpr double worthAReward = 60, tooLong = 60 * 60;
    double away = GameTimer::Instance().CurrentTime() - _pausedTime;
    if (away >= tooLong) return Main::Instance().RestartGame(true);
    if (UIManager::Instance().IsTutorialOn) return;
    if (away >= worthAReward) CheckOfflineReward();
    if (auto resets = DailyResetDataController::Instance()) resets->GetDailyResetData();
    _CheckCouponState();
}

void GamePlayManager::CheckOfflineReward() {
    const UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn) return;
    auto guide = screens.GetUI<GuidePopUpUI>(E_UIType::GuidePopUpUI);
    if (guide && guide->IsActivated() && guide->IsADGuidePopUpUI()) return;
    InventoryController::Instance()->GetTreasureInOffline(true);
    MoneyDataController::Instance()->CheckOfflineReward();
}

void GamePlayManager::onQuit() {
    _bApplicationQuit = true;
    if (_bGamePlay) LocalUserInfo::Instance()->SaveLocalData(true, 0);
}

// Modes

void GamePlayManager::SetPlayMode(GamePlayMode playMode, const UI::UIParam& modeChangeUIParam) {
    if (playMode == _playMode) return;
    _modeOpening.kill();
    CloseMode();
    OpenMode(playMode, modeChangeUIParam);
    MoneyDataController::Instance()->HeartBoosting.UpdatePlayMode(playMode);
    _playMode = playMode;
}

void GamePlayManager::CloseMode() {
    switch (_playMode) {
    case GamePlayMode::Normal:
        MessageSender::Instance().MenuComponentUpdate(E_MenuComponent::AllHide);
        UIManager::Instance().HideTopUI();
        break;
    case GamePlayMode::DecoObject:
        DecoObjectController::Instance()->ExitDecoCustomMode();
        UIManager::Instance().Close(E_UIType::DecoModeUI);
        break;
    case GamePlayMode::VisitFriend: UIManager::Instance().Close(E_UIType::SocialModeUI); break;
    case GamePlayMode::Empty: break;
    }
}

void GamePlayManager::OpenMode(GamePlayMode playMode, const UI::UIParam& param) {
    constexpr float passage = 0.8f; // until the camera has arrived
    if (playMode == GamePlayMode::DecoObject) {
        UIManager::Instance().Show(E_UIType::DecoModeUI, param);
        DecoObjectController::Instance()->StartDecoMode();
    } else if (playMode == GamePlayMode::VisitFriend) {
        _modeOpening = sequence().wait(passage).call(this, [] { UIManager::Instance().Show(E_UIType::SocialModeUI); });
    } else if (playMode == GamePlayMode::Normal) {
        if (_playMode != GamePlayMode::Empty) return ShowLobby();
        _modeOpening = sequence().wait(passage).call(this, &GamePlayManager::ShowLobby);
    }
}

void GamePlayManager::ShowLobby() {
    MessageSender::Instance().MenuComponentUpdate(E_MenuComponent::AllShow);
    UIManager::Instance().ShowTopUI(true);
}

// Calling later

Routine GamePlayManager::_FrameRoutine(Component&, Callback<void()> callback) {
    co_await endOfFrame();
    co_await nextFrame();
    callback();
}

Routine GamePlayManager::_FrameRoutine(Component&, float delay, Callback<void()> callback) {
    co_await WaitForIngameSecond(delay);
    co_await nextFrame();
    callback();
}
