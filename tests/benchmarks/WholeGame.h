/*
 * Starts the whole game once per process, with an empty folder, a fixed clock and a server of its
 * own, so that runs can be compared.
 */
#pragma once

#include "engine/device/Folders.h"
#include "engine/store/Store.h"
#include "engine/template/Template.h"
#include "engine/time/Clocks.h"
#include "game/desktop/HouseAds.h"
#include "game/net/ServerInfo.h"
#include "game/shell/Shortcuts.h"
#include "server/WebServer.h"
#include "tests/benchmarks/BenchmarkWindow.h"

#include <filesystem>

/// The game of a player of a month. It starts when it is first needed, and then stays.
inline void startWholeGame() {
    static bool hasBegun = false;
    // The exchange sets the flag and gives its old value, so only the first call gets past here.
    if (std::exchange(hasBegun, true)) return;
    benchmarkWindow();
    const auto folder = std::filesystem::temp_directory_path() / "fernhollow-benchmark";
    // Saves of an earlier run would change what is measured.
    std::filesystem::remove_all(folder);
    engine::keepFilesIn(folder);
    engine::clocks().play(1767603600);
    engine::store().set("term_agree", true);
    engine::Asset<engine::Template>::find("start")->make();
    // Static, as the game needs the server long after this function has returned.
    static server::WebServer server(engine::dataFolder() / "server.db");
    ServerInfo::Instance().webServer = server.address();
    HouseAds::answerInAdvance();
    Shortcuts::begin(HeadStart::Stage::Month);
}
