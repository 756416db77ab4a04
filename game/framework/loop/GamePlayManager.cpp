/*
 * Keeps one list of components for each of the loop's five interfaces and calls the matching step
 * on their entries. Registration files entries and leaving blanks them; tellAll sweeps out the
 * blanks, then walks the list. Init sorts the controllers first, and the later rounds walk the
 * same list. Frame steps run only during play, and a new day is told before the late updates. The
 * _FrameRoutine overloads put off a single callback.
 */
#include "game/framework/loop/GamePlayManager.h"

#include "engine/object/Guard.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/IGameController.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/framework/loop/IGameRoutineLateUpdate.h"
#include "game/framework/loop/IGameRoutineUpdate.h"
#include "game/framework/loop/IGameStartPlay.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>

COMPONENT(GamePlayManager)

GamePlayManager::GamePlayManager()
    : _gameAlarmController(std::make_shared<AlarmController>()) {}

/// Whoever comes back in the frame in which it left gets its place again, and no second turn.
template <class Side> void GamePlayManager::add(Registry<Side>& list, Component* instance) {
    // Null when the component does not implement this interface, and the list then gains nothing.
    auto* side = dynamic_cast<Side*>(instance);
    auto known = std::ranges::find(list, instance, [](auto& entry) { return entry.component.get(); });
    if (known != list.end())
        known->side = side;
    else if (side)
        list.push_back({instance, side});
}

void GamePlayManager::AddRegistRoutine(Component* instance) {
    add(_listGameController, instance);
    add(_listUpdateRoutine, instance);
    add(_listLateUpdateRoutine, instance);
    add(_listGameStartPlayRoutine, instance);
    add(_listGameNewDay, instance);
}

void GamePlayManager::RemoveRegistRoutine(Component* instance) {
    // Its place stays until the list is told again: many leave in their own turn, and would take the next one's.
    auto leave = [&](auto& list) {
        for (auto& entry : list)
            if (entry.component == instance) entry.side = nullptr;
    };
    leave(_listGameController);
    leave(_listUpdateRoutine);
    leave(_listLateUpdateRoutine);
    leave(_listGameStartPlayRoutine);
    leave(_listGameNewDay);
}

template <class Side> void GamePlayManager::forgetGone(Registry<Side>& list) {
    // An entry goes when its component reference is empty or when its side was blanked on leaving.
    std::erase_if(list, [](auto& entry) { return !entry.component || !entry.side; });
}

/// What joins the list meanwhile is told too. A fault of one is no fault of the others.
template <class Side, class... A>
void GamePlayManager::tellAll(Registry<Side>& list, const char* name, void (Side::*step)(A...), A... arguments) {
    // The sweep comes before the walk: erasing within it would move the next entry into the
    // current index and cost it its turn.
    forgetGone(list);
    // By index, with the size read anew, because a step may register a component and push_back may
    // move the storage. With three entries, one added during the second turn gets index 3 and is
    // still told in this round.
    for (size_t i = 0; i < list.size(); i++) {
        auto [component, side] = list[i];
        if (component && side) guarded(*component, name, [&, side = side] { (side->*step)(arguments...); });
    }
}

int GamePlayManager::SortManager(const Registered<IGameController>& a, const Registered<IGameController>& b) {
    // Sibling indexes 2 and 7 give -5, clamped to -1, so a comes first.
    return std::clamp(a.component->object().siblingIndex() - b.component->object().siblingIndex(), -1, 1);
}

void GamePlayManager::Init() {
    // SortManager reads through each component, so empty references must be gone before the sort.
    forgetGone(_listGameController);
    // Stable, so controllers with equal sibling indexes keep their order in the list.
    std::ranges::stable_sort(_listGameController, [](auto& a, auto& b) { return SortManager(a, b) < 0; });
    tellAll(_listGameController, "Init", &IGameController::Init);
}

void GamePlayManager::SyncGameData() { tellAll(_listGameController, "SyncData", &IGameController::SyncData); }
void GamePlayManager::TellStartPlay() { tellAll(_listGameStartPlayRoutine, "StartPlay", &IGameStartPlay::StartPlay); }
void GamePlayManager::TellNewDay() { tellAll(_listGameNewDay, "BeginDay", &IGameNewDay::BeginDay); }
void GamePlayManager::_Release() { tellAll(_listGameController, "Release", &IGameController::Release); }

void GamePlayManager::onFrame() {
    if (_bGamePlay) tellAll(_listUpdateRoutine, "Execute", &IGameRoutineUpdate::Execute, clocks().gameDelta());
}

void GamePlayManager::onLateFrame() {
    if (!_bGamePlay) return;
    if (GameTimer::Instance().CheckNewDay()) {
        // The player's data begins the day before the listeners hear of it.
        LocalUserInfo::Instance()->BeginDay();
        TellNewDay();
    }
    tellAll(_listLateUpdateRoutine, "Execute", &IGameRoutineLateUpdate::Execute, clocks().gameDelta());
}

// Calling later

Routine GamePlayManager::_FrameRoutine(Component&, Callback<void()> callback) {
    co_await endOfFrame();
    co_await nextFrame();
    callback();
}

Routine GamePlayManager::_FrameRoutine(Component&, float delay, Callback<void()> callback) {
    co_await gameSeconds(delay);
    // Another frame passes after the delay, even when that is 0.
    co_await nextFrame();
    callback();
}
