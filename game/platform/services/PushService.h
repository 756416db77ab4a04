#pragma once

#include "engine/object/Callback.h"

#include <string>

/// Brings news from the makers of the game to the device.
class PushService {
public:
    virtual ~PushService() = default;

    /// Says whether the device has what it needs.
    virtual void start(engine::Callback<void(bool)> answered) = 0;
    /// The second hears of each piece of news who has sent it.
    virtual void listen(engine::Callback<void()> gotToken, engine::Callback<void(const std::string&)> gotMessage) = 0;
    /// Whether the device makes itself known when the game starts.
    virtual void registerAtStart(bool wanted) = 0;
    virtual void deleteToken(engine::Callback<void(bool)> answered) = 0;
    /// Makes the device known.
    virtual void makeToken(engine::Callback<void(bool)> answered) = 0;

    virtual void subscribe(const std::string& topic) = 0;
    virtual void unsubscribe(const std::string& topic) = 0;
};
