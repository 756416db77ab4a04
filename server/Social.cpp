/*
 * Answers what players ask about each other, mostly from tags(), which gives the row of a player
 * in the table `tags` together with the points of this week and the last. The small functions
 * around it only choose the rows: one player, some at random, friends, helpers or the best of last
 * week. The state is all in the database, where a higher rowid means later: lists are sorted by
 * it, and old weeks dropped by it. A visit finds the tag first, then gives a part of that player's
 * save.
 */
#include "server/Social.h"

#include "engine/fields/Text.h"
#include "engine/text/Characters.h"
#include "server/Mailbox.h"
#include "server/Neighbours.h"
#include "server/Plans.h"

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

/// Points count for a week, which begins on Monday. Those of the last one make the hall of fame.
static Json tags(const Call& call, const std::string& rest, const Database::Row& values) {
    // The weeks are written into the query itself, so that the placeholders in `rest` count from
    // the first of `values`. As the inner query is called `tags` again, `rest` can use
    // tags.user_idx and also sort by the computed points. The season in the answer is the current
    // week, whatever the table has.
    const int64_t week = weekOf(call.now);
    auto pointsOf = [](int64_t week) {
        return "coalesce((SELECT point FROM week_points WHERE week = " + std::to_string(week) +
               " AND week_points.user_idx = tags.user_idx), 0)";
    };
    return call.rows(
        "tag_idx, user_idx, login_date, tag, name, img_id, local, ver, point, season, ranking_point, last_rnds",
        "FROM (SELECT tag_idx, user_idx, login_date, tag, name, img_id, local, ver, last_rnds, " + pointsOf(week) +
            " AS point, " + pointsOf(week - 1) + " AS ranking_point, " + std::to_string(week) +
            " AS season FROM tags) AS tags WHERE " + rest,
        values);
}

static Json tagOf(const Call& call, int64_t player) { return tags(call, "user_idx = ?", {player})[size_t(0)]; }
static Json ownTag(const Call& call) { return object({{"user_tag", tagOf(call, call.player)}}); }

/// Refuses who has no name yet, or has left.
static void requireNamed(const Call& call, int64_t player) { require(tagOf(call, player)["tag_idx"].integer() > 0); }

// Names

/// It stands on the screens of others: one line of true letters.
static std::string name(const Call& call) {
    // Counted in UTF-16 units: an emoji beyond the first 65,536 characters takes two, so six of
    // them fill a name. The 48 asked for above leave room for longer encodings, and the exact
    // limit is checked below.
    constexpr size_t longest = 12;
    std::string name = call.text("name", 4 * longest), written;
    // The copy without steering characters only serves to compare. A name that differs from it is
    // refused, not mended, so nobody gets a name they did not type.
    for (const CodePoint& letter : codePoints(name))
        if (!steersText(letter.value)) appendUtf8(written, letter.value);
    require(!isBlank(name) && written == name && utf16Length(name) <= longest);
    return name;
}

static int64_t language(const Call& call) { return call.number("local", 0, 100); }

/// Whoever has one asks again because the answer was lost.
Json makeTag(const Call& call) {
    // The repeat keeps the tag, number and image of the first call, and sets just the name and the
    // language.
    if (!tagOf(call, call.player).isNone()) return changeName(call);
    // The number of the player fills both tag_idx and user_idx. The plain placeholders go on from
    // ?2, so eight values fill nine columns.
    call.run("INSERT INTO tags (tag_idx, user_idx, login_date, tag, name, img_id, local, ver, season) "
             "VALUES (?1, ?1, ?, ?, ?, ?, ?, ?, ?)",
             {call.player, dateText(call.now), newCode(7), name(call), call.count("img_id"), language(call),
              call.text("ver", 20), weekOf(call.now)});
    return ownTag(call);
}

Json changeName(const Call& call) {
    requireNamed(call, call.player);
    call.run("UPDATE tags SET name = ?, local = ? WHERE user_idx = ?", {name(call), language(call), call.player});
    return ownTag(call);
}

Json changeImage(const Call& call) {
    requireNamed(call, call.player);
    call.run("UPDATE tags SET img_id = ? WHERE user_idx = ?", {call.count("img_id"), call.player});
    return {};
}

/// Whom others may meet: neither players who have left nor those who are banned.
static const std::string present =
    "tag_idx > 0 AND NOT EXISTS (SELECT 1 FROM players WHERE user_idx = tags.user_idx AND state = 2)";

/// None when there is nobody, or nobody any more.
static Json findTag(const Call& call, const std::string& which, const StoredValue& value) {
    // The condition in `which` is joined with AND, so an OR in it would need brackets, or banned
    // players would be found again.
    return tags(call, present + " AND " + which, {value})[size_t(0)];
}
Json getTag(const Call& call) { return object({{"user_tag", findTag(call, "tag = ?", call.typed("tag"))}}); }
Json getTagByNumber(const Call& call) {
    return object({{"user_tag", findTag(call, "user_idx = ?", call.count("other_idx"))}});
}

static Json randomTags(const Call& call) {
    // Ten are drawn first and the banned dropped after that, so the list can be shorter than ten.
    return tags(call,
                present + " AND user_idx IN (SELECT user_idx FROM tags WHERE tag_idx > 0 AND user_idx <> ? "
                          "ORDER BY random() LIMIT 10)",
                {call.player});
}
Json getRandomTags(const Call& call) { return object({{"user_tags", randomTags(call)}}); }

// Friends

/// Those starred first come first, as in the game.
static Json bookmarks(const Call& call) {
    // The rowid of a bookmark is its place in the list. Friends who were banned or have left are
    // not filtered out here.
    return tags(call,
                "user_idx IN (SELECT other FROM bookmarks WHERE user_idx = ?1) "
                "ORDER BY (SELECT rowid FROM bookmarks WHERE user_idx = ?1 AND other = tags.user_idx)",
                {call.player});
}

/// So that the player sees who has just been there.
static constexpr const char* latestHelpFirst =
    " ORDER BY (SELECT max(rowid) FROM helps WHERE user_idx = tags.user_idx AND other = ?1) DESC";

static Json helpers(const Call& call) {
    // ?1 must be the player who was helped, because latestHelpFirst reads it as well. Who helped
    // several times appears once, at the place of the latest help.
    return tags(
        call, std::string("user_idx IN (SELECT user_idx FROM helps WHERE other = ?1)") + latestHelpFirst + " LIMIT 100",
        {call.player});
}

Json getSocialInfo(const Call& call) {
    settleNeighbours(call);
    // The other direction from helpers(): those whom this player has helped today, not those who
    // helped this player.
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
    // Starring a friend again keeps the old row, and with it the friend's place in the list.
    call.run("INSERT OR IGNORE INTO bookmarks (user_idx, other) VALUES (?, ?)", {call.player, other});
    // Counted after the insert, so that with twenty friends one of them can be starred again: the
    // count stays 20. A new one makes it 21 and is refused.
    require(call.integer("SELECT count(*) FROM bookmarks WHERE user_idx = ?", {call.player}) <= most);
    return {};
}

Json deleteBookmark(const Call& call) {
    call.run("DELETE FROM bookmarks WHERE user_idx = ? AND other = ?", {call.player, call.count("bookmark_user_idx")});
    return {};
}

// Healing points

static int64_t points(const Call& call) { return call.number("point", 0, 10'000); }

Json addPoints(const Call& call) {
    // The first points of a week make a row, later ones are added to it: 300 and then 50 give 350,
    // up to the cap. Each call adds, so a repeated round has to be caught before, as harvestPoints
    // does.
    call.run("INSERT INTO week_points (user_idx, week, point) VALUES (?, ?, ?) "
             "ON CONFLICT DO UPDATE SET point = min(point + excluded.point, ?)",
             {call.player, weekOf(call.now), points(call), Call::mostOfAnything});
    // Adding to a week leaves its rowid alone, so the newest five rows are the latest five weeks
    // with points. The hall of fame needs the one of last week.
    call.run("DELETE FROM week_points WHERE user_idx = ?1 AND rowid NOT IN "
             "(SELECT rowid FROM week_points WHERE user_idx = ?1 ORDER BY rowid DESC LIMIT 5)",
             {call.player});
    return ownTag(call);
}

/// The last round may come again, as its answer was lost. It is counted once.
Json harvestPoints(const Call& call) {
    requireNamed(call, call.player);
    int64_t round = call.count("rnds"), lastRound = tagOf(call, call.player)["last_rnds"].integer();
    // With 7 as the last round, round 8 counts, round 7 just gets the tag again, and round 6 is
    // refused if it brings points. Without points round 6 passes, and max() below keeps the 7.
    require(points(call) == 0 || round >= lastRound, {WAS_ERROR_CODE::SOCIAL_HEALING_POINT_REWARD_ALREADY});
    if (round == lastRound) return ownTag(call);
    call.run("UPDATE tags SET last_rnds = max(last_rnds, ?) WHERE user_idx = ?", {round, call.player});
    return addPoints(call);
}

Json helpFriend(const Call& call) {
    int64_t other = call.count("behelped_user_idx"), round = call.count("rnds"), today = dayOf(call.now);
    require(other != call.player);
    requireNamed(call, call.player);
    requireNamed(call, other);
    // The same friend can be helped once a day and once in a round, so a round that lasts several
    // days does not allow a second help.
    require(!call.integer("SELECT 1 FROM helps WHERE user_idx = ? AND other = ? AND (rnds = ? OR day = ?)",
                          {call.player, other, round, today}),
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_ALREADY});
    // Counts the helps given today to anyone. With a limit of 3, the third passes, as 2 are there
    // before it.
    require(call.integer("SELECT count(*) FROM helps WHERE user_idx = ? AND day = ?", {call.player, today}) <
                call.plans.constants.social_daily_help_count,
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_DAY_MAX});
    int most = call.plans.constants.social_help_receive_max; // 0 for any number
    // This limit is on the receiving side: all helps that the friend got in this round, from
    // whomever and on whatever day.
    require(!most || call.integer("SELECT count(*) FROM helps WHERE other = ? AND rnds = ?", {other, round}) < most,
            {WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_HELP_MAX});
    constexpr int64_t longAgo = 200; // days
    // Drops only the helper's own old rows. A round helped in that long ago is not recognised any
    // more.
    call.run("DELETE FROM helps WHERE user_idx = ? AND day < ?", {call.player, today - longAgo});
    call.run("INSERT INTO helps (user_idx, other, rnds, day) VALUES (?, ?, ?, ?)", {call.player, other, round, today});
    sendMails(call, MailOccasion::Help);
    return {};
}

Json getHelpers(const Call& call) { return object({{"behelped_infos", helpers(call)}}); }

Json getHelpersOfRound(const Call& call) {
    return object(
        {{"behelped_infos",
          tags(call,
               std::string("user_idx IN (SELECT user_idx FROM helps WHERE other = ?1 AND rnds = ?2)") + latestHelpFirst,
               {call.player, call.count("rnds")})}});
}

/// Whoever asks is not the one left out when several have as many points as the last.
Json getHallOfFame(const Call& call) {
    // The inner query picks the hundred, the outer one sorts them. `user_idx <> ?` is 0 for
    // whoever asks and 1 for others, so among equal points the asker comes first and gets the last
    // place. Banned players are left out before the limit and take no place from others.
    return object({{"hallfame",
                    tags(call,
                         "tag_idx > 0 AND user_idx IN (SELECT user_idx FROM week_points JOIN players USING (user_idx) "
                         "WHERE week = ? AND point > 0 AND state <> 2 ORDER BY point DESC, user_idx <> ? LIMIT 100) "
                         "ORDER BY ranking_point DESC",
                         {weekOf(call.now) - 1, call.player})}});
}

// Visits

/// What can be seen of a save from outside. The rest is nobody else's business.
static Json visible(const Json& save) {
    // Names what may be seen, so that a part added to the save later stays hidden until it is
    // listed here. Of the camp only the level goes out.
    Json seen = Json::object();
    for (const char* part : {"Travel", "Landmark", "Traveler", "HealingPoint", "HappyProductObject",
                             "DecoObjectInventory", "DecoInviteTraveler"})
        if (save.has(part)) seen.set(part, save[part]);
    if (save.has("BaseCamp")) seen.set("BaseCamp", object({{"envLevel", save["BaseCamp"]["envLevel"]}}));
    return seen;
}

static Json islandOf(const Call& call, const Json& tag) {
    // Neighbours are asked for first, as their island does not come from the table of players.
    if (isNeighbour(tag["user_idx"].integer())) return neighboursIsland(call, tag["user_idx"].integer());
    Json other = call.row("udata, deco_data", "FROM players WHERE user_idx = ?", {tag["user_idx"].integer()});
    if (other.isNone()) return {};
    return object({{"user", object({{"udata", visible(other["udata"])}})},
                   {"deco", object({{"deco_data", visible(other["deco_data"])}})}});
}

Json visit(const Call& call) { return islandOf(call, findTag(call, "tag = ?", call.typed("other_tag"))); }
// Reads `other_idx`, and as getTagByNumber leaves out the banned, their islands cannot be visited
// by number either.
Json visitByNumber(const Call& call) { return islandOf(call, getTagByNumber(call)["user_tag"]); }

} // namespace server
