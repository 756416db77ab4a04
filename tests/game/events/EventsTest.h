#pragma once

#include "game/events/EventWords.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/net/DailyResetDataController.h"
#include "game/social/SocialController.h"
#include "tests/game/items/ItemsTest.h"

/// A player with whom any event can be started, whatever the calendar says.
class EventsTest : public ItemsTest {
protected:
    EventsTest() {
        world->add<DailyResetDataController>();
        world->add<PersonalEventController>();
        world->add<SocialController>();
    }

    static EventController& events() { return *EventController::Instance(); }
    void spoil(const char* api, const std::string& answer) { server->mishaps.add(api, answer); }

    /// What somebody brings home who looks in for ten minutes, and finishes one quest if there are any. Newcomers who
    /// were watched for some fortnights came to 40.
    static void lookIn(int eventId) {
        using enum Event_Play_Reward_Type;
        for (auto play : {TreasureSpotBox, OfflineReward, HappyLevelUp})
            for (auto& drop : events().GetEventPlayRewardMaterial(play)) Events::changeItem(drop.Id(), drop.Count());
        events().SetNewEventQuest(eventId, events().GetEventData(eventId)->quest_count, true, false);
        auto quests = events().GetCurrentEventQuests(eventId);
        if (quests.empty()) return;
        auto done = EventController::QuestRewardOf(quests[size_t(dice().below(int(quests.size())))]->QuestId(), false);
        Events::changeItem(done.rewardId, done.rewardAmount);
    }

    /// The only one, and no season. Below 0 seconds it is over. Each run has its own number.
    void load(int eventId, double seconds, int run = 1) {
        do wait(1); // whatever a new day has asked for is there first
        while (events().IsLoading());
        spoil("get_event", fmt::format(R"({{"event_info":[{{"event_idx":{0},"event_id":{1},"type":0,)"
                                       R"("begin_date":"{2}","end_date":"{3}"}}]}})",
                                       1000 * run + eventId, eventId, dateText(now() - 60), dateText(now() + seconds)));
        spoil("token/get_season_token", R"({"now_season_info":null})");
        events().Init();
        for (int frame = 0; frame < 100000 && events().IsLoading(); frame++) wait(1);
    }
    /// Starts a season, and no event. Its shop is open longer than that.
    void startSeason(int eventId, double begin, double end, double shopEnd) {
        spoil("get_event", R"({"event_info":[]})");
        spoil("token/get_season_token",
              fmt::format(R"({{"now_season_info":{{"event_id":{},"event_start_time":"{}","event_end_time":"{}",)"
                          R"("shop_end_time":"{}"}}}})",
                          eventId, dateText(begin), dateText(end), dateText(shopEnd)));
        events().Init();
        for (int frame = 0; frame < 100000 && events().IsLoading(); frame++) wait(1);
    }
    void start(int eventId, double seconds = 86400) {
        load(eventId, seconds);
        ASSERT_TRUE(events().IsSpecificEventOn(eventId));
    }
};
