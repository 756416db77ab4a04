/*
 * Answers HTTP requests on four threads, one request for each connection. listen accepts
 * connections and starts serve as a coroutine for each; serve reads the head, waits for room when
 * the body is large, reads and unpacks the body, calls answer_ and writes the reply. open_ counts
 * the connections, and both the limit at the door and the patience with each depend on it. Waiting
 * for the network leaves the thread to others, but answer_ holds its thread and may run on several
 * at once, so it must bear that.
 */
#include "server/Http.h"

#include "engine/device/Log.h"
#include "engine/fields/Error.h"
#include "engine/net/Request.h"
#include "game/net/ServerAPI.h"

#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/strand.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/asio/write.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>
#include <thread>
#include <zlib.h>

namespace server {

namespace asio = boost::asio;
namespace http = boost::beast::http;
using asio::ip::tcp, asio::use_awaitable;
using namespace std::literals;

constexpr int mostRequests = 500, mostLarge = 2;
constexpr std::chrono::seconds longestRequest{30}; // as long as the game waits

// In bytes
constexpr uint32_t longestHead = 16'000;
constexpr size_t longestBody = 8'000'000, largeBody = WAS::ServerAPI::longestPackedForm;

/// At the first address of the host that is free.
static tcp::acceptor listenAt(asio::thread_pool& threads, const std::string& host, int port) {
    boost::system::error_code fault;
    // A host that can't be resolved gives an empty list, and so ends in the same error as one
    // without a free address.
    for (auto& place : tcp::resolver(threads).resolve(host, std::to_string(port), fault)) {
        try {
            return {threads, place.endpoint()};
        } catch (const boost::system::system_error&) {
        }
    }
    throw engine::Error("the server can't listen at " + host + ":" + std::to_string(port));
}

Http::Http(const std::string& host, int port, std::function<HttpAnswer(const HttpRequest&)> answer)
    : answer_(std::move(answer))
    , roomForLarge_(mostLarge)
    , threads_(4)
    , door_(listenAt(threads_, host, port)) {
    // Comes last, since listen may run on another thread at once and needs the members ready.
    asio::co_spawn(threads_, listen(), asio::detached);
}

Http::~Http() {
    // The coroutines use the members, so the threads must end before those go.
    threads_.stop();
    threads_.join();
}

static asio::awaitable<void> pause(std::chrono::milliseconds time) {
    asio::steady_timer timer(co_await asio::this_coro::executor, time);
    co_await timer.async_wait(use_awaitable);
}

asio::awaitable<void> Http::listen() {
    static const std::string refused =
        "The system has refused a connection. Is memory short, or are too many files open?";
    while (true) {
        try {
            while (open_ >= mostRequests) co_await pause(10ms); // others wait at the door
            // Each connection has a strand, so that its reading and its timeout never run on two
            // threads at the same time.
            asio::any_io_executor inTurn = asio::make_strand(threads_);
            tcp::socket socket = co_await door_.async_accept(inTurn, use_awaitable);
            asio::co_spawn(inTurn, serve(std::move(socket)), [this](std::exception_ptr) { open_--; });
            // Counted only once serve has been started: if co_spawn throws, nothing would take it
            // off again.
            open_++;
        } catch (const std::exception&) { // nothing here may need memory, or the door would stay closed
            log(engine::Level::Error, refused);
            // A catch block can't co_await, so this holds up one of the four threads.
            std::this_thread::sleep_for(1s);
        }
    }
}

/// False when it is broken, or longer than the game packs: it might unpack to any size.
static bool unpack(std::string& body) {
    std::string text(largeBody, '\0');
    // Goes in as the room there is and comes out as the length unpacked. With too little room,
    // uncompress fails.
    uLongf size = text.size();
    const bool isWhole = uncompress(reinterpret_cast<Bytef*>(text.data()), &size,
                                    reinterpret_cast<const Bytef*>(body.data()), body.size()) == Z_OK;
    body = text.substr(0, size);
    return isWhole;
}

/// Throws what ends the connection.
asio::awaitable<void> Http::serve(tcp::socket socket) {
    boost::beast::tcp_stream stream(std::move(socket));
    // The less room is left, the sooner whoever is slow makes way.
    auto patience = [this] { return std::max(1s, longestRequest * (mostRequests - open_) / mostRequests); };
    // With 250 open this is 30 * 250 / 500 = 15 seconds from now; with 490 the division gives 0,
    // which becomes 1. The head, the wait for room and the body share this one end.
    const auto end = std::chrono::steady_clock::now() + patience();
    stream.expires_at(end);
    boost::beast::flat_static_buffer<longestHead> buffer;
    http::request_parser<http::string_body> parser;
    parser.header_limit(longestHead);
    parser.body_limit(longestBody);
    co_await http::async_read_header(stream, buffer, parser, use_awaitable);
    if (parser.chunked()) co_return; // it might never end

    const bool isLarge = parser.content_length().value_or(0) > largeBody;
    // acquire would block the thread, and other connections with it. The timeout of the stream
    // doesn't cover this wait, so the end is checked here.
    while (isLarge && !roomForLarge_.try_acquire()) {
        if (std::chrono::steady_clock::now() >= end) co_return;
        co_await pause(20ms);
    }
    // A shared_ptr calls its deleter even for null, so the room is given back however serve ends,
    // also when something throws.
    std::shared_ptr<void> room(nullptr, [&](void*) {
        if (isLarge) roomForLarge_.release();
    });
    http::request<http::string_body>& request = parser.get();
    // Such a client may hold its body back until it is told to go on, which happens once there is
    // room.
    if (boost::beast::iequals(request[http::field::expect], "100-continue"))
        co_await asio::async_write(stream, asio::buffer("HTTP/1.1 100 Continue\r\n\r\n"sv), use_awaitable);
    request.body().reserve(parser.content_length().value_or(0)); // without memory for it, this one alone ends
    co_await http::async_read(stream, buffer, parser, use_awaitable);

    HttpAnswer answer{.status = 400};
    if (!request.count(http::field::content_encoding) || unpack(request.body()))
        answer = answer_({std::string(request.method_string()), std::string(request.target()),
                          std::move(request.body()), std::string(request["Idempotency-Key"])});
    http::response<http::string_body> response(http::status(answer.status), 11, std::move(answer.body));
    response.keep_alive(false);
    response.set(http::field::content_type, answer.type);
    response.set(http::field::accept_encoding, "deflate"); // so the game may pack what it sends
    if (response.body().size() > 1000 && request[http::field::accept_encoding].find("deflate") != std::string::npos) {
        response.set(http::field::content_encoding, "deflate");
        response.body() = engine::packed(response.body());
    }
    // Sets the length of the body, so it must come after the packing.
    response.prepare_payload();
    // The reply gets time of its own, by how many are open now.
    stream.expires_after(patience());
    co_await http::async_write(stream, response, use_awaitable);
}

} // namespace server
