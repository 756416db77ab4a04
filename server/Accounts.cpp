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

/// Of the key that the device keeps to itself.
std::string deviceOf(const Call& call) {
    std::string key = call.text("device_key", 100);
    require(key.size() >= 32);
    return digest(key);
}

/// An account with the makers of the device, or "". Its name alone proves nothing; whoever is signed in has its token,
/// too.
std::string platformOf(const Call& call, const char* name) {
    std::string platform = call.text(name, 100);
    return digest(call.params["platform_token"].text()) == platform ? platform : "";
}

/// An account that was moved to the device comes first; then the one whose save it has; then that of whoever is signed
/// in there. 0 for somebody new.
int64_t findPlayer(const Call& call, const std::string& device, const std::string& platform) {
    int64_t player = call.integer("SELECT user_idx FROM devices JOIN players USING (user_idx) "
                                  "WHERE device = ? AND (awaits OR guid = ?) ORDER BY awaits DESC",
                                  {device, call.text("guid", 100)});
    return player ? player : call.integer("SELECT user_idx FROM players WHERE platform = ?", {platform});
}

int64_t makePlayer(const Call& call) {
    return call.integer("INSERT INTO players (guid, reg_date, host_guid) "
                        "VALUES (?, ?, coalesce((SELECT user_idx FROM players WHERE user_idx = ?), '')) "
                        "RETURNING user_idx",
                        {hexDigits(secureBytes(8)), dateText(call.now), call.params["host_guid"].integer()});
}

/// A device that has forgotten the save of an account that moved away is as good as any other.
int64_t stateOnDevice(const Call& call, int64_t player, const std::string& device) {
    int64_t state = call.integer("SELECT state FROM players WHERE user_idx = ?", {player});
    Json known = call.row("moved AND guid = ? AS moved, awaits",
                          "FROM devices JOIN players USING (user_idx) WHERE device = ? AND user_idx = ?",
                          {call.text("guid", 100), device, player});
    if (known["moved"].yes()) return Moved;
    return state == Normal && known["awaits"].yes() ? TakeServerSave : state;
}

/// Ties the account to that of the device's makers, unless either is tied already.
void tieToPlatform(const Call& call, int64_t player, const std::string& platform) {
    if (platform.empty()) return;
    bool changes = call.params["change_platformId"].integer() == 1;
    call.run("UPDATE OR IGNORE players SET platform = ? WHERE user_idx = ? AND (platform IS NULL OR ?)",
             {platform, player, int64_t(changes)});
}

} // namespace

void tellOfSale(const Call& call, Json& reply) {
    for (const PlannedSale& sale : call.plans.sales)
        if (auto run = sale.current(call.now))
            reply.set("sale_event", object({{"start_date", dateText(run->begin)},
                                            {"end_date", dateText(run->end)},
                                            {"ruby_sale_per", sale.ruby_sale_per},
                                            {"package_sale_per", sale.package_sale_per},
                                            {"package_sale_id", sale.package_sale_id}}));
}

Json login(const Call& call) {
    std::string device = deviceOf(call), platform = platformOf(call, "platformuserid");
    int64_t player = findPlayer(call, device, platform);
    if (!player) player = makePlayer(call);
    int64_t state = stateOnDevice(call, player, device);
    require(state != Left, {WAS_ERROR_CODE::DELETED_USER});
    if (state == Banned || state == Moved) return object({{"user", object({{"state", state}})}});

    // This reply may get lost. The device goes on awaiting the save until it has used its session.
    call.run("INSERT OR REPLACE INTO devices (device, user_idx, awaits) VALUES (?, ?, ?)",
             {device, player, int64_t(state == TakeServerSave)});
    forgetOldDevices(call, player, device);
    call.run("UPDATE players SET state = ? WHERE user_idx = ?", {Normal, player});
    call.run("UPDATE tags SET login_date = ?, ver = ? WHERE user_idx = ?",
             {dateText(call.now), call.text("ver", 20), player});
    tieToPlatform(call, player, platform);
    Json user = call.row("user_idx, guid, platform AS platformuserid, reg_date, udata",
                         "FROM players WHERE user_idx = ?", {player});
    user.set("state", state);
    Json reply = object({{"user", user},
                         {"session_id", openSession(call, player, device)},
                         {"user_update_info", firstPurchases(call, player)}});
    if (Json money = moneyOf(call, player); !money.isNone()) reply.set("umoneydata", money);
    addParts(reply, call, player);
    tellOfSale(call, reply);
    return reply;
}

Json newSession(const Call& call) {
    return object({{"session_id", renewSession(call, call.count("user_idx"), deviceOf(call))}});
}

Json findPlatform(const Call& call) {
    int64_t player =
        call.integer("SELECT user_idx FROM players WHERE platform = ?", {call.text("platformuserid", 100)});
    return object({{"is_user", player != 0}});
}

/// Refuses an account of the makers that has an island already.
Json changePlatform(const Call& call) {
    std::string platform = platformOf(call, "new_legacyid");
    require(!platform.empty());
    require(call.integer("UPDATE OR IGNORE players SET platform = ? WHERE user_idx = ? RETURNING 1",
                         {platform, call.player}));
    return {};
}

/// Others still find the name in their lists, and that nobody is behind it.
Json withdraw(const Call& call) {
    call.run("UPDATE players SET state = ?, platform = NULL, udata = '{}', deco_data = '{}', dq_data = NULL "
             "WHERE user_idx = ?",
             {Left, call.player});
    call.run("UPDATE tags SET tag_idx = -tag_idx, name = '' WHERE user_idx = ?", {call.player});
    call.run("UPDATE devices SET awaits = 0 WHERE user_idx = ?", {call.player});
    for (const char* table : {"mails", "presets", "user_events", "personal_events", "season_tokens", "bookmarks",
                              "helps", "moves", "logs", "replies", "week_points"})
        call.run(std::string("DELETE FROM ") + table + " WHERE user_idx = ?", {call.player});
    return {};
}

} // namespace server
