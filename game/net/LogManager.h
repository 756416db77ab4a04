#pragma once

#include <string>

/// Tells the makers of the game how it is played.
class LogManager {
public:
    static void SimpleEvent(const std::string&) {}
};
