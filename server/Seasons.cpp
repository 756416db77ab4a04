#include "server/Seasons.h"

#include "engine/time/Date.h"
#include "server/Mailbox.h"

namespace server {

using namespace engine;
using CSVData::EventRankingRewardData;
using CSVData::EventSeasonData;

namespace {
/// One of the times that a season takes place.
struct SeasonRun {
    static constexpr int64_t ids = 100'000;
    const EventSeasonData* season;
    int64_t days = 0; ///< after the first

    /// Of which the key is.
    static SeasonRun of(const EventSeasonData& season, int64_t key) {
        return {&season, key / ids - dayOf(SeasonRun{&season}.start())};
    }

    double moment(const std::string& date) const { return parseDate(date).value_or(0) + double(days) * secondsPerDay; }
    double start() const { return moment(season->event_start_time); }
    double end() const { return moment(season->event_end_time); }
    double shopEnd() const { return moment(season->shop_end_time); }
    /// Under which its points are kept, also when the season is planned for other days.
    int64_t key() const { return dayOf(start()) * ids + season->event_id; }
};
} // namespace

/// The last that has begun, or else the first.
static SeasonRun lastRun(const Call& call, const EventSeasonData& season) {
    const auto days = int64_t((call.now - SeasonRun{&season}.start()) / secondsPerDay);
    return {&season, season.repeat_days > 0 && days > 0 ? days - days % season.repeat_days : 0};
}

/// The last one that has begun, if any has.
static std::optional<SeasonRun> lastSeason(const Call& call) {
    std::optional<SeasonRun> last;
    for (const EventSeasonData& season : call.plans.seasons) {
        SeasonRun run = lastRun(call, season);
        if (run.start() <= call.now && (!last || run.start() > last->start())) last = run;
    }
    return last;
}

static Json describe(const SeasonRun& run) {
    std::string packages;
    for (int package : run.season->package_id) packages += (packages.empty() ? "" : ";") + std::to_string(package);
    return object({{"event_id", run.season->event_id},
                   {"event_start_time", dateText(run.start())},
                   {"event_end_time", dateText(run.end())},
                   {"shop_end_time", dateText(run.shopEnd())},
                   {"package_id", packages}});
}

/// The shop of a season is open for a while after it. Ranks that are settled are paid on the way.
Json getSeasons(const Call& call) {
    sendRankRewards(call);
    Json all = Json::list();
    for (const EventSeasonData& season : call.plans.seasons) all.add(describe(lastRun(call, season)));
    Json reply = object({{"season_infos", all}});
    if (auto run = lastSeason(call); run && call.now < run->shopEnd()) reply.set("now_season_info", describe(*run));
    return reply;
}

/// Travelers may come home late. Their tokens are still good in the shop, but the ranks are settled. A game that ended
/// before it heard the answer tells of the same journey again, and so does one that has loaded the saved island;
/// earlier versions named none.
Json addSeasonTokens(const Call& call) {
    constexpr int most = 100'000; // of one journey
    int64_t tokens = call.number("token_count", 0, most);
    auto run = lastSeason(call);
    require(run.has_value());
    if (tokens && call.now < run->end())
        call.run("INSERT INTO season_tokens (event_id, user_idx, point, journey) VALUES (?, ?, ?, ?) "
                 "ON CONFLICT DO UPDATE SET point = min(point + excluded.point, ?), "
                 "journey = substr(excluded.journey || '\n' || journey, 1, 5000) "
                 "WHERE excluded.journey = '' OR "
                 "instr('\n' || journey || '\n', '\n' || excluded.journey || '\n') = 0",
                 {run->key(), call.player, tokens, call.text("journey", 100), Call::mostOfAnything});
    return {};
}

static int64_t ownPoints(const Call& call, int64_t season) {
    return call.integer("SELECT point FROM season_tokens WHERE event_id = ? AND user_idx = ?", {season, call.player});
}

/// Only players who may play: not those who are banned, nor the neighbours, whom earlier versions have ranked.
static const std::string ranked =
    "FROM (SELECT user_idx, point AS tokens FROM season_tokens JOIN players USING (user_idx) "
    "WHERE event_id = ? AND point > 0 AND state <> 2) ";

/// Equal points share it. -1 for a player without any.
static int64_t ownRank(const Call& call, int64_t season) {
    int64_t points = ownPoints(call, season);
    if (!points) return -1;
    return 1 + call.integer("SELECT count(*) " + ranked + "WHERE tokens > ?", {season, points});
}

/// Players who have no name yet are ranked too, with the tag "-1". Games number the rows, so among equals each player's
/// own comes first, at the place that they share.
Json getSeasonRanking(const Call& call) {
    auto run = lastSeason(call);
    require(run.has_value());
    int64_t id = run->key();
    Json best = call.rows("tag_idx, user_idx, login_date, tag, name, img_id, local, ver, tokens AS point, season, "
                          "ranking_point, last_rnds",
                          ranked + "LEFT JOIN tags USING (user_idx) ORDER BY tokens DESC, user_idx <> ? LIMIT 50",
                          {id, call.player});
    Json result = Json::list();
    for (Json player : best.items()) {
        if (player["tag"].isNone()) player.set("tag", "-1");
        result.add(std::move(player));
    }
    return object({{"result", result}, {"my_rank", ownRank(call, id)}, {"my_point", ownPoints(call, id)}});
}

/// Those of the best line of the guide that the rank has reached. Places come before groups.
static std::vector<EventRankingRewardData> rewardsOf(const Call& call, int season, int64_t rank) {
    auto line = [](const EventRankingRewardData& reward) { return std::pair(reward.rank_type, reward.rank_max); };
    std::vector<EventRankingRewardData> best;
    for (const EventRankingRewardData& reward : call.plans.rankRewards) {
        int first = reward.rank_type == 0 ? reward.rank_min : 1;
        if (reward.event_id != season || rank < first || rank > reward.rank_max) continue;
        if (!best.empty() && line(reward) < line(best.front())) best.clear();
        if (best.empty() || line(reward) == line(best.front())) best.push_back(reward);
    }
    return best;
}

Json sendRankRewards(const Call& call) {
    Json played = call.rows("event_id", "FROM season_tokens WHERE user_idx = ?", {call.player});
    for (const Json& row : played.items()) {
        int64_t key = row["event_id"].integer();
        auto season = std::ranges::find(call.plans.seasons, key % SeasonRun::ids, &EventSeasonData::event_id);
        if (season == call.plans.seasons.end()) continue;
        if (call.now < SeasonRun::of(*season, key).end()) continue;
        if (!call.integer("INSERT OR IGNORE INTO season_rewards (event_id, user_idx) VALUES (?, ?) RETURNING 1",
                          {key, call.player}))
            continue;
        for (const EventRankingRewardData& reward : rewardsOf(call, season->event_id, ownRank(call, key)))
            sendReward(call, MailOccasion::Rank, reward.reward_type, reward.reward_subtype, reward.reward_value);
    }
    return {};
}

} // namespace server
