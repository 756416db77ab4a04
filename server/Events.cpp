#include "server/Events.h"

#include "engine/time/Date.h"
#include "server/Plans.h"
#include "server/Social.h"

#include <algorithm>

namespace server {

using namespace engine;

// Each run of an event has an index of its own: that of its line among the planned ones, and which run it is.

static int64_t indexOf(const Call& call, const PlannedEvent& event, const Period::Run& run) {
    return 1 + (&event - call.plans.events.data()) + int64_t(run.number) * int64_t(call.plans.events.size());
}

Json getEvents(const Call& call) {
    Json events = Json::list();
    for (const PlannedEvent& event : call.plans.events)
        if (auto run = event.current(call.now))
            events.add(object({{"event_idx", indexOf(call, event, *run)},
                               {"event_id", event.event_id},
                               {"type", event.type},
                               {"begin_date", dateText(run->begin)},
                               {"end_date", dateText(run->end)}}));
    return object({{"event_info", events}});
}

Json getEventProgress(const Call& call) {
    return object({{"user_event", call.row("user_event_idx, user_idx, event_idx, event_data",
                                           "FROM user_events WHERE user_idx = ? AND event_idx = ?",
                                           {call.player, call.count("event_idx")})}});
}

/// The last changes of an event that is just over are welcome, too.
Json updateEventProgress(const Call& call) {
    int64_t index = call.count("event_idx");
    require(std::ranges::any_of(call.plans.events, [&](const PlannedEvent& event) {
        auto run = event.last(call.now);
        return run && indexOf(call, event, *run) == index;
    }));
    call.run("INSERT INTO user_events (user_idx, event_idx, event_data) VALUES (?, ?, ?) "
             "ON CONFLICT DO UPDATE SET event_data = excluded.event_data",
             {call.player, index, call.record("event_data")});
    return {};
}

// Seasons, in which players collect tokens and are ranked

using CSVData::EventSeasonData;

/// Its shop is open for a while after the season.
static const EventSeasonData* currentSeason(const Call& call) {
    auto isOn = [&](const EventSeasonData& season) {
        return parseDate(season.event_start_time).value_or(call.now + 1) <= call.now &&
               call.now < parseDate(season.shop_end_time).value_or(0);
    };
    auto season = std::ranges::find_if(call.plans.seasons, isOn);
    return season == call.plans.seasons.end() ? nullptr : &*season;
}

static Json describe(const EventSeasonData& season) {
    std::string packages;
    for (int package : season.package_id) packages += (packages.empty() ? "" : ";") + std::to_string(package);
    return object({{"event_id", season.event_id},
                   {"event_start_time", season.event_start_time},
                   {"event_end_time", season.event_end_time},
                   {"shop_end_time", season.shop_end_time},
                   {"package_id", packages}});
}

Json getSeasons(const Call& call) {
    Json reply = Json::object(), all = Json::list();
    for (const EventSeasonData& season : call.plans.seasons) all.add(describe(season));
    if (auto* season = currentSeason(call)) reply.set("now_season_info", describe(*season));
    reply.set("season_infos", all);
    return reply;
}

Json addSeasonTokens(const Call& call) {
    auto* season = currentSeason(call);
    require(season);
    constexpr int most = 100'000; // of one journey
    call.run("INSERT INTO season_tokens (event_id, user_idx, point) VALUES (?, ?, ?) "
             "ON CONFLICT DO UPDATE SET point = point + excluded.point",
             {int64_t(season->event_id), call.player, call.number("token_count", 0, most)});
    return {};
}

Json getSeasonRanking(const Call& call) {
    auto* season = currentSeason(call);
    require(season);
    int64_t id = season->event_id;
    int64_t mine =
        call.integer("SELECT point FROM season_tokens WHERE event_id = ? AND user_idx = ?", {id, call.player});
    int64_t better = call.integer("SELECT count(*) FROM season_tokens WHERE event_id = ? AND point > ?", {id, mine});
    return object({{"result", call.rows("tag_idx, user_idx, login_date, tag, name, img_id, local, ver, "
                                        "season_tokens.point AS point, season, ranking_point, last_rnds",
                                        "FROM season_tokens JOIN tags USING (user_idx) WHERE event_id = ? "
                                        "ORDER BY season_tokens.point DESC LIMIT 50",
                                        {id})},
                   {"my_rank", better + 1},
                   {"my_point", mine}});
}

} // namespace server
