#include "server/BoundedHttp.h"

#include "game/net/ServerAPI.h"

namespace server {

namespace {

constexpr std::chrono::seconds longestRequest{30}; // as long as the game waits

// In bytes
constexpr size_t longestHead = 16'000, longestBody = 8'000'000, largeRequest = WAS::ServerAPI::longestPackedForm;

/// The stream of one request, which breaks off where that gets too long, or takes too long.
class BoundedStream : public httplib::Stream {
public:
    BoundedStream(httplib::Stream& stream, std::counting_semaphore<>& roomForLarge)
        : stream_(stream)
        , roomForLarge_(roomForLarge) {}
    ~BoundedStream() override {
        if (isLarge_) roomForLarge_.release();
    }

    void beginBody() { limit_ = count_ + longestBody; }

    ssize_t read(char* to, size_t size) override {
        if (count_ >= limit_ || std::chrono::steady_clock::now() >= end_) return -1;
        if (count_ > largeRequest && !std::exchange(isLarge_, true)) roomForLarge_.acquire();
        ssize_t got = stream_.read(to, size);
        if (got > 0) count_ += size_t(got);
        return got;
    }

    ssize_t write(const char* from, size_t size) override { return stream_.write(from, size); }
    bool is_readable() const override { return stream_.is_readable(); }
    bool is_writable() const override { return stream_.is_writable(); }
    void get_remote_ip_and_port(std::string& ip, int& port) const override { stream_.get_remote_ip_and_port(ip, port); }
    void get_local_ip_and_port(std::string& ip, int& port) const override { stream_.get_local_ip_and_port(ip, port); }
    socket_t socket() const override { return stream_.socket(); }

private:
    httplib::Stream& stream_;
    std::counting_semaphore<>& roomForLarge_;
    size_t count_ = 0, limit_ = longestHead;
    bool isLarge_ = false;
    const std::chrono::steady_clock::time_point end_ = std::chrono::steady_clock::now() + longestRequest;
};

/// Only a body that says how long it is can be turned away before it has filled the memory. Ranges could ask for a
/// reply a thousand times over.
httplib::Server::HandlerResponse refuseBoundless(const httplib::Request& request, httplib::Response& response) {
    bool isBounded = request.method == "GET" || (request.method == "POST" && request.has_header("Content-Length"));
    for (const char* header : {"Transfer-Encoding", "Range"})
        if (request.has_header(header)) isBounded = false;
    if (isBounded && !request.is_multipart_form_data()) return httplib::Server::HandlerResponse::Unhandled;
    response.status = 400;
    return httplib::Server::HandlerResponse::Handled;
}

} // namespace

BoundedHttp::BoundedHttp(int atATime) {
    new_task_queue = [atATime] { return new httplib::ThreadPool(size_t(atATime)); };
    set_payload_max_length(longestBody);
    set_pre_routing_handler(refuseBoundless);
}

/// What comes packed may unpack to any size.
std::optional<std::string> BoundedHttp::bodyOf(const httplib::Request& request, const httplib::ContentReader& read) {
    const size_t longest = request.has_header("Content-Encoding") ? largeRequest : longestBody;
    std::string body;
    bool isWhole = read([&](const char* bytes, size_t count) {
        if (body.size() + count > longest) return false;
        body.append(bytes, count);
        return true;
    });
    return isWhole ? std::optional(std::move(body)) : std::nullopt;
}

void BoundedHttp::letManyKnock() { ::listen(svr_sock_, SOMAXCONN); }

/// One request a connection, or the server's end would wait for connections that nobody uses. Those that wait for their
/// turn at that moment ask again.
bool BoundedHttp::process_and_close_socket(socket_t socket) {
    auto serve = [this](httplib::Stream& stream) {
        BoundedStream bounded(stream, roomForLarge_);
        bool isClosed = false;
        return process_request(bounded, true, isClosed, [&](httplib::Request&) { bounded.beginBody(); });
    };
    const bool ends = svr_sock_ == INVALID_SOCKET;
    bool served = !ends && httplib::detail::process_client_socket(socket, read_timeout_sec_, read_timeout_usec_,
                                                                  write_timeout_sec_, write_timeout_usec_, serve);
    shutdown(socket, SHUT_RDWR);
    httplib::detail::close_socket(socket);
    return served;
}

} // namespace server
