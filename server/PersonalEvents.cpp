#include "server/PersonalEvents.h"

#include "server/Plans.h"

#include <algorithm>

namespace server {

using namespace engine;

static constexpr const char* eventColumns = "p_idx, user_idx, pe_id, pe_data, try_count, 'N' AS b_get";

/// Earlier versions of the game count ads anew when they find no number for the day.
static Json events(const Call& call, const std::string& which = "") {
    call.run("UPDATE personal_events SET day = ?1, pe_data = json_set(pe_data, '$.oneDayAdLimit', '-1') "
             "WHERE user_idx = ?2 AND day <> ?1", // the clock may have been ahead
             {dayOf(call.now), call.player});
    return call.rows(eventColumns, "FROM personal_events WHERE user_idx = ? " + which, {call.player});
}

static Json event(const Call& call, int64_t index) {
    Json found = call.row(eventColumns, "FROM personal_events WHERE p_idx = ? AND user_idx = ?", {index, call.player});
    require(!found.isNone());
    return found;
}

/// The database reads in it, and is stricter than the game.
static std::string progress(const Call& call) {
    std::string record = call.record("pe_data");
    require(call.integer("SELECT json_valid(?)", {record}));
    return record;
}

Json getPersonalEvents(const Call& call) { return object({{"personal_events", events(call)}}); }
Json getOpenPersonalEvents(const Call& call) {
    return object({{"personal_events", events(call, "AND json_extract(pe_data, '$.isOpen')")}});
}
Json getPersonalEvent(const Call& call) { return object({{"personal_event", event(call, call.count("p_idx"))}}); }

static void requirePuzzle(const Call& call, int64_t id) {
    require(std::ranges::count(call.plans.puzzles, id, &CSVData::PersonalEventData::id));
}

Json openPersonalEvent(const Call& call) {
    int64_t puzzle = call.count("pe_id");
    requirePuzzle(call, puzzle);
    int64_t index = call.integer("INSERT INTO personal_events (user_idx, pe_id, pe_data, day) VALUES (?, ?, ?, ?) "
                                 "ON CONFLICT DO UPDATE SET pe_data = excluded.pe_data, try_count = try_count + 1 "
                                 "RETURNING p_idx",
                                 {call.player, puzzle, progress(call), dayOf(call.now)});
    return object({{"new_peronal_event", event(call, index)}});
}

Json reopenPersonalEvent(const Call& call) {
    call.run("UPDATE personal_events SET pe_data = json_set(pe_data, '$.isOpen', json('true')), "
             "try_count = try_count + 1 WHERE p_idx = ? AND user_idx = ?",
             {call.count("p_idx"), call.player});
    return getPersonalEvent(call);
}

/// Whoever has it on the device need not have begun it here: the server may have lost its players. Then its number says
/// nothing.
Json updatePersonalEvent(const Call& call) {
    const std::string record = progress(call);
    int64_t puzzle = call.integer("SELECT json_extract(?, '$.id')", {record});
    if (!puzzle)
        puzzle = call.integer("SELECT pe_id FROM personal_events WHERE p_idx = ? AND user_idx = ?",
                              {call.count("p_idx"), call.player});
    requirePuzzle(call, puzzle);
    call.run("INSERT INTO personal_events (user_idx, pe_id, pe_data, day) VALUES (?, ?, ?, ?) "
             "ON CONFLICT DO UPDATE SET pe_data = excluded.pe_data",
             {call.player, puzzle, record, dayOf(call.now)});
    return {};
}

} // namespace server
