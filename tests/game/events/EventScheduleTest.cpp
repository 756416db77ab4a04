#include "game/data/tables/EventSeasonData.h"
#include "game/net/ServerAPI.h"
#include "game/state/SavedParts.h"
#include "server/Plans.h"
#include "tests/game/events/EventsTest.h"

#include <set>

TEST(EventCalendarTest, HasTwoEventsAndASeasonOnEachDayOfTenYears) {
    constexpr double day = 86400;
    server::Plans plans = server::Plans::read();
    for (double time = *parseDate("2026-12-01"); time < *parseDate("2037-01-01"); time += day / 2) {
        std::set<int> buttons;
        for (auto& event : plans.events)
            if (event.type == 0 && event.current(time))
                ASSERT_TRUE(buttons.insert(Events::tables().GetEventData(event.event_id)->btnIdx).second);
        for (auto& season : plans.seasons) {
            double start = *parseDate(season.event_start_time);
            if (std::fmod(time - start, season.repeat_days * day) < *parseDate(season.shop_end_time) - start)
                ASSERT_TRUE(buttons.insert(Events::tables().GetEventData(season.event_id)->btnIdx).second);
        }
        ASSERT_EQ(buttons.size(), 3u) << server::dateText(time);
    }
}

TEST_F(EventsTest, RepliesThatAreNotWholeTakeNothing) {
    inventory().AddItem(90252, 7, false); // it would go without a refund
    money().AddToken(40, true);
    player->SetEventTokenID(12);
    std::pair<const char*, const char*> replies[] = {
        {R"({"event_info":null})", R"({"now_season_info":{"event_id":null}})"},
        {R"({"event_info":"none"})", R"({"now_season_info":{"event_id":"next"}})"},
        {R"({"event_info":[7]})", R"({"now_season_info":[]})"},
        {R"({"event_info":[{"event_idx":1,"event_id":25,"type":0}]})",
         R"({"now_season_info":{"shop_end_time":"soon"}})"},
        {"broken", "broken"},
    };
    for (auto [schedule, season] : replies) {
        spoil("get_event", schedule);
        spoil("token/get_season_token", season);
        events().Init();
        wait();
        EXPECT_FALSE(events().IsLoading()) << schedule;
        EXPECT_EQ(inventory().GetItemCount(90252), 7) << schedule;
        EXPECT_EQ(money().GetToken(), 40) << season;
    }
}

TEST_F(EventsTest, AFailedLoadIsNoNewBeginning) {
    for (const char* answer : {"broken", R"({"user_event":{"event_data":7}})"}) {
        spoil("get_event", fmt::format(R"({{"event_info":[{{"event_idx":1,"event_id":26,"type":0,)"
                                       R"("begin_date":"2020-01-01","end_date":"{}"}}]}})",
                                       dateText(now() + 600)));
        spoil("token/get_season_token", R"({"now_season_info":null})");
        spoil("user_event/get_user_event", answer);
        events().Init();
        wait();
        EXPECT_FALSE(events().IsLoading());
        EXPECT_FALSE(events().IsSpecificEventOn(26));
        EXPECT_EQ(Events::materialOf(26), 0);
    }
}

TEST_F(EventsTest, ProgressThatTheServerHasMissedCountsAtTheNextLoad) {
    start(26); // the server knows no such run, and refuses all that is sent of it
    events().GetZodiacStarReward(26, 1);
    events().UpdateEventInfo(26);
    restart();
    start(26);
    EXPECT_EQ(events().GetZodiacStarRewardCount(26, 1), 1);
    EXPECT_EQ(Events::materialOf(26), 50);
}

TEST_F(EventsTest, WhatWasReachedComesOnceWhenTheEventEndsWhereverThePlayerIs) {
    constexpr int bridges = 26, lake = 25, sail = 8, shop = 28, tree = 10, net = 27;
    auto letters = [](int id) { return [id] { return inventory().GetItemCount(id); }; };
    struct Prize {
        int event;
        bool isPlaying; ///< when it ends
        std::function<void()> reach;
        std::function<int()> held;
    };
    for (const Prize& prize : {
             Prize{bridges, false,
                   [] {
                       auto& board = events().GetRunningEvent(bridges)->record<DataObject::EventTypeAdvantureData>();
                       board.currentBoardStageStep = "21";
                   },
                   letters(30041)},
             Prize{lake, true, [] { Events::changeItem(90252, 100); },
                   [] { return DecoObjectController::Instance()->GetDecoObjectCount(2501); }},
             Prize{sail, false, [] { Events::changeItem(90081, 40); }, letters(30034)},
             Prize{shop, true, [] { events().AddFactoryTotalProductSellPrice(shop, BigInteger(1e15)); },
                   letters(30046)},
             Prize{tree, false, [] { Events::changeItem(90172, 10); }, letters(30043)},
             Prize{net, true, [] { Events::changeItem(90272, 1); }, letters(30042)},
         }) {
        SCOPED_TRACE(prize.event);
        start(prize.event, 600);
        prize.reach();
        events().UpdateEventInfo(prize.event);
        EXPECT_EQ(prize.held(), 0);
        if (!prize.isPlaying) restart();
        clocks().skip(700);
        prize.isPlaying ? events().Execute(0) : load(prize.event, -100);
        EXPECT_EQ(prize.held(), 1);
        restart();
        static_cast<IGameController&>(*DecoObjectController::Instance()).Init();
        load(prize.event, -100);
        EXPECT_EQ(prize.held(), 1) << "the server had not heard of it";
    }
}

TEST_F(EventsTest, EveryEventPaysItsQuestsAndItsDecorationWhenItEnds) {
    int paidInAll = 0;
    for (auto* row : Events::tables().EventData()) {
        if (row->type == Event_Game_Type::Token || row->type == Event_Game_Type::Exploration) continue;
        SCOPED_TRACE(row->id);
        start(row->id, 600);
        CurrentEventInfo& event = *events().GetRunningEvent(row->id);
        int done = 0;
        for (auto& quest : event.eventQuestList) {
            if (quest->IsTrade()) continue;
            quest->UpdateQuest(quest->MaxCount(), quest->QuestConditionId(), false);
            done += quest->IsRewardWaiting();
        }
        event.localEventData->eventDecoPoint = "1000";
        const int decoration = Events::isDecoEarned(event) ? event.constantData->event_deco_id : 0;
        events().UpdateEventInfo(row->id);
        clocks().skip(700);
        events().Execute(0);

        const Json record =
            Json::parse(SavedParts::Instance().FindPart(WAS::ServerAPI::Event_UPDATE_USER, 1000 + row->id)->text);
        int paid = 0;
        for (const char* quests : {"questInfoList", "bingoQuestInfoList"})
            for (const Json& entry : record[quests].items()) paid += entry.text().ends_with("_1");
        EXPECT_EQ(paid, done);
        if (decoration != 0) EXPECT_EQ(DecoObjectController::Instance()->GetDecoObjectCount(decoration), 1);
        paidInAll += paid;
        wait(); // the calendar's own events come
    }
    EXPECT_GT(paidInAll, 20);
}

TEST_F(EventsTest, ARunEndsOnceThoughTheServerStillTellsOfIt) {
    start(26, 600);
    clocks().skip(700);
    load(26, -100);
    restart();
    for (bool isSent : {false, true}) {
        load(26, -100);
        EXPECT_FALSE(events().GetEventPackageIdList()) << isSent;
        wait();
    }
}

TEST_F(EventsTest, WhatIsLeftOfARunOpensNothingInTheNext) {
    constexpr int sail = 8, threads = 90081;
    start(sail, 600);
    Events::changeItem(threads, 40);
    const BigInteger gold = money().GetTotalGold();
    for (int look = 0; look < 2; look++) {
        load(sail, 600, 2);
        EXPECT_EQ(Events::materialOf(sail), 3 * look);
        EXPECT_GT(money().GetTotalGold(), gold);
        if (look == 0) Events::changeItem(threads, 3);
        restart();
    }
}

TEST_F(EventsTest, RecordsThatMakeNoSenseAreSetUpAnew) {
    spoil("user_event/get_user_event", R"({"user_event":{"event_data":{"bingoQuestInfoList":["9999_0_0","x"],)"
                                       R"("bingoLineCheckList":["7_-3_-1"],"bingoRewardGetInfoList":["_"]}}})");
    start(8);
    EXPECT_EQ(events().GetCurrentEventQuests(8).size(), 16u);
    spoil(
        "user_event/get_user_event",
        R"({"user_event":{"event_data":{"currentSlotLevelList":["3"],"cheerEventSlotIdxList":[1],"rewardGetInfo":"1"}}})");
    start(28);
    EXPECT_EQ(events().GetFactorySlotLevel(28, 3), -1);
    EXPECT_EQ(events().SetFactoryCheerEvent(28), -1);
    EXPECT_TRUE(events().IsGetFactoryPassReward(28, 0));
    EXPECT_FALSE(events().IsGetFactoryPassReward(28, 99));
}
