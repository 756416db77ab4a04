/*
 * Takes one request at a time from its text to the text of its reply. answer finds the function in
 * apis() and lets perform run it within squeezeIn; what is thrown there becomes the err of the
 * reply. perform checks the session, then looks for a kept reply, and only then lets the function
 * work.
 */
#include "server/GameServer.h"

#include "engine/device/Log.h"
#include "engine/time/Clocks.h"
#include "server/Apis.h"
#include "server/Schema.h"
#include "server/Sessions.h"

#include <algorithm>

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

GameServer::GameServer(const std::filesystem::path& file, Plans plans, bool isForMany)
    : fileLock_(file, FileLock::Shared)
    , database_(Database::keep(file, schema, fileLock_.isFirst() && !isForMany))
    , plans_(std::move(plans)) {
    fileLock_.share();
}

std::string GameServer::answer(const std::string& api, const std::string& params, const std::string& id) {
    constexpr size_t mostValues = 10'000; // saves come as texts, and count as one
    // Parsed before the lock is taken, so that a long request doesn't hold up the others.
    const Json request = Json::parseOrNone(params, mostValues);
    std::lock_guard hold(lock_);
    double now = clocks().device() - deviceAhead;
    Json reply = Json::object();
    WAS_ERROR_CODE code = WAS_ERROR_CODE::SUCCEED;
    try {
        auto known = std::ranges::find(apis(), api, &Api::name);
        require(known != apis().end());
        database_->squeezeIn([&] { reply = perform(*known, request, id, now); });
    } catch (const Refused& refused) {
        code = refused.code;
    } catch (const std::exception& fault) {
        // The fault may have come after perform had filled the reply, so that is emptied.
        reply = Json::object();
        log(Level::Error, "the server failed at " + api + ": " + fault.what());
        code = dynamic_cast<const Unwritable*>(&fault) ? WAS_ERROR_CODE::DISK_FULL : WAS_ERROR_CODE::DATA_FAIL;
    }
    reply.set("err", int(code));
    reply.set("server_time", dateText(now));
    return reply.write();
}

static Json replyOf(const Api& api, const Call& call) {
    Json reply = api.answer(call);
    return reply.isNone() ? Json::object() : reply;
}

Json GameServer::perform(const Api& api, Json params, const std::string& id, double now) {
    Call call{std::move(params), *database_, plans_, now};
    if (api.who == Who::Anyone) return replyOf(api, call);
    identify(call);
    // Comes before requireWelcome, so that a repeat gets its reply whatever that would say by now.
    if (Json earlier = earlierReply(call, id); !earlier.isNone()) return earlier;
    requireWelcome(call);
    // SQLite counts the rows changed since the connection was opened, so a difference shows that
    // the function wrote something. The first count comes after identify, to leave out whatever
    // happened before.
    auto changes = [&] { return call.integer("SELECT total_changes()"); };
    const int64_t before = changes();
    Json reply = replyOf(api, call);
    // What only reads can be asked anew. Its reply, once kept, would still name players who have left.
    if (changes() != before) keepReply(call, id, reply);
    return reply;
}

} // namespace server
