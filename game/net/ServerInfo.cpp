/*
 * Picks the web server's address: webServer if set, else that of the build, where devServer serves
 * whatever is neither Live nor QA.
 */
#include "game/net/ServerInfo.h"

#include "game/framework/loop/Main.h"

COMPONENT(ServerInfo)

const std::string& ServerInfo::GetWasServerIP() const {
    if (!webServer.empty()) return webServer;
    return Main::IsBuild(BuildType::Live) ? liveServer : Main::IsBuild(BuildType::QA) ? qaServer : devServer;
}
