/*
 * Writes each line to a file and flushes it at once; without a Main, lines are dropped.
 */
#include "game/platform/desktop/ServiceLog.h"

#include "engine/device/Folders.h"
#include "game/shell/Main.h"

#include <fstream>

void writeServiceLog(const std::string& line) {
    if (!Main::CheckInstance() || Main::Instance().buildType != BuildType::Dev) return;
    static std::ofstream file(dataFolder() / "services.log"); // of this run alone
    file << line << std::endl;
}
