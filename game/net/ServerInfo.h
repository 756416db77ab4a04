#pragma once

#include "game/framework/Singleton.h"

/// Where to find, in this build, what does not stand on the device.
class ServerInfo : public Pebblestone::Singleton<ServerInfo> {
public:
    FIELDS(ServerInfo, devServer, qaServer, liveServer, files, market, sequelApp, sequelMarket, gloamLink, privacy,
           privacyKorean, privacyJapanese, instagram, twitter, facebook, facebookKorean, facebookTraditionalChinese)

    std::string webServer; ///< takes the place of that of the build
    std::string files;     ///< the host of plain files, such as notices; "" for the web server

    std::string sequelApp, sequelMarket; ///< the next game: its name among the device's apps, and where it is had

    std::string gloamLink; ///< where another game of the makers is had

    // The makers' pages
    std::string privacy, privacyKorean, privacyJapanese;
    std::string instagram, twitter, facebook, facebookKorean, facebookTraditionalChinese;

    /// "" while there is none: then the game brings one along.
    const std::string& GetWasServerIP() const;
    std::string GetServerPingAddress() const { return GetWasServerIP() + "/ping"; }
    const std::string& GetFileHost() const { return files.empty() ? GetWasServerIP() : files; }
    const std::string& GetMarketURL() const { return market; }
    std::string GetCSEMailAddress(int) const { return "help@fernhollow.example"; } ///< the same for all languages

private:
    std::string devServer, qaServer, liveServer;
    std::string market; ///< where players get newer versions
};
