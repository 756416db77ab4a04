#include "server/Social.h"

#include "server/Mailbox.h"
#include "server/Plans.h"

#include <algorithm>

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

static constexpr const char* columns = "tag_idx, user_idx, login_date, tag, name, img_id, local, ver, point, season, "
                                       "ranking_point, last_rnds";

/// Points count for a week, which begins on Monday. Those of the last one make the hall of fame.
static void beginWeek(const Call& call) {
    call.run("UPDATE tags SET ranking_point = iif(season = ?1 - 1, point, 0), point = 0, season = ?1 WHERE season < ?1",
             {weekOf(call.now)});
}

static Json tags(const Call& call, const std::string& rest, const Database::Row& values) {
    beginWeek(call);
    return call.rows(columns, "FROM tags WHERE " + rest, values);
}

static Json tagOf(const Call& call, int64_t player) { return tags(call, "user_idx = ?", {player})[size_t(0)]; }
static Json ownTag(const Call& call) { return object({{"user_tag", tagOf(call, call.player)}}); }

// Names

static std::string name(const Call& call) {
    std::string name = call.text("name", 48);
    bool isPlain = std::ranges::none_of(name, [](unsigned char byte) { return byte < ' '; });
    require(!name.empty() && isPlain);
    return name;
}

Json makeTag(const Call& call) {
    require(tagOf(call, call.player).isNone());
    call.run("INSERT INTO tags (user_idx, login_date, tag, name, img_id, local, ver, season) VALUES (?, ?, ?, ?, ?, ?, "
             "?, ?)",
             {call.player, dateText(call.now), newCode(7), name(call), call.count("img_id"), call.count("local"),
              call.text("ver", 20), weekOf(call.now)});
    return ownTag(call);
}

Json changeName(const Call& call) {
    call.run("UPDATE tags SET name = ?, local = ? WHERE user_idx = ?", {name(call), call.count("local"), call.player});
    return ownTag(call);
}

Json changeImage(const Call& call) {
    call.run("UPDATE tags SET img_id = ? WHERE user_idx = ?", {call.count("img_id"), call.player});
    return {};
}

Json getTag(const Call& call) {
    return object({{"user_tag", tags(call, "tag = ? AND tag_idx > 0", {call.text("tag", 20)})[size_t(0)]}});
}

static Json randomTags(const Call& call) {
    return tags(call, "tag_idx > 0 AND user_idx <> ? ORDER BY random() LIMIT 10", {call.player});
}
Json getRandomTags(const Call& call) { return object({{"user_tags", randomTags(call)}}); }

// Friends

static Json bookmarks(const Call& call) {
    return tags(call, "user_idx IN (SELECT other FROM bookmarks WHERE user_idx = ?)", {call.player});
}
static Json helpers(const Call& call) {
    return tags(call, "user_idx IN (SELECT user_idx FROM helps WHERE other = ?)", {call.player});
}

Json getSocialInfo(const Call& call) {
    Json helpedToday = tags(call, "user_idx IN (SELECT other FROM helps WHERE user_idx = ? AND day = ?)",
                            {call.player, dayOf(call.now)});
    return object({{"user_tag", tagOf(call, call.player)},
                   {"user_tags", randomTags(call)},
                   {"bookmarks", bookmarks(call)},
                   {"behelped_infos", helpers(call)},
                   {"help_record", helpedToday}});
}

Json getBookmarks(const Call& call) { return object({{"bookmarks", bookmarks(call)}}); }

Json addBookmark(const Call& call) {
    constexpr int most = 20;
    int64_t other = call.count("bookmark_user_idx");
    require(!tagOf(call, other).isNone() && other != call.player);
    require(call.integer("SELECT count(*) FROM bookmarks WHERE user_idx = ?", {call.player}) < most);
    call.run("INSERT OR IGNORE INTO bookmarks (user_idx, other) VALUES (?, ?)", {call.player, other});
    return {};
}

Json deleteBookmark(const Call& call) {
    call.run("DELETE FROM bookmarks WHERE user_idx = ? AND other = ?", {call.player, call.count("bookmark_user_idx")});
    return {};
}

// Healing points

static constexpr int mostPoints = 10'000; // of one harvest

Json harvestPoints(const Call& call) {
    int64_t points = call.number("point", 0, mostPoints), round = call.count("rnds");
    int64_t lastRound = tagOf(call, call.player)["last_rnds"].integer();
    require(points == 0 || round > lastRound, {WAS_ERROR_CODE::SOCIAL_HEALING_POINT_REWARD_ALREADY});
    call.run("UPDATE tags SET point = point + ?, last_rnds = max(last_rnds, ?) WHERE user_idx = ?",
             {points, round, call.player});
    return ownTag(call);
}

Json addPoints(const Call& call) {
    call.run("UPDATE tags SET point = point + ? WHERE user_idx = ?",
             {call.number("point", 0, mostPoints), call.player});
    return ownTag(call);
}

Json helpFriend(const Call& call) {
    int64_t other = call.count("behelped_user_idx"), round = call.count("rnds"), today = dayOf(call.now);
    require(!tagOf(call, call.player).isNone() && !tagOf(call, other).isNone() && other != call.player);
    require(!call.integer("SELECT 1 FROM helps WHERE user_idx = ? AND other = ? AND (rnds = ? OR day = ?)",
                          {call.player, other, round, today}),
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_ALREADY});
    require(call.integer("SELECT count(*) FROM helps WHERE user_idx = ? AND day = ?", {call.player, today}) <
                call.plans.constants.social_daily_help_count,
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_DAY_MAX});
    int most = call.plans.constants.social_help_receive_max; // 0 for any number
    require(!most || call.integer("SELECT count(*) FROM helps WHERE other = ? AND rnds = ?", {other, round}) < most,
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_HELP_MAX});
    call.run("INSERT INTO helps (user_idx, other, rnds, day) VALUES (?, ?, ?, ?)", {call.player, other, round, today});
    sendMails(call, MailOccasion::Help);
    return {};
}

Json getHelpers(const Call& call) { return object({{"behelped_infos", helpers(call)}}); }

Json getHelpersOfRound(const Call& call) {
    return object(
        {{"behelped_infos", tags(call, "user_idx IN (SELECT user_idx FROM helps WHERE other = ? AND rnds = ?)",
                                 {call.player, call.count("rnds")})}});
}

Json getHallOfFame(const Call& call) {
    return object(
        {{"hallfame", tags(call, "tag_idx > 0 AND ranking_point > 0 ORDER BY ranking_point DESC LIMIT 100", {})}});
}

// Visits

/// What can be seen of a save from outside. The rest is nobody else's business.
static Json visible(const Json& save) {
    Json seen = Json::object();
    for (const char* part :
         {"Travel", "Landmark", "Traveler", "HealingPoint", "DecoObjectInventory", "DecoInviteTraveler"})
        if (save.has(part)) seen.set(part, save[part]);
    return seen;
}

Json visit(const Call& call) {
    Json other = call.row("udata, deco_data", "FROM players JOIN tags USING (user_idx) WHERE tag = ? AND tag_idx > 0",
                          {call.text("other_tag", 20)});
    if (other.isNone()) return {};
    return object({{"user", object({{"udata", visible(other["udata"])}})},
                   {"deco", object({{"deco_data", visible(other["deco_data"])}})}});
}

} // namespace server
