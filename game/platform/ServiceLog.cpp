/*
 * Copies each line to the debug log and a file.
 */
#include "game/platform/ServiceLog.h"

#include "engine/device/Folders.h"
#include "game/framework/developer/Debug.h"
#include "game/framework/loop/Main.h"

#include <fstream>

std::filesystem::path serviceLogFile() { return dataFolder() / "services.log"; }

void writeServiceLog(const std::string& line) {
    if (!Main::IsBuild(BuildType::Dev)) return;
    DebugExtend::Debug::Log("services", line);
    // Opened by the first line written, which empties the previous run's file.
    static std::ofstream file(serviceLogFile());
    file << line << std::endl;
}
