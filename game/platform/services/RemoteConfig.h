#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>

/// Values that the makers of the game set from afar.
class RemoteConfig {
public:
    virtual ~RemoteConfig() = default;

    /// One of the values in force; none when there is no such key.
    virtual std::optional<std::string> value(const std::string& key) const = 0;
    /// Says whether there are new values. They are in force once they are activated.
    virtual void fetch(engine::Callback<void(bool)> answered) = 0;
    virtual void activate() = 0;
};
