/*
 * Marks changed parts of the island by keys in the store and turns these marks into requests.
 * eachPart builds the requests from the current data; parts hands them out for sending, and
 * arrived builds them again to find which marks may go. Records of events and puzzles have their
 * text under the mark itself and leave a copy under Sent_ on arrival, from which lead can mark
 * them again.
 */
#include "game/state/Unsent.h"

#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "engine/store/Store.h"
#include "game/framework/Lists.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/DailyQuestRequest.h"
#include "game/net/records/DecoUpdate.h"
#include "game/net/records/EventUpdateRequest.h"
#include "game/net/records/PersonalEventUpdateRequest.h"
#include "game/net/records/UserUpdate.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>

using WAS::Object::IslandPart;

/// How the keys begin under which each part marks what it has changed.
static constexpr const char *decorations = "decorationsNotUploaded", *presets = "presetNotUploaded",
                            *events = "Event_Unsent_", *puzzles = "Puzzle_Unsent_";
static constexpr const char* marks[] = {decorations, presets, events, puzzles};
/// And those of records that have arrived. They stay, as they belong to this copy of the island.
static const std::string sent = "Sent_";

// Only keys that begin with one of the four marks count. Copies under Sent_ don't, nor do requests
// of the day, whose flag LocalUserInfo keeps.
bool Unsent::any() {
    return std::ranges::any_of(marks, [](const char* mark) { return engine::store().hasAny(mark); });
}

/// Of the player who is logged in.
static std::string ownKey(const char* mark, const std::string& number = "") {
    // Player 12 and event 7 give "Event_Unsent_12_7". Without a number it is "Event_Unsent_12_",
    // and the last underscore keeps the keys of player 123 out of a search for those of player 12.
    return mark + std::to_string(LocalUserInfo::Instance()->User.user_idx) + "_" + number;
}
std::string Unsent::eventKey(int eventIdx) { return ownKey(events, std::to_string(eventIdx)); }
std::string Unsent::puzzleKey(int id) { return ownKey(puzzles, std::to_string(id)); }
// A waiting record is newer than the sent copy, so the copy is only the fallback.
std::string Unsent::lastEvent(int eventIdx) {
    const std::string key = eventKey(eventIdx);
    return engine::store().text(key, engine::store().text(sent + key));
}

void Unsent::forgetEventsBut(const std::vector<int>& eventIdxs) {
    engine::Store& store = engine::store();
    // Both kinds of key end with the whole eventKey, so one comparison serves waiting records and
    // sent copies. Records of other players go too, as their keys hold another number; an empty
    // list removes all.
    for (const std::string& beginning : {std::string(events), sent + events})
        for (const std::string& key : store.keys(beginning))
            if (std::ranges::none_of(eventIdxs, [&](int run) { return key.ends_with(eventKey(run)); }))
                store.remove(key);
}

// The text has to be copied before the key goes. An older copy of the same record is overwritten.
static void markSent(const std::string& key) {
    engine::Store& store = engine::store();
    store.set(sent + key, store.text(key));
    store.remove(key);
}

/// Each calls `use` with its request, and with what takes the mark away.
template <class Use> static void eachPart(Use use) {
    using namespace WAS::Object;
    engine::Store& store = engine::store();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    DecoDataInfo& island = *DecoDataInfo::Instance();
    // This mark is a mere flag: the request takes the decorations as they are now, not as they
    // were when marked.
    if (store.has(decorations)) {
        DecoUpdate request;
        request.deco_data = island.GetLocalStringData();
        request.build_count = island.GetBuildDecoObjectCount();
        use(IslandPart{WAS::ServerAPI::DECO_UPDATE_INFO, toJson(request)}, [&] { store.remove(decorations); });
    }
    for (const std::string& key : store.keys(ownKey(events))) {
        EventUpdateRequest request;
        // The run is the last piece of the key: 7 for "Event_Unsent_12_7".
        request.event_idx = int(engine::parseInteger(engine::split(key, '_').back()));
        request.event_data = store.text(key);
        use(IslandPart{WAS::ServerAPI::Event_UPDATE_USER, toJson(request)}, [&] { markSent(key); });
    }
    for (const std::string& key : store.keys(ownKey(puzzles))) {
        PersonalEventUpdateRequest request;
        request.pe_data = store.text(key);
        // The number comes from the record's own text here, not from the id in the key.
        request.p_idx = int(Json::parseOrNone(request.pe_data)["serverIdx"].integer());
        use(IslandPart{WAS::ServerAPI::PersonalEvent_UPDATE_EVENT, toJson(request)}, [&] { markSent(key); });
    }
    if (player.HasUnsentDailyRequests()) {
        DailyQuestRequest request;
        request.dq_data = player.GetDailyRequestJsonString();
        use(IslandPart{WAS::ServerAPI::DAILY_UPDATE_QUEST, toJson(request)},
            [&] { player.MarkDailyRequestsUnsent(false); });
    }
}

std::vector<IslandPart> Unsent::parts() {
    std::vector<IslandPart> parts;
    eachPart([&](IslandPart part, auto) { parts.push_back(std::move(part)); });
    return parts;
}

// A part that changed while its request was under way now gives another request, which is not
// among those sent, so its mark stays for the next time.
void Unsent::arrived(const std::vector<IslandPart>& parts) {
    eachPart([&](const IslandPart& part, auto unmark) {
        if (contains(parts, part)) unmark();
    });
}

void Unsent::lead() {
    engine::Store& store = engine::store();
    // "Sent_Event_Unsent_12_7" becomes "Event_Unsent_12_7" again. Where that key exists it holds a
    // later change, which the older copy must not replace.
    for (const std::string& key : store.keys(sent)) {
        const std::string unsent = key.substr(sent.size());
        if (!store.has(unsent)) store.set(unsent, store.text(key));
    }
    LocalUserInfo::Instance()->MarkDailyRequestsUnsent(true);
    DecoDataInfo::Instance()->LeadServer();
}

void Unsent::forget() {
    for (const char* mark : marks) engine::store().removeAll(mark);
    engine::store().removeAll(sent);
}

// The given beginning goes in front of the old one, so marks and sent copies remain apart among
// the settings.
void Unsent::putAside(const std::string& beginning) {
    for (const char* mark : marks) engine::store().move(mark, engine::settings(), beginning + mark);
    engine::store().move(sent, engine::settings(), beginning + sent);
}
