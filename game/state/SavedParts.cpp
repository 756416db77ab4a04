/*
 * Tracks by the name of a server call and a number whether a part of the island still has to be
 * sent. ChangePart marks a part as Changed, UnsentParts builds a request for each such part, and
 * PartsArrived marks as Arrived those that are still the same. Events and puzzles are sent from
 * the text in their record, the other parts from their own places. CompleteParts and LeadParts
 * serve the choice between the server's copy and this one.
 */
#include "game/state/SavedParts.h"

#include "engine/fields/Text.h"
#include "engine/store/Store.h"
#include "game/framework/Lists.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/DailyQuestRequest.h"
#include "game/net/records/DecoInsertPreset.h"
#include "game/net/records/DecoUpdate.h"
#include "game/net/records/EventUpdateRequest.h"
#include "game/net/records/PersonalEventUpdateRequest.h"
#include "game/net/records/UserUpdate.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

using namespace WAS::ServerAPI;
using DataObject::LocalPart;
using WAS::Object::IslandPart;

SavedParts& SavedParts::Instance() {
    static SavedParts parts;
    return parts;
}

// Makes the record when there is none. Queries use FindPart instead, because there a missing
// record means something.
LocalPart& SavedParts::_Part(const char* api, int id) {
    return Parts.list.findOrAdd(&LocalPart::api, api, &LocalPart::id, id);
}
void SavedParts::_Save() { LocalUserInfo::Instance()->AddSaveList(PARTS, false); }

void SavedParts::ChangePart(const char* api, int id, const std::string& text) {
    // The whole record is replaced, so an Arrived part becomes Changed again and its earlier text
    // is gone.
    _Part(api, id) = {.api = api, .id = id, .text = text, .state = PartState::Changed};
    _Save();
}
void SavedParts::MarkPart(const char* api, PartState state) {
    // Only the state changes here, and a text stays. The number is 0, so this suits parts that
    // exist once.
    _Part(api, 0).state = state;
    _Save();
}

Found<const LocalPart> SavedParts::FindPart(const char* api, int id) const {
    return Parts.list.find(&LocalPart::api, api, &LocalPart::id, id);
}
static bool isUnsent(const LocalPart& part) { return part.state == PartState::Changed; }
bool SavedParts::IsPartUnsent(const char* api, int id) const {
    auto part = FindPart(api, id);
    return part && isUnsent(*part);
}
std::string SavedParts::NewerText(const char* api, int id, const std::string& onServer) const {
    if (IsPartUnsent(api, id)) return FindPart(api, id)->text;
    // While this copy leads, the server's text belongs to the other copy, so an empty one stands
    // in for it.
    return Parts.leads ? "" : onServer;
}
bool SavedParts::HasUnsentParts() const { return std::ranges::any_of(Parts.list, isUnsent); }

void SavedParts::ForgetEventsBut(const std::vector<int>& runs) {
    // Only event records are looked at; the parts of other calls stay.
    Parts.list.removeIf(
        [&](const LocalPart& part) { return part.api == Event_UPDATE_USER && !contains(runs, part.id); });
    _Save();
}

// On the way

static std::string requestOf(const LocalPart& part) {
    using namespace WAS::Object;
    const DecoDataInfo& island = *DecoDataInfo::Instance();
    // Decorations are read from the island when the request is built, so it has their present
    // state, not the one at the time of marking.
    if (part.api == DECO_UPDATE_INFO) {
        DecoUpdate request;
        request.deco_data = island.GetLocalStringData();
        request.build_count = island.GetBuildDecoObjectCount();
        return toJson(request);
    }
    if (part.api == DECO_INSERT_PRESET) {
        DecoInsertPreset request;
        request.slot_idx = part.id;
        // The part's number is the index of the slot, so it has to lie within the slots.
        request.pdata = toJson(island.DecoPresetList.slots[size_t(part.id)]);
        return toJson(request);
    }
    if (part.api == DAILY_UPDATE_QUEST) {
        DailyQuestRequest request;
        request.dq_data = LocalUserInfo::Instance()->GetDailyRequestJsonString();
        return toJson(request);
    }
    if (part.api == Event_UPDATE_USER) {
        EventUpdateRequest request;
        request.event_idx = part.id;
        request.event_data = part.text;
        return toJson(request);
    }
    // Any name that was not matched above is treated as a personal event, whose number for the
    // server is read from its text.
    PersonalEventUpdateRequest request;
    request.pe_data = part.text;
    request.p_idx = int(Json::parseOrNone(part.text)["serverIdx"].integer());
    return toJson(request);
}

std::vector<IslandPart> SavedParts::UnsentParts() const {
    std::vector<IslandPart> parts;
    for (const LocalPart& part : Parts.list)
        if (isUnsent(part)) parts.push_back({part.api, requestOf(part)});
    return parts;
}

void SavedParts::PartsArrived(const std::vector<IslandPart>& parts, bool haveLed) {
    // The request is built again and compared with the one that was sent. If decorations have
    // moved during the upload, the two differ and the part stays Changed for the next one.
    for (LocalPart& part : Parts.list)
        if (isUnsent(part) && contains(parts, IslandPart{part.api, requestOf(part)})) part.state = PartState::Arrived;
    // Once an upload that led has arrived, the server's texts count again in NewerText.
    if (haveLed) Parts.leads = false;
    _Save();
}

// One of two copies

void SavedParts::CompleteParts(const Json& reply) {
    if (Parts.leads || reply["user_events"].isNone()) return; // earlier servers tell of none
    auto isNew = [this](const char* api, const Json& number, const Json& data, const std::string& text) {
        const int id = int(number.integer());
        // Data of size 0 counts as no part. A part that has a record in any state is left alone,
        // so that progress on this device is not overwritten.
        if (data.size() == 0 || FindPart(api, id)) return false;
        _Part(api, id) = {api, id, text, PartState::Arrived};
        return true;
    };
    for (const Json& run : reply["user_events"].items())
        isNew(Event_UPDATE_USER, run["event_idx"], run["event_data"], run["event_data"].text());
    for (const Json& puzzle : reply["personal_events"].items())
        isNew(PersonalEvent_UPDATE_EVENT, puzzle["pe_id"], puzzle["pe_data"], puzzle["pe_data"].text());
    const size_t slots = DecoDataInfo::Instance()->DecoPresetList.slots.size();
    // The slot is checked before isNew makes a record, and the arrangement is taken only if the
    // record is new. A negative slot turns into a huge size_t and is refused as well.
    for (const Json& arrangement : reply["preset"].items())
        if (size_t(arrangement["slot_idx"].integer()) < slots &&
            isNew(DECO_INSERT_PRESET, arrangement["slot_idx"], arrangement["pdata"], ""))
            DecoDataInfo::Instance()->TakePreset(arrangement);
    // From now on LeadParts may let this copy lead.
    Parts.isWhole = true;
    _Save();
}

void SavedParts::LeadParts() {
    // These two get a record if they have none, so that the loop below meets them, too.
    for (const char* api : {DECO_UPDATE_INFO, DAILY_UPDATE_QUEST}) _Part(api, 0);
    // What had arrived is sent once more. A part in another state, such as Awaited, keeps it.
    for (LocalPart& part : Parts.list)
        if (part.state == PartState::Arrived) part.state = PartState::Changed;
    Parts.leads = Parts.isWhole; // or the server may have some that belong here, too
    _Save();
}

// Earlier versions

void SavedParts::_TakeOldMarks() {
    struct Mark {
        const char *beginning, *api;
        PartState state;
    };
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const std::string ownNumber = "_" + std::to_string(player.User.user_idx) + "_";
    // The order decides where several keys name the same part: with the player's own number in
    // both keys, Changed is written after Arrived and wins. For decorations Awaited comes last and
    // wins over Changed.
    for (const auto& [beginning, api, state] :
         {Mark{"Sent_Event_Unsent_", Event_UPDATE_USER, PartState::Arrived},
          Mark{"Event_Unsent_", Event_UPDATE_USER, PartState::Changed},
          Mark{"Sent_Puzzle_Unsent_", PersonalEvent_UPDATE_EVENT, PartState::Arrived},
          Mark{"Puzzle_Unsent_", PersonalEvent_UPDATE_EVENT, PartState::Changed},
          Mark{"presetNotUploaded", DECO_INSERT_PRESET, PartState::Changed},
          Mark{"decorationsNotUploaded", DECO_UPDATE_INFO, PartState::Changed},
          Mark{"decorationsNotDownloaded", DECO_UPDATE_INFO, PartState::Awaited}}) {
        for (const std::string& key : store().keys(beginning)) {
            const bool isRecord = key.find("_Unsent_") != std::string::npos;
            // The digits at the end are the part's number: "Event_Unsent_7_12" gives 12, with 7 as
            // the player's number, and "decorationsNotUploaded" has none and gives 0.
            const std::string number = key.substr(key.find_last_not_of("0123456789") + 1);
            const int id = number.empty() ? 0 : int(parseInteger(number));
            // A server that has lost its players has given new numbers. What was played since counts.
            if (isRecord && FindPart(api, id) && key.find(ownNumber) == std::string::npos) continue;
            _Part(api, id) = {api, id, isRecord ? store().text(key) : "", state};
        }
        // Removed once they are read, so that a later call cannot put old states over newer ones.
        store().removeAll(beginning);
    }
    // The flag is cleared as it is read, so it is taken over only once.
    if (std::exchange(player.User.isNotDailyRequestSave, false)) ChangePart(DAILY_UPDATE_QUEST);
}
