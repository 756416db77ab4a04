/*
 * Each call copies named fields of a request into one JSON row of the logs table and prunes the
 * table right after, so no separate cleanup is needed. The public functions differ in the api name
 * and the fields they pass to keep.
 */
#include "server/Logs.h"

#include "engine/time/Date.h"
#include "game/net/ServerAPI.h"

namespace server {

using namespace engine;
using namespace WAS::ServerAPI;

/// Keeps the beginning of those fields of the request: for three months, and no more than a player's last 5000.
static Json keep(const Call& call, const char* api, std::initializer_list<const char*> fields) {
    Json entry = Json::object();
    for (const char* field : fields) entry.set(field, call.params[field].text().substr(0, 1000));
    call.run("INSERT INTO logs (user_idx, date, api, text) VALUES (?, ?, ?, ?)",
             {call.player, dateText(call.now), std::string(api), entry.write()});
    // Goes through the rows of all players, not just the caller's.
    call.run("DELETE FROM logs WHERE date < ?", {dateText(call.now - 90 * secondsPerDay)});
    // LIMIT -1 sets no limit and OFFSET skips the newest 5000, so with 5001 rows the oldest one
    // goes.
    call.run("DELETE FROM logs WHERE rowid IN "
             "(SELECT rowid FROM logs WHERE user_idx = ? ORDER BY rowid DESC LIMIT -1 OFFSET 5000)",
             {call.player});
    return {};
}

Json logItem(const Call& call) {
    return keep(call, LOG_GETITEM, {"where", "item_type", "item_id", "item_count", "use_items", "seq_key"});
}
Json logSubscription(const Call& call) {
    return keep(call, Shop_SubItem, {"item_type", "item_id", "count", "num_times"});
}
Json logAd(const Call& call) { return keep(call, LOG_AD, {"ad_platform", "ad_id", "state"}); }
Json logSwitch(const Call& call) { return keep(call, LOG_SWITCH, {"from_uuid", "to_uuid", "state"}); }

} // namespace server
