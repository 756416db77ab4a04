#include "server/Seasons.h"

#include "engine/time/Date.h"
#include "server/Mailbox.h"

namespace server {

using namespace engine;
using CSVData::EventRankingRewardData;
using CSVData::EventSeasonData;

static double moment(const std::string& date) { return parseDate(date).value_or(0); }

/// The last one that has begun, if any has.
static const EventSeasonData* lastSeason(const Call& call) {
    const EventSeasonData* last = nullptr;
    for (const EventSeasonData& season : call.plans.seasons) {
        double start = moment(season.event_start_time);
        if (start <= call.now && (!last || start > moment(last->event_start_time))) last = &season;
    }
    return last;
}

static bool isOver(const Call& call, const EventSeasonData& season) {
    return moment(season.event_end_time) <= call.now;
}

static Json describe(const EventSeasonData& season) {
    std::string packages;
    for (int package : season.package_id) packages += (packages.empty() ? "" : ";") + std::to_string(package);
    return object({{"event_id", season.event_id},
                   {"event_start_time", dateText(moment(season.event_start_time))},
                   {"event_end_time", dateText(moment(season.event_end_time))},
                   {"shop_end_time", dateText(moment(season.shop_end_time))},
                   {"package_id", packages}});
}

/// The shop of a season is open for a while after it.
Json getSeasons(const Call& call) {
    Json all = Json::list();
    for (const EventSeasonData& season : call.plans.seasons) all.add(describe(season));
    Json reply = object({{"season_infos", all}});
    if (auto* season = lastSeason(call); season && call.now < moment(season->shop_end_time))
        reply.set("now_season_info", describe(*season));
    return reply;
}

/// Travelers may come home late. Their tokens are still good in the shop, but the ranks are settled.
Json addSeasonTokens(const Call& call) {
    constexpr int most = 100'000; // of one journey
    int64_t tokens = call.number("token_count", 0, most);
    auto* season = lastSeason(call);
    require(season);
    if (tokens && !isOver(call, *season))
        call.run("INSERT INTO season_tokens (event_id, user_idx, point) VALUES (?, ?, ?) "
                 "ON CONFLICT DO UPDATE SET point = min(point + excluded.point, ?)",
                 {int64_t(season->event_id), call.player, tokens, Call::mostOfAnything});
    return {};
}

static int64_t ownPoints(const Call& call, int64_t season) {
    return call.integer("SELECT point FROM season_tokens WHERE event_id = ? AND user_idx = ?", {season, call.player});
}

/// Equal points share it. -1 for a player without any.
static int64_t ownRank(const Call& call, int64_t season) {
    int64_t points = ownPoints(call, season);
    if (!points) return -1;
    return 1 + call.integer("SELECT count(*) FROM season_tokens WHERE event_id = ? AND point > ?", {season, points});
}

/// Players who have no name yet are ranked too, with the tag "-1".
Json getSeasonRanking(const Call& call) {
    auto* season = lastSeason(call);
    require(season);
    int64_t id = season->event_id;
    Json best = call.rows("tag_idx, user_idx, login_date, tag, name, img_id, local, ver, "
                          "season_tokens.point AS point, season, ranking_point, last_rnds",
                          "FROM season_tokens LEFT JOIN tags USING (user_idx) WHERE event_id = ? "
                          "ORDER BY season_tokens.point DESC LIMIT 50",
                          {id});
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
    for (const EventSeasonData& season : call.plans.seasons) {
        if (!isOver(call, season) || !ownPoints(call, season.event_id)) continue;
        if (!call.integer("INSERT OR IGNORE INTO season_rewards (event_id, user_idx) VALUES (?, ?) RETURNING 1",
                          {int64_t(season.event_id), call.player}))
            continue;
        for (const EventRankingRewardData& reward : rewardsOf(call, season.event_id, ownRank(call, season.event_id)))
            sendReward(call, MailOccasion::Rank, reward.reward_type, reward.reward_subtype, reward.reward_value);
    }
    return {};
}

} // namespace server
