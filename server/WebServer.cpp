/*
 * Takes requests from Http and turns them into answers: a POST goes to the game server, a GET to a
 * JSON file or the ping. Before either of the first two, `mishaps` is asked by name whether this
 * request shall go wrong, and how. Some mishaps come instead of the work, others spoil a reply
 * after the work was done.
 */
#include "server/WebServer.h"

#include "engine/content/Content.h"
#include "engine/fields/Error.h"
#include "server/Call.h"
#include "server/Http.h"

#include <algorithm>
#include <curl/curl.h>
#include <regex>

namespace server {

using engine::Json;

// The order counts: requests can come as soon as http_ exists, and they use game_. The address is
// put together last, from the port that was really taken.
WebServer::WebServer(const std::filesystem::path& file, const std::string& host, int port, bool isForMany)
    : game_(file, Plans::read(), isForMany)
    , http_(std::make_unique<Http>(host, port, [this](const HttpRequest& request) { return answer(request); }))
    , address_("http://" + host + ":" + std::to_string(http_->port())) {}

// Runs while http_ still exists. After it the members go in reverse, so http_ is gone before
// game_.
WebServer::~WebServer() { mishaps.end(); }

/// The game sends a form with one field, and calls it JSON.
static std::string paramsOf(const std::string& form) {
    // Looks for the field at the start or after an `&`, so that a field whose name merely ends in
    // `params` does not match.
    size_t begin = form.starts_with("params=") ? 0 : form.find("&params=");
    if (begin == std::string::npos) return "";
    begin = form.find('=', begin) + 1;
    std::string params = form.substr(begin, form.find('&', begin) - begin);
    // Before the unescaping, which turns %2B into a true plus: `a%2Bb+c` becomes `a+b c`.
    std::ranges::replace(params, '+', ' ');
    int size = 0;
    std::unique_ptr<char, decltype(&curl_free)> text(
        curl_easy_unescape(nullptr, params.data(), int(params.size()), &size), curl_free);
    return {text.get(), size_t(size)};
}

// Goes down into objects and replaces anything else whole, lists too: {"a":{"b":1,"c":2}} with
// {"a":{"b":5}} gives {"a":{"b":5,"c":2}}.
static Json merged(Json reply, const Json& changes) {
    if (changes.type() != Json::Type::Object) return changes;
    if (reply.type() != Json::Type::Object) reply = Json::object();
    for (auto& [name, value] : changes.members()) reply.set(name, merged(reply[name], value));
    return reply;
}

HttpAnswer WebServer::answer(const HttpRequest& request) {
    // The name has no dot or slash, so fileNamed cannot be led to another folder.
    static const std::regex file(R"(/fh-live/json/(\w{1,60})\.(?:json|JSON))");
    std::smatch name;
    if (request.method == "POST") return answerGame(request);
    if (request.method != "GET") return {.status = 400};
    if (request.path == "/ping") return {"here", "text/plain"};
    return std::regex_match(request.path, name, file) ? fileNamed(name[1]) : HttpAnswer{.status = 404};
}

HttpAnswer WebServer::answerGame(const HttpRequest& request) {
    std::string api = request.path.substr(1), mishap = mishaps.next(api);
    // Up to a mishap that is a number, the game is not asked and nothing is saved. With "half" or
    // an object it has done the request, and only the reply is changed.
    if (mishap == "silent") mishaps.keepSilent();
    if (mishap == "silent" || mishap == "cut") throw engine::Error("the connection ends");
    if (mishap == "empty") return {};
    if (mishap == "garbage") return {"<html>Welcome! Please accept our terms.</html>", "text/html"};
    if (mishap == "broken") return {.status = 500};
    const Json changes = Json::parseOrNone(mishap);
    std::string reply = changes.type() == Json::Type::Number ? object({{"err", changes}}).write()
                                                             : game_.answer(api, paramsOf(request.body), request.key);
    if (mishap == "half") reply.resize(reply.size() / 2);
    if (changes.type() == Json::Type::Object) reply = merged(Json::parse(reply), changes).write();
    return {reply};
}

/// Read anew each time, so that a notice can be put up while the server runs.
HttpAnswer WebServer::fileNamed(const std::string& name) {
    std::string mishap = mishaps.next(name);
    if (mishap == "cut") throw engine::Error("the connection ends");
    if (mishap == "broken") return {.status = 500};
    // Any other mishap is itself the text of the file.
    auto text = mishap.empty() ? engine::content().read("server/json/" + name + ".json") : mishap;
    return text ? HttpAnswer{*text} : HttpAnswer{.status = 404};
}

} // namespace server
