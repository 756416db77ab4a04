#include "server/Logs.h"

namespace server {

using namespace engine;

/// Keeps those fields of the request for three months.
static Json keep(const Call& call, const char* api, std::initializer_list<const char*> fields) {
    Json entry = Json::object();
    for (const char* field : fields) entry.set(field, call.text(field, 2000));
    call.run("INSERT INTO logs (user_idx, date, api, text) VALUES (?, ?, ?, ?)",
             {call.player, dateText(call.now), std::string(api), entry.write()});
    call.run("DELETE FROM logs WHERE date < ?", {dateText(call.now - 90 * 86400.0)});
    return {};
}

Json logItem(const Call& call) {
    return keep(call, "insert_logItem", {"where", "item_type", "item_id", "item_count", "use_items", "seq_key"});
}
Json logSwitch(const Call& call) { return keep(call, "insert_log_switch", {"from_uuid", "to_uuid", "state"}); }

} // namespace server
