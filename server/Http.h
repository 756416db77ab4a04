#pragma once

// The Boost of Debian 12 has coroutines, but doesn't know that Clang has them, too.
#define BOOST_ASIO_HAS_CO_AWAIT 1

#include <atomic>
#include <boost/asio/awaitable.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/thread_pool.hpp>
#include <functional>
#include <semaphore>
#include <string>

namespace server {

struct HttpRequest {
    std::string method, path, body;
    std::string key; ///< the same when it comes again
};

struct HttpAnswer {
    std::string body, type = "application/json";
    int status = 200;
};

/// Brings requests from the network, and takes no more of each than there is room for. Each has a connection of its
/// own.
class Http {
public:
    /// Several threads call `answer`. If that throws, the connection ends.
    Http(const std::string& host, int port, std::function<HttpAnswer(const HttpRequest&)> answer);
    ~Http(); ///< Whoever has no answer yet asks again.

    int port() const { return door_.local_endpoint().port(); }

private:
    boost::asio::awaitable<void> listen();
    boost::asio::awaitable<void> serve(boost::asio::ip::tcp::socket socket);

    const std::function<HttpAnswer(const HttpRequest&)> answer_;
    std::atomic<int> open_ = 0;
    std::counting_semaphore<> roomForLarge_;
    boost::asio::thread_pool threads_;
    boost::asio::ip::tcp::acceptor door_;
};

} // namespace server
