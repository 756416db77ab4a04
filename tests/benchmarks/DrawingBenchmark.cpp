/*
 * Counts what the graphics driver is given per frame for four views: the lobby, a screen that
 * covers it, an event and a full place. DrawAScreen starts the game, opens the view through the
 * function it was handed, lets it settle and then draws the measured frames. The counts come from
 * takeDriverCalls, which must be emptied just before the loop.
 */
#include "engine/app/App.h"
#include "engine/app/Scenario.h"
#include "engine/render/RenderTarget.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/desktop/LobbyCommands.h"
#include "game/desktop/WorldCommands.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/time/GameTimer.h"
#include "game/ui/UIManager.h"
#include "server/Plans.h"
#include "tests/benchmarks/DriverCalls.h"
#include "tests/benchmarks/WholeGame.h"

#include <benchmark/benchmark.h>

namespace {

void openEvent() {
    const server::Plans plans = server::Plans::read();
    const server::PlannedEvent& event = *std::ranges::find(plans.events, 0, &server::PlannedEvent::type);
    // The clock of the events moves to the event's next start before its screen is shown, so that
    // it is running by then.
    playEventsFrom(plans.nextStartOf(event.event_id, GameTimer::Instance().CurrentTime()));
    EventBaseUI::AddEventUIPath(event.event_id, CSVDataManager::Instance().GetEventData(event.event_id)->event_prefab);
    UIManager::Instance().Show(E_UIType::EventUI);
}

void openFullestPlace() {
    // There is no script to play: the scenario only holds the table of commands, which are called
    // directly below.
    Scenario scenario("/dev/null", ".");
    addWorldCommands(scenario);
    for (const char* command : {"look", "guests"}) scenario.commands.at(command)({"24"});
}

/// What the driver is given for each frame of a view, half a minute after it was opened. A cheap phone manages some 150
/// draws and 150000 triangles.
void DrawAScreen(benchmark::State& state, void (*open)()) {
    startWholeGame();
    open();
    // 1800 frames of 1/60 s are the half minute, quick to pass as nothing is drawn.
    for (int i = 0; i < 1800; i++) runFrame(1 / 60.f, Drawing::Off);
    // These draw what is needed for the first time. The call after them throws their counts away,
    // so that they don't burden the average.
    for (int i = 0; i < 3; i++) runFrame(1 / 60.f);
    takeDriverCalls();
    for (auto _ : state) runFrame(1 / 60.f);
    const auto [draws, triangles, kilobytes] = takeDriverCalls();
    // The sum is divided by the iterations: 6000 draws in 60 frames are shown as 100.
    auto aFrame = [](double sum) { return benchmark::Counter(sum, benchmark::Counter::kAvgIterations); };
    state.counters["draws"] = aFrame(draws);
    state.counters["triangles"] = aFrame(triangles);
    state.counters["kB"] = aFrame(kilobytes);
    UIManager::Instance().CloseAll();
}

} // namespace

BENCHMARK_CAPTURE(DrawAScreen, lobby, [] {})->Iterations(60)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DrawAScreen, covering, [] { UIManager::Instance().Show(E_UIType::AchievementUI); })
    ->Iterations(60)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DrawAScreen, event, openEvent)->Iterations(60)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DrawAScreen, fullest_place, openFullestPlace)->Iterations(60)->Unit(benchmark::kMillisecond);
