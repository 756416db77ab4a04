/*
 * Sorts registered components into four lists by the interfaces they implement, and calls each
 * list at its moment: Init, SyncGameData and PlayGame on request, the two updates in each frame
 * once play has begun. All these calls go through tellAll, which lets components join during a
 * round.
 */
#include "game/shell/GamePlayManager.h"

#include "engine/object/Guard.h"
#include "game/shell/GameTimer.h"
#include "game/shell/IGameController.h"
#include "game/shell/IGameRoutineLateUpdate.h"
#include "game/shell/IGameRoutineUpdate.h"
#include "game/shell/IGameStartPlay.h"
#include "game/shell/TimeManager.h"
#include "game/ui/AlarmController.h"
#include "game/world/WeatherController.h"

#include <algorithm>

COMPONENT(GamePlayManager)

GamePlayManager::GamePlayManager()
    : _gameAlarmController(std::make_shared<AlarmController>()) {}

template <class Side> void GamePlayManager::add(Registry<Side>& list, Component* instance) {
    auto* side = dynamic_cast<Side*>(instance);
    // Checked for each list on its own, so registering twice does not get a component called
    // twice.
    bool isNew = std::none_of(list.begin(), list.end(), [&](auto& entry) { return entry.component == instance; });
    if (side && isNew) list.push_back({instance, side});
}

// A component may land in several lists, or in none if it has no matching interface.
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
    // Goes by index and reads the size anew, since a step may register others and the growing list
    // would invalidate iterators.
    for (size_t i = 0; i < list.size(); i++) {
        // A copy, so that the entry stays valid when the list moves in memory during the step.
        auto [component, side] = list[i];
        if (component) guarded(*component, name, [&, side = side] { (side->*step)(arguments...); });
    }
}

void GamePlayManager::Init() {
    auto place = [](auto& entry) { return entry.side->GetGameObject().siblingIndex(); };
    // Controllers start in the order of their siblings, and equal places keep the order of
    // registration. One that joins during Init is told last, unsorted.
    std::stable_sort(_listGameController.begin(), _listGameController.end(),
                     [&](auto& a, auto& b) { return place(a) < place(b); });
    tellAll(_listGameController, "Init", &IGameController::Init);
}

void GamePlayManager::LoadEnd() {
    if (auto weather = WeatherController::Instance()) weather->LoadEnd();
}

void GamePlayManager::SyncGameData() { tellAll(_listGameController, "SyncData", &IGameController::SyncData); }

void GamePlayManager::PlayGame() {
    // Set before the calls, so play already counts as begun while the StartPlay steps run.
    _bGamePlay = true;
    tellAll(_listGameStartPlayRoutine, "StartPlay", &IGameStartPlay::StartPlay);
}

void GamePlayManager::onFrame() {
    if (_bGamePlay)
        tellAll(_listUpdateRoutine, "Execute", &IGameRoutineUpdate::Execute, TimeManager::Instance().deltaTime());
}

void GamePlayManager::onLateFrame() {
    if (_bGamePlay)
        tellAll(_listLateUpdateRoutine, "late Execute", &IGameRoutineLateUpdate::Execute,
                TimeManager::Instance().deltaTime());
}

void GamePlayManager::onPause(bool bPause) {
    // The flag follows in any case, but the time is noted only during play and stays after the
    // return.
    _bGamePause = bPause;
    if (!_bGamePlay) return;
    if (bPause) _pausedTime = GameTimer::Instance().CurrentTime();
}

void GamePlayManager::onQuit() { _bApplicationQuit = true; }

Routine GamePlayManager::coAfterFrame(Callback<void()> callback) {
    co_await endOfFrame();
    // Past the end of this frame and into the next, so the callback runs after all work of the
    // current frame.
    co_await nextFrame();
    callback();
}

Routine GamePlayManager::_FrameRoutine(float delay, Callback<void()> callback) {
    co_await gameSeconds(delay);
    // Even a delay of 0 leaves the callback to a later frame.
    co_await nextFrame();
    callback();
}
