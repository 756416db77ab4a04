#pragma once

#include <string>
#include <utility>
#include <vector>

namespace engine {

/// What a server answered, or why nothing came of it.
struct Response {
    enum class Fault {
        None,
        Unreachable, ///< no network, nobody there, or the connection broke
        TooSlow,
        Untrusted, ///< whoever answered can't prove to be that server
        Failed     ///< anything else; `problem` tells
    };
    Fault fault = Fault::None;
    std::string problem; ///< for the log

    int status = 0;
    std::vector<std::pair<std::string, std::string>> headers;
    std::string body;

    /// The server did what it was asked for.
    bool good() const { return fault == Fault::None && status >= 200 && status < 300; }
    /// "" when there is none. Letter case does not matter.
    std::string header(std::string_view name) const;
};

} // namespace engine
