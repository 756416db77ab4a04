#pragma once

#include "server/GameServer.h"
#include "server/Mishaps.h"

#include <memory>

namespace server {

class Http;
struct HttpAnswer;
struct HttpRequest;

/// The server on the network.
class WebServer {
public:
    /// Listens at one address of this machine, or with "0.0.0.0" at all. Without a port it finds a free one. Without
    /// `isForMany` it is a game's own.
    explicit WebServer(const std::filesystem::path& file, const std::string& host = "127.0.0.1", int port = 0,
                       bool isForMany = false);
    ~WebServer();

    const std::string& address() const { return address_; }
    GameServer& game() { return game_; }

    Mishaps mishaps;

private:
    HttpAnswer answer(const HttpRequest& request);
    HttpAnswer answerGame(const HttpRequest& request);
    HttpAnswer fileNamed(const std::string& name);

    GameServer game_;
    std::unique_ptr<Http> http_;
    std::string address_;
};

} // namespace server
