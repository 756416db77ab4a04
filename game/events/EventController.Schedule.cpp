/*
 * Loads the events from the server and sets them up for play. Init saves and drops the current
 * ones, then _Load asks for schedule and season, then for the progress of each run, and only at
 * the end puts the new list in place. _TakeSchedule, _TakeSeason and _TakeProgress each read one
 * kind of reply and can reject it; a rejected one makes the load incomplete, which sets an earlier
 * time for the next. Former runs and seasons are cleared away on the same path, with refunds for
 * leftover materials.
 */
#include "engine/store/Store.h"
#include "engine/time/Date.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/items/InventoryController.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/EventGetRequest.h"
#include "game/net/records/SeasonTokenRequest.h"
#include "game/net/records/ServerEventInfo.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/EventParams.h"

#include <fmt/ranges.h>

// How the events come from the server.

using WAS::Object::ServerEventInfo;

void EventController::Init() {
    if (IsLoading()) return;
    _hasBegun = true;
    // Taken before the screen closes, since the pointer may be cleared by that.
    const bool wasPlayed = bool(_connectedEventUI); // it is over
    if (wasPlayed) _connectedEventUI->Close();
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetAllEventBtnActiveFalse();
    // Has to come before the list is cleared, because the records are found through it, and before
    // _loading is set, because writing is skipped during a load.
    UpdateAllEventInfo();
    _currentEventsDic.clear();
    _season = nullptr;
    // Stays 0 if the server can't be reached or the load stops early, so the next load is due at
    // once.
    _nextLoad = 0;
    if (WASServerClient::Instance().IsConnectServerAble()) _loading = _Load(wasPlayed);
}

/// What can be asked for together is, so that no save gets in between, and takes away what has yet to be read.
Routine EventController::_Load(bool wasPlayed) {
    auto ask = [](const char* api, auto request) { return fetch(api, request, Refusal::Untold); };
    Answer<Reply> schedule = ask(WAS::ServerAPI::Event_GET_INFO, WAS::Object::BaseRequest());
    Answer<Reply> season = ask(WAS::ServerAPI::EVENT_TOKEN_INFO, WAS::Object::SeasonTokenRequest());
    const auto runs = _TakeSchedule((co_await schedule).json, wasPlayed);
    std::vector<std::pair<Scheduled, Answer<Reply>>> played;
    // An unreadable schedule has no value and counts as an empty list here; isWhole below still
    // tells the two apart.
    for (const Scheduled& run : runs.value_or(std::vector<Scheduled>())) {
        WAS::Object::EventGetRequest request;
        request.event_idx = run.event_idx;
        played.emplace_back(run, ask(WAS::ServerAPI::Event_GET_USER, request));
    }
    const Reply seasonReply = co_await season;
    // The schedule is tested last so that a good season is taken even when the schedule has
    // failed.
    bool isWhole = seasonReply && _TakeSeason(seasonReply.json) && runs;
    std::vector<Info> events;
    for (auto& [run, answer] : played) {
        // A failed answer costs only its own event. The others are still played, and the load is
        // tried again later.
        const Reply progress = co_await answer;
        if (Info event = progress ? _TakeProgress(run, progress.json) : nullptr)
            events.push_back(event);
        else
            isWhole = false;
    }
    // The connection may have gone during the waits. Nothing has been put in place yet, so the
    // list stays empty.
    if (!WASServerClient::Instance().IsConnectServerAble()) co_return;

    // The list must be in place before the setup below, since drawing quests and writing records
    // look the event up by its id.
    _currentEventsDic = std::move(events);
    _isFirstOpen |= !_currentEventsDic.empty();
    for (const Info& event : _currentEventsDic) _SetEventByTypeAndId(*event);
    _ShowButtons();
    constexpr double pause = 60, pauseOfPlayers = 600; // for whom the others go away meanwhile
    // A complete load sets no further one. After an incomplete one the next follows in 600 seconds
    // if an event is on, otherwise in 60.
    _nextLoad = isWhole ? never : Events::now() + (IsAnyEventOn() ? pauseOfPlayers : pause);
    // An event that could not be loaded would take back the traveler that it has lent.
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (isWhole && !player.HasClockGoneBack()) player.CheckTempTravelerInfo();
}

// Both dates are checked here, so later code can use the parsed values without asking again.
static bool isWholeRun(const Json& run) {
    return run["event_idx"].integer(-1) >= 0 && run["event_id"].integer(-1) >= 0 && run["type"].integer(-1) >= 0 &&
           parseDate(run["begin_date"].text()) && parseDate(run["end_date"].text());
}

/// The server tells of seasons by themselves.
static bool isSeason(const CSVData::EventData& event) {
    return event.type == Event_Game_Type::Token || event.type == Event_Game_Type::Exploration;
}

std::optional<std::vector<ServerEventInfo>> EventController::_TakeSchedule(const Json& reply, bool wasPlayed) {
    const Json& schedule = reply["event_info"];
    // One bad entry rejects the whole schedule, before any shop has been told of it. No value
    // means unreadable, while an empty list means that nothing is to be played.
    if (schedule.type() != Json::Type::List || !std::ranges::all_of(schedule.items(), isWholeRun)) return std::nullopt;
    std::map<int, std::vector<ServerEventInfo>> byType;
    for (const Json& run : schedule.items())
        byType[int(run["type"].integer())].push_back(fromJson<ServerEventInfo>(run));
    // A type missing from the reply gives an empty list here, so the shops also learn when nothing
    // of theirs is on.
    CostumeShopDisplayController::Instance()->SetCostumeShopDisplayListInfo(byType[2]);
    ShopManager& shop = *ShopManager::Instance();
    shop.SetServerPackageListInfo(byType[3]);
    shop.SetNewPackageListInfo(byType[4]);
    shop.SetRecommendPackageListInfo(byType[5]);
    shop.SetRubyEventOnInfo(byType[99]);
    if (reply.has("sale_event"))
        LocalUserInfo::Instance()->SetShopSaleInfo(fromJson<WAS::Object::Sale_Respone>(reply["sale_event"]));

    std::vector<ServerEventInfo> played;
    std::vector<int> runningIds, playedIds, knownRuns;
    for (const ServerEventInfo& run : byType[0]) {
        auto event = Events::tables().GetEventData(run.event_id);
        // Noted before the dates are checked, so that what is saved for a run that has yet to
        // begin is not forgotten below.
        knownRuns.push_back(run.event_idx);
        // A run counts from its begin date on and is over at the very moment of its end date.
        if (!event || Events::now() < *parseDate(run.begin_date) || *parseDate(run.end_date) <= Events::now()) continue;
        // If two runs of one event overlap, the one that comes first in the reply is taken.
        if (contains(runningIds, event->id)) continue; // one run after the other
        // Seasons are noted here but not in playedIds: their materials must not be refunded while
        // they run, though they are not loaded as ordinary events.
        runningIds.push_back(event->id);
        if (!takePlace || isSeason(*event)) continue;
        playedIds.push_back(event->id);
        played.push_back(run);
    }
    // Of those that are over nothing is to be sent any more.
    SavedParts::Instance().ForgetEventsBut(knownRuns);
    constexpr const char* prevPlayedEvent = "PrevPlayedEvent";
    // Events count as ended if a screen had to be closed, or if an earlier load noted some and now
    // none is left. When one of several ends, this alone doesn't set it.
    bool haveEventsEnded = wasPlayed || (playedIds.empty() && !settings().text(prevPlayedEvent).empty());
    if (!playedIds.empty()) settings().set(prevPlayedEvent, fmt::format("{}", fmt::join(playedIds, ";")));
    // By a clock that is wrong, events that go on would seem to be over: what was collected in them waits, and so does
    // whom they have lent.
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    if (takePlace && !player.HasClockGoneBack() && player.Ledger.seasonStart <= Events::now())
        _CheckShowRefundEventMaterialUI(runningIds, haveEventsEnded);
    return played;
}

/// Nothing of a run that has yet to be played can be there. So this is left of the one before, and would open again
/// what that has opened.
static void refundFormerRun(int eventId) {
    InventoryController& inventory = *InventoryController::Instance();
    BigInteger gold;
    for (auto* material : Events::tables().EventMaterialDatas()) {
        auto held = inventory.GetItem(material->id);
        if (!held || material->linked_event_id != eventId) continue;
        // The gold of all materials is summed first, so the player gets one grant. Each value is
        // worked out before its material is removed.
        gold += Events::refundOf(*held, material->refund_gold_scale);
        inventory.RemoveMaterialItemAll(material->id);
        // The item goes from the inventory and from the save, or it would be back after the next
        // start.
        LocalUserInfo::Instance()->RemoveInventoryItem(material->id);
    }
    if (gold > 0) grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Gold, 0, gold), {});
}

EventController::Info EventController::_TakeProgress(const Scheduled& run, const Json& reply) {
    const Json& stored = reply["user_event"];
    std::string progress = stored.isNone() ? "" : stored["event_data"].text();
    // Progress that can't be read is not treated as none: that would refund the materials and
    // start the event afresh over it.
    if (!stored.isNone() && Json::parseOrNone(progress).type() != Json::Type::Object) return nullptr;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const SavedParts& parts = SavedParts::Instance();
    const char* part = WAS::ServerAPI::Event_UPDATE_USER;
    auto own = parts.FindPart(part, run.event_idx);
    if (progress.empty() && own) progress = own->text; // which the server has missed
    // Only when neither the server nor the device has progress is this a first start. With a clock
    // that has gone back, even then nothing is refunded.
    if (progress.empty() && !player.HasClockGoneBack()) refundFormerRun(run.event_id);
    // The newer of the server's text and the device's is handed over before StartEvent gives out
    // the record, so that play goes on from it.
    player.AddServerEventData(run.event_idx, run.event_id, parts.NewerText(part, run.event_idx, progress));

    auto event = std::make_shared<CurrentEventInfo>();
    event->localEventData = player.StartEvent(run.event_idx, run.event_id);
    event->eventData = Events::tables().GetEventData(run.event_id);
    event->constantData = Events::tables().GetEventConstantData(run.event_id);
    event->eventCraftData = Events::tables().GetEventCraftDatas(run.event_id);
    // isWholeRun has already parsed this date, so there is a value to take.
    event->eventEndTime = *parseDate(run.end_date);
    return event;
}

/// What an event needs before it is played.
void EventController::_SetEventByTypeAndId(CurrentEventInfo& info) {
    // Comes before the check for quests, which draws or restores them only if begin has left the
    // list empty.
    info.game().begin(info);
    // Drawing quests writes the record, of which all has been read by now.
    if (info.game().hasQuests() && info.eventQuestList.empty()) _SetEventQuestInfo(info);
    MessageSender::Instance().OpenMainEvent(info.id());
    std::string reminder = fmt::format("Event_Noti_{}", info.id());
    // A reminder that already has a value keeps it.
    if (!settings().has(reminder)) settings().set(reminder, 0);
    _SetPackages(info);
    UpdateEventInfo(info.id());
}

/// Seasons come again under the same id, so one is also known by its start.
static void forgetFormerSeason(int eventId, double start) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The new start is stored in any case, while the old one is kept for the comparison below.
    double known = std::exchange(player.Ledger.seasonStart, start);
    player.SaveLedger();
    if (player.User.tokenEventID == 0) return;
    // With the same id, a known start of 100 and a new one of 100 keep the tokens, but a new one
    // of 500 resets them. A start of 0 means that none was known, and then the id alone decides.
    if (player.User.tokenEventID == eventId && (known == 0 || known == start)) return;
    player.ResetEventTokenDatas();
}

bool EventController::_TakeSeason(const Json& reply) {
    const Json& told = reply["now_season_info"];
    // Having no season is a complete answer, so it returns true and does not cause another load.
    if (told.isNone() || !takePlace) return true;
    int id = int(told["event_id"].integer(-1));
    auto start = parseDate(told["event_start_time"].text()), end = parseDate(told["event_end_time"].text()),
         shopEnd = parseDate(told["shop_end_time"].text());
    auto event = Events::tables().GetEventData(id);
    auto season = Events::tables().GetEventSeasonData(id);
    // The season lasts until its shop closes, which may be after the event itself. A missing row
    // or date, or a shop already closed, returns false and leads to another load.
    if (!event || !season || !start || !end || !shopEnd || *shopEnd <= Events::now()) return false;
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.HasClockGoneBack() && *start < player.Ledger.seasonStart) return true; // or the tokens would be gone
    // Old tokens have to go before the factories below are set up for this season.
    forgetFormerSeason(id, *start);
    // The dates are written into the table row itself, and _season points to that same row.
    season->event_start_dateTime = *start;
    season->event_end_dateTime = *end;
    season->shop_end_dateTime = *shopEnd;
    _season = season;

    MoneyDataController& money = *MoneyDataController::Instance();
    if (event->type == Event_Game_Type::Exploration) {
        // An exploration season uses the other factory, so the data of the token one is cleared.
        money.TokenFactory.ResetEventDatas();
        money.ExplorationFactory.InitEventSetting(id, id);
    } else {
        money.TokenFactory.InitEventSetting(id, id);
    }
    return true;
}

void EventController::_CheckShowRefundEventMaterialUI(const std::vector<int>& runningIds, bool haveEventsEnded) {
    InventoryController& inventory = *InventoryController::Instance();
    UI::UIParamRefundMaterial leftovers;
    for (auto* material : Events::tables().EventMaterialDatas()) {
        // Materials of running events are left alone, seasons included.
        if (contains(runningIds, material->linked_event_id)) continue;
        auto held = inventory.GetItem(material->id);
        // An amount may stand in either of two counts, so both are asked.
        bool isHeld = held && (held->Count() > 0 || held->BigCount() > 0);
        if (isHeld && material->refund_gold_scale > 0) {
            // Materials worth gold are only listed for the screen and stay in the inventory for
            // now. Those with a scale of 0 are removed below without a word.
            leftovers.refundEventMaterialDic[held.get()] = material->refund_gold_scale;
        } else if (isHeld) {
            inventory.RemoveMaterialItemAll(material->id);
            LocalUserInfo::Instance()->RemoveInventoryItem(material->id);
        }
        // Reached for each material of an event that is not running, held or not. A value of 0
        // stays.
        std::string reminder = fmt::format("Event_Noti_{}", material->linked_event_id);
        if (settings().integer(reminder) != 0) settings().remove(reminder);
    }
    // During the tutorial no screen opens. The listed materials have not been removed, so a later
    // load finds them again.
    UIManager& screens = UIManager::Instance();
    if ((haveEventsEnded || !leftovers.refundEventMaterialDic.empty()) && !screens.IsTutorialOn)
        screens.Show(E_UIType::RefundEventMaterialUI, leftovers);
}
