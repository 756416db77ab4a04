#pragma once

#include <string>
#include <utility>
#include <vector>

/// Names and values that go with an event.
using EventValues = std::vector<std::pair<std::string, std::string>>;

/// Counts what happens in the game, for its makers.
class Analytics {
public:
    virtual ~Analytics() = default;
    virtual void setCollecting(bool on) = 0;
    virtual void setUser(const std::string& id) = 0;
    virtual void send(const std::string& event, const EventValues& values) = 0;
};
