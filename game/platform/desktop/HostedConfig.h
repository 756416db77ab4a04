#pragma once

#include "engine/fields/Json.h"
#include "game/platform/services/RemoteConfig.h"

/// Reads the values from a file beside the other files of the game's host.
class HostedConfig : public RemoteConfig {
public:
    HostedConfig();
    std::optional<std::string> value(const std::string& key) const override;
    void fetch(engine::Callback<void(bool)> answered) override;
    void activate() override;

private:
    engine::Json values_;
    std::string fetched_;
};
