#include "server/PersonalEvents.h"

namespace server {

using namespace engine;

static constexpr const char* columns = "p_idx, user_idx, pe_id, pe_data, try_count, 'N' AS b_get";

/// The game counts ads anew when it finds no number for the day.
static void beginDay(const Call& call) {
    call.run("UPDATE personal_events SET day = ?1, pe_data = json_set(pe_data, '$.oneDayAdLimit', '-1') "
             "WHERE user_idx = ?2 AND day < ?1",
             {dayOf(call.now), call.player});
}

Json getPersonalEvents(const Call& call) {
    beginDay(call);
    return object({{"personal_events", call.rows(columns, "FROM personal_events WHERE user_idx = ?", {call.player})}});
}

Json openPersonalEvent(const Call& call) {
    int64_t event = call.integer("INSERT INTO personal_events (user_idx, pe_id, pe_data, day) VALUES (?, ?, ?, ?) "
                                 "ON CONFLICT DO UPDATE SET pe_data = excluded.pe_data, try_count = try_count + 1 "
                                 "RETURNING p_idx",
                                 {call.player, call.count("pe_id"), call.record("pe_data"), dayOf(call.now)});
    return object({{"new_peronal_event", call.row(columns, "FROM personal_events WHERE p_idx = ?", {event})}});
}

Json updatePersonalEvent(const Call& call) {
    require(call.integer("UPDATE personal_events SET pe_data = ? WHERE p_idx = ? AND user_idx = ? RETURNING 1",
                         {call.record("pe_data"), call.count("p_idx"), call.player}));
    return {};
}

} // namespace server
