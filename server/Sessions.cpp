#include "server/Sessions.h"

#include "engine/math/Secure.h"

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

std::string openSession(const Call& call, int64_t player, const std::string& device) {
    std::string id = hexDigits(secureBytes(16));
    call.run("INSERT OR REPLACE INTO sessions (user_idx, device, digest, used) VALUES (?, ?, ?, ?)",
             {player, device, digest(id), call.now});
    return id;
}

std::string renewSession(const Call& call, int64_t player, const std::string& device) {
    const std::string last = digest(call.text("session_id", 100));
    require(call.integer("SELECT 1 FROM sessions WHERE user_idx = ? AND device = ? AND ? IN (digest, former)",
                         {player, device, last}),
            {WAS_ERROR_CODE::DUPLICATE_LOGIN});
    std::string id = openSession(call, player, device);
    call.run("UPDATE sessions SET former = ? WHERE user_idx = ?", {last, player}); // this reply may get lost
    return id;
}

void forgetOldDevices(const Call& call, int64_t player, const std::string& device) {
    call.run("DELETE FROM devices WHERE rowid IN "
             "(SELECT rowid FROM devices WHERE user_idx = ? ORDER BY rowid DESC LIMIT -1 OFFSET 20)",
             {player});
    call.run("DELETE FROM devices WHERE rowid IN "
             "(SELECT rowid FROM devices WHERE device = ? ORDER BY rowid DESC LIMIT -1 OFFSET 20)",
             {device});
}

void closeSession(const Call& call, int64_t player) { call.run("DELETE FROM sessions WHERE user_idx = ?", {player}); }

void identify(Call& call) {
    constexpr double lifetime = 3600; // since it was last used
    call.player = call.count("user_idx");
    call.device = call.string("UPDATE sessions SET used = ? WHERE user_idx = ? AND digest = ? AND used >= ? "
                              "RETURNING device",
                              {call.now, call.player, digest(call.text("session_id", 100)), call.now - lifetime});
    require(!call.device.empty(), {WAS_ERROR_CODE::SESSION_EXPIRED});
    // Whoever knows the session has got the reply to the login, and the save in it.
    call.run("UPDATE devices SET awaits = 0 WHERE device = ? AND user_idx = ? AND awaits", {call.device, call.player});
}

void requireWelcome(const Call& call) {
    int64_t state = call.integer("SELECT state FROM players WHERE user_idx = ?", {call.player});
    require(state != Left, {WAS_ERROR_CODE::DELETED_USER});
    require(state != Banned, {WAS_ERROR_CODE::DATA_FAIL}); // the game starts over, and its login is told why
}

Json earlierReply(const Call& call, const std::string& id) {
    return call.row("data", "FROM replies WHERE user_idx = ? AND id = ?", {call.player, digest(id)})["data"];
}

void keepReply(const Call& call, const std::string& id, const Json& reply) {
    if (id.empty()) return;
    call.run("INSERT INTO replies (user_idx, id, data) VALUES (?, ?, ?)", {call.player, digest(id), reply.write()});
    // The game asks one thing at a time, so that only the last few can still be on their way.
    call.run("DELETE FROM replies WHERE user_idx = ?1 AND rowid NOT IN "
             "(SELECT rowid FROM replies WHERE user_idx = ?1 ORDER BY rowid DESC LIMIT 5)",
             {call.player});
}

} // namespace server
