#pragma once

#include "engine/fields/Json.h"
#include "engine/net/Transfer.h"
#include "game/platform/services/RemoteConfig.h"

/// Reads the values from a file beside the other files of the game's host.
class HostedConfig : public RemoteConfig {
public:
    HostedConfig();
    ~HostedConfig() override { fetching_.cancel(); }
    std::optional<std::string> value(const std::string& key) const override;
    void fetch(engine::Callback<void(bool)> answered) override;
    void activate() override;

private:
    engine::Json values_;
    std::string fetched_;
    engine::Transfer fetching_;
};
