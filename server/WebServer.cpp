#include "server/WebServer.h"

#include "engine/content/Content.h"
#include "server/BoundedHttp.h"
#include "server/Call.h"

namespace server {

using engine::Json;

/// Left to itself, the library shares a port with a second server, and each gets half of the requests.
static void keepPortToItself(socket_t socket) {
    int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
}

WebServer::WebServer(const std::filesystem::path& file, const std::string& host, int port, bool isForMany)
    : game_(file, Plans::read(), isForMany)
    , http_(std::make_unique<BoundedHttp>(isForMany ? 64 : 4)) { // most of them only wait
    http_->Get("/ping", [](auto&, httplib::Response& response) { response.set_content("here", "text/plain"); });
    http_->Get(R"(/fh-live/json/(\w{1,60})\.(?:json|JSON))",
               [this](auto& request, auto& response) { sendFile(request.matches[1], response); });
    http_->Post("/(.{1,60})", [this](auto& request, auto& response, auto& content) {
        if (auto form = BoundedHttp::bodyOf(request, content))
            answer(request, *form, response);
        else
            response.status = 400;
    });
    http_->set_default_headers({{"Accept-Encoding", "deflate"}}); // so the game may pack what it sends
    http_->set_socket_options(keepPortToItself);

    int bound = !port ? http_->bind_to_any_port(host) : http_->bind_to_port(host, port) ? port : -1;
    if (bound < 0) throw engine::Error("the server can't listen at " + host + ":" + std::to_string(port));
    http_->letManyKnock();
    address_ = "http://" + host + ":" + std::to_string(bound);
    listening_ = std::async(std::launch::async, [this] { http_->listen_after_bind(); });
    while (!http_->is_running() && listens()) std::this_thread::yield();
}

WebServer::~WebServer() {
    mishaps.end();
    http_->stop();
    listening_.wait();
}

bool WebServer::listens() const { return listening_.wait_for(std::chrono::seconds(0)) != std::future_status::ready; }

/// The game sends a form with one field, and calls it JSON.
static std::string paramsOf(const std::string& form) {
    size_t begin = form.starts_with("params=") ? 0 : form.find("&params=");
    if (begin == std::string::npos) return "";
    begin = form.find('=', begin) + 1;
    return httplib::detail::decode_url(form.substr(begin, form.find('&', begin) - begin), true);
}

/// Ends the connection in the middle of an answer.
static void cut(httplib::Response& response) {
    response.set_content_provider(2, "text/plain", [](size_t, size_t, auto&) { return false; });
}

static Json merged(Json reply, const Json& changes) {
    if (changes.type() != Json::Type::Object) return changes;
    if (reply.type() != Json::Type::Object) reply = Json::object();
    for (auto& [name, value] : changes.members()) reply.set(name, merged(reply[name], value));
    return reply;
}

void WebServer::answer(const httplib::Request& request, const std::string& form, httplib::Response& response) {
    std::string api = request.matches[1], mishap = mishaps.next(api);
    if (mishap == "silent") return mishaps.keepSilent();
    if (mishap == "cut") return cut(response);
    if (mishap == "empty") return;
    if (mishap == "garbage") return response.set_content("<html>Welcome! Please accept our terms.</html>", "text/html");
    if (mishap == "broken") {
        response.status = 500;
        return;
    }
    const Json changes = Json::parseOrNone(mishap);
    std::string reply = changes.type() == Json::Type::Number
                            ? object({{"err", changes}}).write()
                            : game_.answer(api, paramsOf(form), request.get_header_value("Idempotency-Key"));
    if (mishap == "half") reply.resize(reply.size() / 2);
    if (changes.type() == Json::Type::Object) reply = merged(Json::parse(reply), changes).write();
    response.set_content(reply, "application/json");
}

/// Read anew each time, so that a notice can be put up while the server runs.
void WebServer::sendFile(const std::string& name, httplib::Response& response) {
    std::string mishap = mishaps.next(name);
    if (mishap == "cut") return cut(response);
    auto text = mishap.empty() ? engine::content().read("server/json/" + name + ".json") : mishap;
    if (!text || mishap == "broken")
        response.status = text ? 500 : 404;
    else
        response.set_content(*text, "application/json");
}

} // namespace server
