/*
 * Tests the planned calendar first, then how the controller loads events from replies that are
 * broken, late or about another run. A reply has to be put in place before Init asks for it, and
 * the results are read once loading is over. Restarts and skipped clocks separate what was kept on
 * the player's side from what the server answered. Items, gold and progress are compared to see
 * that nothing is lost, paid twice or carried into the next run.
 */
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventSeasonData.h"
#include "server/Plans.h"
#include "tests/game/events/EventsTest.h"

#include <set>

TEST(EventCalendarTest, HasTwoEventsAndASeasonOnEachDayOfTenYears) {
    constexpr double day = 86400;
    server::Plans plans = server::Plans::read();
    // Half-day steps look at each day twice, so a gap or an overlap of half a day is noticed too.
    for (double time = *parseDate("2026-12-01"); time < *parseDate("2037-01-01"); time += day / 2) {
        std::set<int> buttons;
        // Inserting a button that is already in the set fails, which is how two things at once on
        // one button are found.
        for (auto& event : plans.events)
            if (event.type == 0 && event.current(time))
                ASSERT_TRUE(buttons.insert(Events::tables().GetEventData(event.event_id)->btnIdx).second)
                    << event.event_id << " begins while another has its button, on " << server::dateText(time);
        for (auto& season : plans.seasons) {
            double start = *parseDate(season.event_start_time);
            // Folds the time into the season's repeating period and compares it with how long the
            // shop is open. With a period of 30 days and a shop open for 25, day 40 becomes day 10
            // and counts, while day 57 becomes day 27 and does not.
            if (std::fmod(time - start, season.repeat_days * day) < *parseDate(season.shop_end_time) - start)
                ASSERT_TRUE(buttons.insert(Events::tables().GetEventData(season.event_id)->btnIdx).second);
        }
        // Two events and one season, each on its own button.
        ASSERT_EQ(buttons.size(), 3u) << server::dateText(time);
    }
}

TEST_F(EventsTest, RepliesThatAreNotWholeTakeNothing) {
    // Belongings that a load could clear away if it took a bad reply for the news that their event
    // or season is over.
    inventory().AddItem(90252, 7, false);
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
    // Each pass spoils the schedule and the season together. Loading must still come to an end,
    // with the items and tokens untouched.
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
        // The schedule itself is whole and the event is current, so only the player's progress is
        // missing. The event must then stay off, as starting it from nothing could replace what
        // was reached before.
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
    // After this the reward and its 50 materials can only come from what was kept on the player's
    // side, since the server took none of it.
    restart();
    start(26);
    EXPECT_EQ(events().GetZodiacStarRewardCount(26, 1), 1);
    EXPECT_EQ(Events::materialOf(26), 50);
}

TEST_F(EventsTest, AnEventThatEndsPaysNothingButGoldForItsMaterialsOnce) {
    for (auto* row : Events::tables().EventData())
        for (bool isPlaying : {true, false}) {
            if (row->type == Event_Game_Type::Token || row->type == Event_Game_Type::Exploration) continue;
            SCOPED_TRACE(fmt::format("{}, {}", row->id, isPlaying));
            start(row->id, 600);
            CurrentEventInfo& event = *events().GetRunningEvent(row->id);
            // Finished but unclaimed quests and a high score leave plenty that could be paid by
            // mistake when the event ends.
            for (auto& quest : event.eventQuestList)
                quest->UpdateQuest(quest->MaxCount(), quest->QuestConditionId(), false);
            event.localEventData->eventDecoPoint = "1000";
            events().UpdateEventInfo(row->id);
            // The refund is counted in seconds of income: 100 pieces with a scale of 60 are worth
            // 6000 times the gold per second. The count is read after the change, so pieces held
            // before are included.
            BigInteger seconds;
            for (auto* material : Events::tables().EventMaterialDatas()) {
                if (material->linked_event_id != row->id) continue;
                Events::changeItem(material->id, 100);
                seconds += BigInteger(inventory().GetItemCount(material->id)) * material->refund_gold_scale;
            }
            // Empties the log, so that the check at the end sees only what came after the event
            // was over.
            itemLog();
            const BigInteger gold = money().GetTotalGold(), rubies = money().GetTotalRuby();

            if (!isPlaying) restart();
            // The event lasts 600 seconds, so it is over now. It ends either under a running game,
            // which notices in Execute, or during an absence, which is noticed by the next Init.
            clocks().skip(700);
            spoil("get_event", R"({"event_info":[]})");
            isPlaying ? events().Execute(0) : events().Init();
            while (events().IsLoading()) wait(1);
            UIManager& screens = UIManager::Instance();
            ASSERT_TRUE(screens.IsActivated(E_UIType::RefundEventMaterialUI));
            // The first look closes the refund and loads the ended run again; the second proves
            // that this brought no more gold.
            for (int look = 0; look < 2; look++) {
                if (screens.IsActivated(E_UIType::RefundEventMaterialUI))
                    screens.GetUI(E_UIType::RefundEventMaterialUI)->Close();
                EXPECT_EQ(money().GetTotalGold(), gold + seconds * money().GetGoldPerSecond());
                load(row->id, -100);
            }
            EXPECT_EQ(money().GetTotalRuby(), rubies);
            EXPECT_TRUE(itemLog().empty());
            EXPECT_EQ(Events::materialOf(row->id), 0);
        }
}

TEST_F(EventsTest, WhatIsLeftOfARunOpensNothingInTheNext) {
    constexpr int sail = 8, threads = 90081;
    start(sail, 600);
    Events::changeItem(threads, 40);
    const BigInteger gold = money().GetTotalGold();
    for (int look = 0; look < 2; look++) {
        // Another run number for the same event, so this is a new run and not a reload. At the
        // first look the 40 threads must have turned into gold, and at the second the 3 given in
        // the new run must still be there: 3 * 0, then 3 * 1.
        load(sail, 600, 2);
        EXPECT_EQ(Events::materialOf(sail), 3 * look);
        EXPECT_GT(money().GetTotalGold(), gold);
        if (look == 0) Events::changeItem(threads, 3);
        restart();
    }
}

TEST_F(EventsTest, RecordsThatMakeNoSenseAreSetUpAnew) {
    // Entries with an unknown quest, missing parts or numbers out of range; a full set of 16
    // quests has to replace them.
    spoil("user_event/get_user_event", R"({"user_event":{"event_data":{"bingoQuestInfoList":["9999_0_0","x"],)"
                                       R"("bingoLineCheckList":["7_-3_-1"],"bingoRewardGetInfoList":["_"]}}})");
    start(8);
    EXPECT_EQ(events().GetCurrentEventQuests(8).size(), 16u);
    spoil(
        "user_event/get_user_event",
        R"({"user_event":{"event_data":{"currentSlotLevelList":["3"],"cheerEventSlotIdxList":[1],"rewardGetInfo":"1"}}})");
    start(28);
    // The saved list has one slot, so index 3 lies beyond it and has to give -1 instead of being
    // read. In the same way reward 99 lies beyond the saved text and counts as not taken.
    EXPECT_EQ(events().GetFactorySlotLevel(28, 3), -1);
    EXPECT_EQ(events().SetFactoryCheerEvent(28), -1);
    EXPECT_TRUE(events().IsGetFactoryPassReward(28, 0));
    EXPECT_FALSE(events().IsGetFactoryPassReward(28, 99));
}
