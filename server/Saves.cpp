/*
 * Stores a player's island and gives it back: the main record, money, decorations and daily data
 * are columns of the players row, while presets and event progress have tables of their own. A
 * full save writes the main record and money first, empties the other parts if asked, then passes
 * each part it carries to the same function that also answers it as a request of its own. Reading
 * a save gathers the record, money, events and presets, but the decorations and daily data have
 * their own getters.
 */
#include "server/Saves.h"

#include "game/net/ServerAPI.h"
#include "game/state/records/DailyRecords.h"
#include "server/Apis.h"
#include "server/Events.h"
#include "server/PersonalEvents.h"

#include <algorithm>

namespace server {

using namespace engine;

static constexpr size_t longestSave = 2'000'000;

// updateSave writes the three amounts together, so testing inapp_dia for NULL is enough. There is
// no table for money, hence user_idx serves as its index too.
Json moneyOf(const Call& call, int64_t player) {
    return call.row("user_idx, user_idx AS umoney_idx, inapp_dia, free_dia, rainbow_coin",
                    "FROM players WHERE user_idx = ? AND inapp_dia IS NOT NULL", {player});
}

void addParts(Json& reply, const Call& call, int64_t player) {
    reply.set("user_events", eventProgress(call, player));
    reply.set("personal_events", call.rows("pe_id, pe_data", "FROM personal_events WHERE user_idx = ?", {player}));
    reply.set("preset", call.rows("preset_idx, slot_idx, pdata", "FROM presets WHERE user_idx = ?", {player}));
}

/// The player goes on with another copy of the island. Numbers stay: the game holds on to them.
static void emptyParts(const Call& call) {
    // Event rows are blanked rather than deleted, which keeps their indexes. Presets do go, and as
    // AUTOINCREMENT gives no index twice, updatePreset refuses an old one afterwards. Decorations
    // are left as they are.
    for (const char* statement :
         {"UPDATE user_events SET event_data = '{}' WHERE user_idx = ?",
          "UPDATE personal_events SET pe_data = '{}' WHERE user_idx = ?",
          "UPDATE players SET dq_data = NULL WHERE user_idx = ?", "DELETE FROM presets WHERE user_idx = ?"})
        call.run(statement, {call.player});
}

Json getSave(const Call& call) {
    Json reply = object({{"user", call.row("user_idx, guid, platform AS platformuserid, udata",
                                           "FROM players WHERE user_idx = ?", {call.player})}});
    // Before the first save the key is left out altogether.
    if (Json money = moneyOf(call, call.player); !money.isNone()) reply.set("umoneydata", money);
    addParts(reply, call, call.player);
    return reply;
}

/// A part of the island that has changed with the save. One that nobody wants any more, as of an event that is over,
/// holds up nothing.
static void updatePart(const Call& call, const Json& part) {
    using namespace WAS::ServerAPI;
    // The only requests that may travel inside a save. A new kind of part needs a line here.
    static constexpr Api parts[] = {{DECO_UPDATE_INFO, updateDecorations},
                                    {DECO_INSERT_PRESET, insertPreset},
                                    {Event_UPDATE_USER, updateEventProgress},
                                    {PersonalEvent_UPDATE_EVENT, updatePersonalEvent},
                                    {DAILY_UPDATE_QUEST, updateDailyRequests}};
    auto known = std::ranges::find(parts, part["api"].text(), &Api::name);
    // Outside the try on purpose of effect: an unknown name stops the whole save, whereas a known
    // part that is refused is skipped and the next one goes on.
    require(known != std::end(parts));
    try {
        // The function gets a Call of its own, with the part's request as parameters but the same
        // player, device and time. Its answer is dropped.
        known->answer({Json::parseOrNone(part["request"].text(), 100), call.database, call.plans, call.now, call.player,
                       call.device});
    } catch (const Refused&) {
    }
}

/// All of it arrives or nothing, so that no device ever goes on with a present and without the note that it was taken.
Json updateSave(const Call& call) {
    call.run("UPDATE players SET udata = ?, inapp_dia = ?, free_dia = ?, rainbow_coin = ? WHERE user_idx = ?",
             {call.record("udata", longestSave), call.count("inapp_dia"), call.count("free_dia"),
              call.count("rainbow_coin"), call.player});
    // Must come before the parts: emptied afterwards, the progress and presets that they have just
    // written would be lost.
    if (call.params["leads"].yes()) emptyParts(call);
    for (const Json& part : call.params["parts"].items()) updatePart(call, part);
    return {};
}

// Decorations are a column of the player, so user_idx also stands in for deco_idx.
Json getDecorations(const Call& call) {
    return object({{"deco", call.row("user_idx AS deco_idx, user_idx, deco_data", "FROM players WHERE user_idx = ?",
                                     {call.player})}});
}

Json updateDecorations(const Call& call) {
    call.run("UPDATE players SET deco_data = ? WHERE user_idx = ?",
             {call.record("deco_data", longestSave), call.player});
    return {};
}

Json getPresets(const Call& call) {
    return object({{"preset", call.rows("preset_idx, user_idx, slot_idx, pdata", "FROM presets WHERE user_idx = ?",
                                        {call.player})}});
}

Json insertPreset(const Call& call) {
    constexpr int lastSlot = 5;
    // A slot holds one preset. Saving to slot 3 twice overwrites pdata and returns the same
    // preset_idx both times, so a repeated request does no harm.
    int64_t preset = call.integer("INSERT INTO presets (user_idx, slot_idx, pdata) VALUES (?, ?, ?) "
                                  "ON CONFLICT DO UPDATE SET pdata = excluded.pdata RETURNING preset_idx",
                                  {call.player, call.number("slot_idx", 0, lastSlot), call.record("pdata")});
    return object({{"new_preset_idx", preset}});
}

Json updatePreset(const Call& call) {
    // The user_idx keeps players from changing presets of others. Without a matching row RETURNING
    // yields nothing and the request is refused; no preset is created here.
    require(call.integer("UPDATE presets SET pdata = ? WHERE preset_idx = ? AND user_idx = ? RETURNING 1",
                         {call.record("pdata"), call.count("preset_idx"), call.player}));
    return {};
}

Json getDailyRequests(const Call& call) {
    // dq_data is NULL for a new player and after emptyParts, and then no row is found.
    return object(
        {{"daily_quest", call.row("user_idx AS daily_quest_idx, user_idx, dq_data",
                                  "FROM players WHERE user_idx = ? AND dq_data IS NOT NULL", {call.player})}});
}

Json updateDailyRequests(const Call& call) {
    call.run("UPDATE players SET dq_data = ? WHERE user_idx = ?", {call.record("dq_data"), call.player});
    return {};
}

/// None on a new day: all features have yet to begin it.
static Json todaysResets(const Call& call) {
    // Nothing clears the flags at midnight. Those saved on day 20000 just stop matching on day
    // 20001, and stay until the next update overwrites them.
    return call.row("ddata", "FROM players WHERE user_idx = ? AND ddata_day = ?", {call.player, dayOf(call.now)});
}

Json getDailyResets(const Call& call) {
    Json resets = todaysResets(call);
    return resets.isNone() ? Json() : object({{"daily_reset", resets}});
}

/// A game that could not read them takes all for due. What has begun today stays begun all the same.
Json updateDailyResets(const Call& call) {
    // Read before the update below replaces it.
    const Json known = todaysResets(call)["ddata"];
    // Goes through DailyResetData and back, so that what is stored has the fields of that record.
    Json resets = Json::parse(toJson(fromJson<DataObject::DailyResetData>(Json::parse(call.record("ddata")))));
    // Within a day a flag can only go from true to false. With a false and b true stored, a game
    // that sends a true and b false leaves both false.
    for (auto& [feature, isDue] : known.members())
        if (!isDue.yes()) resets.set(feature, false);
    // Flags and day change in one statement, so that old flags never pass for today's.
    call.run("UPDATE players SET ddata = ?, ddata_day = ? WHERE user_idx = ?",
             {resets.write(), dayOf(call.now), call.player});
    return {};
}

} // namespace server
