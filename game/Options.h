#pragma once

#include <cstdint>
#include <optional>
#include <string>

/// What the command line asks for.
struct Options {
    std::string scene = "start"; ///< the template that the game starts with
    int width = 720, height = 1280;
    int notch = 0; ///< what it takes of the height
    bool offscreen = false, help = false;
    std::optional<uint64_t> seed; ///< none for a person, whose luck is new at each start
    std::string language;         ///< of the device, as it says itself when ""

    std::string server; ///< its address; "" for the one of this build
    /// Where to be a server for others, instead of a game.
    struct Place {
        std::string host = "0.0.0.0";
        int port = 0;
    };
    std::optional<Place> serve;

    std::string script; ///< to be played; "" for a person
    std::string sheets; ///< where its pictures go, to show each screen in many languages; "" for plain pictures
    size_t from = 0;    ///< its line, after a restart
    double now = 0;     ///< by the clocks of a script or a server; 0 for the usual time
};

/// Throws an Error that names what it can't understand.
Options readOptions(int count, const char* const* arguments);
std::string optionsHelp();
