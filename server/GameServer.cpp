#include "server/GameServer.h"

#include "engine/device/Log.h"
#include "engine/time/Clocks.h"
#include "server/Apis.h"
#include "server/Schema.h"

#include <algorithm>

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

GameServer::GameServer(const std::filesystem::path& file)
    : database_(file)
    , plans_(Plans::read()) {
    database_.run("PRAGMA journal_mode = WAL");
    database_.run("PRAGMA synchronous = NORMAL");
    for (const char* table : schema) database_.run(table);
}

std::string GameServer::answer(const std::string& api, const std::string& params, const std::string& id) {
    std::lock_guard hold(lock_);
    if (id.empty()) return answerNew(api, params);
    auto known = std::ranges::find(replies_, id, &Reply::id);
    if (known != replies_.end()) return known->text;
    constexpr size_t most = 50;
    if (replies_.size() == most) replies_.pop_front();
    return replies_.emplace_back(Reply{id, answerNew(api, params)}).text;
}

std::string GameServer::answerNew(const std::string& api, const std::string& params) {
    double now = clocks().device();
    Json reply = Json::object();
    WAS_ERROR_CODE code = WAS_ERROR_CODE::SUCCEED;
    try {
        auto known = std::ranges::find(apis(), api, &Api::name);
        require(known != apis().end());
        database_.together([&] { reply = perform(*known, params, now); });
    } catch (const Refused& refused) {
        code = refused.code;
    } catch (const std::exception& fault) {
        log(Level::Error, "the server failed at " + api + ": " + fault.what());
        code = WAS_ERROR_CODE::DATA_FAIL;
    }
    reply.set("err", int(code));
    reply.set("server_time", dateText(now));
    return reply.write();
}

Json GameServer::perform(const Api& api, const std::string& params, double now) {
    Call call{Json::parseOrNone(params), database_, sessions_, plans_, now};
    if (api.who == Who::Player) {
        const Sessions::Session& session = sessions_.use(call.text("session_id", 100), now);
        require(session.player == call.params["user_idx"].integer());
        call.player = session.player;
        call.device = session.device;
    }
    Json reply = api.answer(call);
    return reply.isNone() ? Json::object() : reply;
}

} // namespace server
