#pragma once

#include "game/framework/Singleton.h"
#include "game/net/ServerCheckData.h"

/// News that the lobby shows. Starts the game over when the servers begin to be worked on.
class BannerManager : public Pebblestone::Singleton<BannerManager> {
public:
    FIELDS(BannerManager)

    void SetServerCheckInfo(std::vector<DataObject::ServerCheckData> notices) {
        _notices = std::move(notices);
    } // unbuilt

private:
    std::vector<DataObject::ServerCheckData> _notices;
};
