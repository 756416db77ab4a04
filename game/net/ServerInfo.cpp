#include "game/net/ServerInfo.h"

#include "game/shell/Main.h"

COMPONENT(ServerInfo)

const std::string& ServerInfo::GetWasServerIP() const {
    if (!webServer.empty()) return webServer;
    Ref<Main> main = scenes().findFirst<Main>(); // asking for its instance would start a game where there is none
    BuildType build = main ? main->buildType : BuildType::Dev;
    return build == BuildType::Live ? liveServer : build == BuildType::QA ? qaServer : devServer;
}
