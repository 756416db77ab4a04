/*
 * Tells the game which planned events run now, and keeps one row of progress for each player and
 * run. What takes place comes from the plans, not from the database; the two meet in the number
 * that indexOf makes. getEvents hands it out, the game sends it back with its progress, and
 * isLastRun works it out anew to see whether it still counts.
 */
#include "server/Events.h"

#include "server/Accounts.h"
#include "server/Plans.h"

#include <algorithm>

namespace server {

using namespace engine;

/// Each run of an event has its own, which stays the same whatever else is planned.
static int64_t indexOf(const PlannedEvent& event, const Period::Run& run) {
    // event.id must stay below ids, or two events could share a number. If ids were 100, event 7
    // beginning on day 20000 would get 2000007. The result must not pass 2,000,000,000, or count
    // would refuse it when it comes back.
    return dayOf(run.begin) * PlannedEvent::ids + event.id;
}

Json getEvents(const Call& call) {
    Json events = Json::list();
    for (const PlannedEvent& event : call.plans.events)
        if (auto run = event.current(call.now))
            events.add(object({{"event_idx", indexOf(event, *run)},
                               {"event_id", event.event_id},
                               {"type", event.type},
                               {"begin_date", dateText(run->begin)},
                               {"end_date", dateText(run->end)}}));
    Json reply = object({{"event_info", events}});
    tellOfSale(call, reply); // it may have begun since the login
    return reply;
}

Json getEventProgress(const Call& call) {
    return object({{"user_event", call.row("user_event_idx, user_idx, event_idx, event_data",
                                           "FROM user_events WHERE user_idx = ? AND event_idx = ?",
                                           {call.player, call.count("event_idx")})}});
}

static bool isLastRun(const Call& call, int64_t index) {
    return std::ranges::any_of(call.plans.events, [&](const PlannedEvent& event) {
        auto run = event.last(call.now);
        return run && indexOf(event, *run) == index;
    });
}

Json eventProgress(const Call& call, int64_t player) {
    Json progress = Json::list();
    // Named, so that the list outlives the loop over its items.
    const Json all = call.rows("event_idx, event_data", "FROM user_events WHERE user_idx = ?", {player});
    for (const Json& run : all.items())
        if (isLastRun(call, run["event_idx"].integer())) progress.add(run);
    return progress;
}

/// The last changes of an event that is just over are welcome, too.
Json updateEventProgress(const Call& call) {
    int64_t index = call.count("event_idx");
    // A number that no plan yields, or that of an earlier run, is refused before anything is
    // written.
    require(isLastRun(call, index));
    call.run("INSERT INTO user_events (user_idx, event_idx, event_data) VALUES (?, ?, ?) "
             "ON CONFLICT DO UPDATE SET event_data = excluded.event_data",
             {call.player, index, call.record("event_data")});
    return {};
}

} // namespace server
