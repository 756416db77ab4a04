#include "server/Accounts.h"

#include "engine/math/Secure.h"
#include "game/data/rules/Versions.h"
#include "server/Plans.h"
#include "server/Purchases.h"
#include "server/Saves.h"
#include "server/Sessions.h"

namespace server {

using namespace engine;
using WAS::WAS_ERROR_CODE;

Json checkVersion(const Call& call) {
    enum { Good, Old, TooOld, Closed };
    const auto& [oldest, newest, closed] = call.plans.versions;
    std::string version = call.text("ver", 20);
    int status = DefsFunc::IsNewer(oldest, version) ? TooOld : DefsFunc::IsNewer(newest, version) ? Old : Good;
    return object({{"status", closed ? Closed : status}});
}

namespace {

// What can be wrong with an account
constexpr int banned = 2, moved = 3, left = 6;

std::string digest(const std::string& secret) { return hexDigits(sha256(secret)); }

/// Of the key that the device keeps to itself.
std::string deviceOf(const Call& call) {
    std::string key = call.text("device_key", 100);
    require(key.size() >= 32);
    return digest(key);
}

/// The account with the makers of the device. Its name alone proves nothing; whoever is signed in has its token, too.
std::string platformOf(const Call& call) {
    std::string platform = call.text("platformuserid", 100), token = call.text("platform_token", 200);
    return !platform.empty() && digest(token) == platform ? platform : "";
}

int stateOnDevice(const Call& call, int64_t player, const std::string& device) {
    if (call.integer("SELECT moved FROM devices WHERE device = ? AND user_idx = ?", {device, player})) return moved;
    return int(call.integer("SELECT state FROM players WHERE user_idx = ?", {player}));
}

/// A device without a save gets the account that was moved to it; otherwise it says whose save it has. Without either
/// it is that of its signed-in player. 0 for somebody new.
int64_t findPlayer(const Call& call, const std::string& device, const std::string& platform) {
    std::string guid = call.text("guid", 100);
    int64_t player = guid.empty() ? call.integer("SELECT user_idx FROM devices WHERE device = ? AND awaits", {device})
                                  : call.integer("SELECT user_idx FROM players JOIN devices USING (user_idx) "
                                                 "WHERE guid = ? AND device = ?",
                                                 {guid, device});
    return player ? player : call.integer("SELECT user_idx FROM players WHERE platform = ?", {platform});
}

int64_t makePlayer(const Call& call) {
    std::string guid = hexDigits(secureBytes(8)), host = call.text("host_guid", 100);
    return call.integer("INSERT INTO players (guid, reg_date, host_guid) VALUES (?, ?, ?) RETURNING user_idx",
                        {guid, dateText(call.now), host});
}

/// Ties the account to that of the device's makers, unless either is tied already.
void tieToPlatform(const Call& call, int64_t player, const std::string& platform) {
    if (platform.empty()) return;
    bool changes = call.params["change_platformId"].integer() == 1;
    call.run("UPDATE OR IGNORE players SET platform = ? WHERE user_idx = ? AND (platform IS NULL OR ?)",
             {platform, player, int64_t(changes)});
}

Json describe(const PlannedSale& sale, const Period::Run& run) {
    return object({{"start_date", dateText(run.begin)},
                   {"end_date", dateText(run.end)},
                   {"ruby_sale_per", sale.ruby_sale_per},
                   {"package_sale_per", sale.package_sale_per},
                   {"package_sale_id", sale.package_sale_id}});
}

} // namespace

Json login(const Call& call) {
    std::string device = deviceOf(call), platform = platformOf(call);
    int64_t player = findPlayer(call, device, platform);
    if (!player) player = makePlayer(call);
    int state = stateOnDevice(call, player, device);
    require(state != left, {WAS_ERROR_CODE::DELETED_USER});
    if (state == banned || state == moved) return object({{"user", object({{"state", state}})}});

    call.run("INSERT INTO devices (device, user_idx) VALUES (?, ?) ON CONFLICT DO UPDATE SET awaits = 0",
             {device, player});
    call.run("UPDATE players SET state = 0 WHERE user_idx = ?", {player}); // it must take our save just once
    tieToPlatform(call, player, platform);
    Json user = call.row("user_idx, guid, reg_date, udata", "FROM players WHERE user_idx = ?", {player});
    user.set("state", state);
    Json reply = object({{"user", user},
                         {"session_id", call.sessions.open(player, device, call.now)},
                         {"user_update_info", firstPurchases(call, player)}});
    if (Json money = moneyOf(call, player); !money.isNone()) reply.set("umoneydata", money);
    for (const PlannedSale& sale : call.plans.sales)
        if (auto run = sale.current(call.now)) reply.set("sale_event", describe(sale, *run));
    return reply;
}

/// As long as no other device has logged in meanwhile.
Json renewSession(const Call& call) {
    std::string device = deviceOf(call);
    int64_t player = call.count("user_idx");
    require(!call.sessions.isReplaced(call.text("session_id", 100)), {WAS_ERROR_CODE::DUPLICATE_LOGIN});
    require(call.integer("SELECT 1 FROM devices WHERE device = ? AND user_idx = ? AND NOT moved", {device, player}));
    return object({{"session_id", call.sessions.open(player, device, call.now)}});
}

Json findPlatform(const Call& call) {
    int64_t player =
        call.integer("SELECT user_idx FROM players WHERE platform = ?", {call.text("platformuserid", 100)});
    return object({{"is_user", player != 0}});
}

/// Others still find the name in their lists, and that nobody is behind it.
Json withdraw(const Call& call) {
    call.run("UPDATE players SET state = ?, platform = NULL, udata = '{}', deco_data = '{}', dq_data = NULL "
             "WHERE user_idx = ?",
             {int64_t(left), call.player});
    call.run("UPDATE tags SET tag_idx = -tag_idx, name = '', point = 0, ranking_point = 0 WHERE user_idx = ?",
             {call.player});
    for (const char* table :
         {"mails", "presets", "user_events", "personal_events", "season_tokens", "bookmarks", "helps", "moves", "logs"})
        call.run(std::string("DELETE FROM ") + table + " WHERE user_idx = ?", {call.player});
    call.sessions.close(call.player);
    return {};
}

} // namespace server
