/*
 * Times the decorating mode on an island that is built up to its limit: the longest frame while it
 * is entered or left, and a frame in which a decoration is dragged. Both benchmarks fill the
 * island first and switch the mode through changeMode, which throws if the switch did not happen.
 * Each leaves the mode at its end, as the game stays for the benchmarks that follow.
 */
#include "engine/app/App.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "tests/benchmarks/WholeGame.h"

#include <benchmark/benchmark.h>
#include <chrono>

namespace {

constexpr float aFrame = 1 / 60.f;

/// That of a player of a month, with as much on it as it may have.
DecoObjectController& fullIsland() {
    // Has to come first, as the controller and the tables below belong to the running game.
    startWholeGame();
    DecoObjectController& island = *DecoObjectController::Instance();
    const auto& rows = CSVDataManager::Instance().DecoObjectData();
    // Seven stand in a row: the tenth (i = 9) goes to x = -34, z = 5. The table is gone through
    // again when it has fewer rows than the limit allows.
    for (size_t i = 0; !island.IsMaxBuild(); i++)
        island.AddDecoObject(rows[i % rows.size()]->id, 0, {-38 + float(i % 7) * 2, 9.68f, 4 + float(i / 7)}, 0);
    return island;
}

/// The seconds of the longest frame that it takes: that one would be seen as a stutter.
double changeMode(bool isEntering) {
    double longest = 0;
    auto start = std::chrono::steady_clock::now();
    DecoModeController& mode = *DecoModeController::Instance();
    isEntering ? mode.EnterDecoMode({}, {}) : mode.ExitDecoMode();
    for (int frame = 0; frame < 45; frame++) {
        runFrame(aFrame, Drawing::Off);
        const auto end = std::chrono::steady_clock::now();
        // The exchange moves start on to this frame's end, so that each frame is measured alone.
        // The first one also bears the call that changes the mode.
        longest = std::max(longest, std::chrono::duration<double>(end - std::exchange(start, end)).count());
    }
    // No area is selected within the mode and one is outside it, so entering must end with 0 and
    // leaving with another number.
    if ((mode.SelectedAreaId() == 0) != isEntering) throw Error("the mode has not changed");
    return longest;
}

void ChangeToAndFromDecorating(benchmark::State& state, bool timesEntering) {
    fullIsland();
    for (auto _ : state) {
        const double there = changeMode(true), back = changeMode(false);
        state.SetIterationTime(timesEntering ? there : back);
    }
}

void DragADecorationForAFrame(benchmark::State& state) {
    DecoObjectController& island = fullIsland();
    changeMode(true);
    island.SelectDecoObject(*island.DecoObjectInventory().Built().back());
    float angle = 0;
    for (auto _ : state) {
        angle += 0.02f;
        // The ray points straight down and goes round a circle of 4 units about x = -33, z = 8. At
        // 0.02 a frame, 600 frames make nearly two rounds.
        island.CheckDecoRaycast({{-33 + 4 * std::sin(angle), 20, 8 + 4 * std::cos(angle)}, {0, -1, 0}}, false);
        runFrame(aFrame, Drawing::Off);
    }
    changeMode(false);
}

} // namespace

BENCHMARK_CAPTURE(ChangeToAndFromDecorating, enter, true)
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ChangeToAndFromDecorating, leave, false)
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);
BENCHMARK(DragADecorationForAFrame)->Iterations(600)->Unit(benchmark::kMillisecond);
