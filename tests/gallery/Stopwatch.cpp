/*
 * Times the start of the game in laps and prints them as a table. onCreate() prints the heading
 * and the first lap; measure() then waits, frame by frame, for one screen or scene after another
 * and calls lap() at each. A lap is the difference to the values kept from the lap before, so the
 * order of the calls decides what a line counts.
 */
#include "tests/gallery/Stopwatch.h"

#include "engine/device/Window.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/loop/Main.h"
#include "game/framework/scene/SceneManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

#include <ctime>
#include <fmt/format.h>
#include <fstream>
#include <iterator>
#include <unistd.h>

COMPONENT(Stopwatch)

/// Since the system has started the process, to a hundredth of a second.
static double secondsSinceCommand() {
    // Counted from 0: the start of the process, in clock ticks since the system came up. The
    // fields are split at white space, so the count holds for a program name without any.
    constexpr size_t startField = 21;
    std::ifstream file("/proc/self/stat");
    std::vector<std::string> fields(std::istream_iterator<std::string>(file), {});
    double up = 0;
    std::ifstream("/proc/uptime") >> up;
    // Up for 5000 s and started at tick 499000, with 100 ticks a second: 5000 - 4990 = 10 s.
    return up - std::stod(fields.at(startField)) / double(sysconf(_SC_CLK_TCK));
}

static void giveEverything() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    CSVDataManager& tables = CSVDataManager::Instance();
    for (const auto& [id, area] : tables.TravelAreaDataDic()) player.SaveLocalTravelData(id, 1);
    for (const auto* landmark : tables.GetLandmarkDataConditionArea(24)) player.OpenLandMark(landmark->id, 1);
    for (const auto* traveler : tables.TravelerData()) player.SaveLocalTravelerData(traveler->id, *traveler);
}

void Stopwatch::onCreate() {
    fmt::print("{:<38} {:>6} {:>8} {:>14}\n", "", "frames", "seconds", "on all cores");
    // The kept values are still 0, so this lap reaches back to the start of the process.
    lap("program, window, lasting scene");
}

Routine Stopwatch::measure() {
    LocalUserInfo::Instance()->setTerms(true); // or it would measure the player
    Main::Instance().isTutorialSkip = true;
    lap("server, sound");
    const auto& scene = Scene::SceneManager::Instance();
    auto isOpen = [](E_UIType screen) { return UIManager::Instance().IsOpen(screen); };
    while (!isOpen(E_UIType::BTSLoadingUI)) co_await endOfFrame();
    lap("first picture of the loading screen");
    while (scene.CurrentSceneType() == Scene::ContentsThemaType::Loading) co_await endOfFrame();
    // Stands before the lap, so its time counts among the steps of the boot.
    if (hasEverything) giveEverything();
    lap("steps of the boot");
    while (scene.CurrentSceneType() != Scene::ContentsThemaType::Game) co_await endOfFrame();
    lap("building the world");
    while (!isOpen(E_UIType::TitleUI)) co_await endOfFrame();
    lap("waking it");
    co_await endOfFrame(); // the last one in a hurry
    co_await endOfFrame();
    lap("first picture of the title");
    // After the last lap the kept values are totals since the start, not differences.
    fmt::print("{:<38} {:>6} {:>8.2f} {:>14.2f}\n", "in all", frame_, seconds_, work_);
    window().close();
}

void Stopwatch::lap(const char* what) {
    // clock() adds up the processor time of all threads, so work can grow faster than seconds:
    // four busy threads add about 4 in one second.
    double seconds = secondsSinceCommand(), work = double(std::clock()) / CLOCKS_PER_SEC;
    int frame = clocks().frame();
    fmt::print("{:<38} {:>6} {:>8.2f} {:>14.2f}\n", what, frame - frame_, seconds - seconds_, work - work_);
    std::tie(seconds_, work_, frame_) = std::tie(seconds, work, frame);
}
