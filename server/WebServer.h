#pragma once

#include "server/GameServer.h"
#include "server/Mishaps.h"

#include <future>
#include <memory>

namespace httplib {
struct Request;
struct Response;
} // namespace httplib

namespace server {

class BoundedHttp;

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
    bool listens() const; ///< until the system refuses a connection

    Mishaps mishaps;

private:
    void answer(const httplib::Request& request, const std::string& form, httplib::Response& response);
    void sendFile(const std::string& name, httplib::Response& response);

    GameServer game_;
    std::unique_ptr<BoundedHttp> http_;
    std::string address_;
    std::future<void> listening_;
};

} // namespace server
