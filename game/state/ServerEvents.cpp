/*
 * Holds the progress in running events as records in one list per kind of game. withList reads the
 * event's type from the table and hands the matching list to a generic lambda, so adding, finding
 * and writing out a record share one choice of list. AddServerEventData has to come first, as
 * StartEvent and EventJson only look up what it stored. The opened story pages are different: they
 * belong to the User data and are saved with it.
 */
#include "game/state/ServerEvents.h"

#include "engine/fields/Json.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/framework/Lists.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalEventData;

/// Calls `use` with the list that has the records of the event's game. Games that are saved on the device have none.
template <class Use> static void withList(DataObject::LocalEvent& events, int eventId, Use use) {
    auto row = CSVDataManager::Instance().GetEventData(eventId);
    // For an event without a row, as for a type without a list, `use` is not called and the caller
    // keeps its empty result.
    if (!row) return;
    switch (row->type) {
    case Event_Game_Type::MagicPot: return use(events.magicPotEventDataList);
    // Both types share one list; their records are told apart by eventIdx and eventId.
    case Event_Game_Type::GameBoard:
    case Event_Game_Type::Monopoly: return use(events.advantureEventDataList);
    case Event_Game_Type::MatchCard: return use(events.matchCardEventDataList);
    case Event_Game_Type::GachaPong: return use(events.gachaPongEventDataList);
    case Event_Game_Type::Bingo: return use(events.bingoEventDataList);
    case Event_Game_Type::ShootingStar: return use(events.shootingStarEventDataList);
    case Event_Game_Type::LotteryBox: return use(events.lotteryBoxEventDataList);
    case Event_Game_Type::ExchangeReward: return use(events.exchangeRewardEventDataList);
    case Event_Game_Type::Factory: return use(events.factoryEventDataList);
    default: return;
    }
}

void ServerEvents::AddServerEventData(int eventIdx, int eventId, const std::string& jsonData) {
    withList(Event, eventId, [&](auto& list) {
        auto& record = list.findOrAdd(&LocalEventData::eventIdx, eventIdx, &LocalEventData::eventId, eventId);
        // The assignment overwrites the whole record, its ids included. That is why isEventOn and
        // both ids are set after it; otherwise a later search could miss the record.
        record = fromJson<std::remove_reference_t<decltype(record)>>(Json::parseOrNone(jsonData));
        // The clock may have been ahead when the wait for others began.
        double now = GameTimer::Instance().CurrentTime();
        // A time ahead of the clock is pulled back to now: with now at 1000, 1200 becomes 1000 and
        // 800 stays.
        record.refreshLastUpdate = std::min(record.refreshLastUpdate, now);
        // Not each record type has this second time, and for those without it the branch is not
        // compiled.
        if constexpr (requires { record.refreshEventLastUpdate; })
            record.refreshEventLastUpdate = std::min(record.refreshEventLastUpdate, now);
        record.isEventOn = true;
        record.eventIdx = eventIdx;
        record.eventId = eventId;
    });
}

Found<LocalEventData> ServerEvents::StartEvent(int eventIdx, int eventId) {
    Found<LocalEventData> found;
    withList(Event, eventId, [&](auto& list) {
        // The list holds the game's own record type, which is handed out here as its common base
        // LocalEventData.
        found = list.find(&LocalEventData::eventIdx, eventIdx, &LocalEventData::eventId, eventId).get();
    });
    return found;
}

std::string ServerEvents::EventJson(const LocalEventData& record) {
    std::string json;
    withList(Event, record.eventId, [&](auto& list) {
        // The record is looked up again by its ids because the parameter only shows the common
        // base, while the list knows the full type with the game's own fields. It must therefore
        // still be in the list, and what is written is the listed record, not a changed copy.
        json = toJson(*list.find(&LocalEventData::eventIdx, record.eventIdx, &LocalEventData::eventId, record.eventId));
    });
    return json;
}

bool ServerEvents::OpenEventStoryBook(const std::string& storyDataId) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    bool isNew = addOnce(player.User.eventStoryBookOpenList, storyDataId);
    if (isNew) player.SaveLocalUserData();
    return isNew;
}
bool ServerEvents::IsOpenedEventStoryBook(const std::string& storyDataId) const {
    return contains(LocalUserInfo::Instance()->User.eventStoryBookOpenList, storyDataId);
}
