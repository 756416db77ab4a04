/*
 * Checks the rules for quests, packages and saved quest states through the event controller,
 * without a screen. A second start with the same id loads the same run again, because the run
 * number is made from the id alone, so what was saved has to come back. Most tests shift a time or
 * a count by hand and then ask the controller again.
 */
#include "game/data/tables/EventQuestData.h"
#include "game/data/tables/ShopData.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/events/EventsTest.h"

// What all games of the events share.

static constexpr int board = 26;

TEST_F(EventsTest, AQuestPaysOnceAndIsStillPaidAfterTheNextLoad) {
    start(board);
    EventQuestElement& quest = *events().GetCurrentEventQuests(board).front();
    const auto reward = EventController::QuestRewardOf(quest.QuestId(), false);
    const int before = Events::materialOf(board);
    events().GetEventQuestReward(quest, false);
    EXPECT_EQ(Events::materialOf(board), before) << "it is not done yet";

    // Completes the quest at once; of the two claims that follow only one may pay.
    quest.UpdateQuest(quest.MaxCount(), 0, false);
    for (int tap = 0; tap < 2; tap++) events().GetEventQuestReward(quest, false);
    EXPECT_EQ(Events::materialOf(board), before + reward.rewardAmount);

    start(board);
    EXPECT_TRUE(events().GetCurrentEventQuests(board).front()->IsRewardComplete());
}

TEST_F(EventsTest, OnlyFreeQuestsStartTheWaitForTheNextFreeOnes) {
    start(board);
    const double pause = events().GetEventConstantData(board)->quest_cooltime;
    EXPECT_NEAR(events().GetEventQuestRefreshRemainTime(board), pause, 1);
    // Moves the last refresh back until 100 seconds of the wait are left. A deal with false as its
    // third argument must keep those 100, and one with true starts the full wait again.
    events().GetEventLocalData(board)->refreshLastUpdate -= pause - 100;
    events().SetNewEventQuest(board, 3, false, true);
    EXPECT_NEAR(events().GetEventQuestRefreshRemainTime(board), 100, 1);
    events().SetNewEventQuest(board, 3, true, true);
    EXPECT_NEAR(events().GetEventQuestRefreshRemainTime(board), pause, 1);
}

TEST_F(EventsTest, PackagesGoBeforeTheEventAndLettersWithTheirTraveler) {
    constexpr double lastMinutes = 600;
    // Thirty seconds before the last ten minutes begin, so both packages are still offered; the
    // start with 599 seconds falls inside them.
    start(board, lastMinutes + 30);
    const int dice = events().GetEventPackageId(board, 0), letter = events().GetEventPackageId(board, 1);
    ASSERT_TRUE(dice != -1 && letter != -1);
    Events::changeItem(events().GetEventData(board)->reward_id1, 1);
    EXPECT_EQ(events().GetEventPackageId(board, 0), dice);
    EXPECT_EQ(events().GetEventPackageId(board, 1), -1) << "the player has its ticket";
    LocalUserInfo::Instance()->BuyPackageItem(dice, board);
    EXPECT_EQ(events().GetEventPackageId(board, 0), dice) << "it can be bought again";

    start(board, lastMinutes - 1);
    EXPECT_TRUE(events().IsSpecificEventOn(board));
    EXPECT_EQ(events().GetEventPackageId(board, 0), -1);
}

TEST_F(EventsTest, QuestsStayAsTheyWereInEachGame) {
    for (const CSVData::EventData* event : Events::tables().EventData()) {
        if (!EventGame::of(event->type).hasQuests()) continue;
        SCOPED_TRACE(event->id);
        start(event->id);
        // Claims one quest, so that the saved state differs from a fresh deal.
        events().GetCurrentEventQuests(event->id).front()->GetRewardQuest();
        Events::save(event->id);
        // A copy, since the next start loads the event anew.
        const std::vector<std::string> quests = Events::running(event->id)->questEntries();
        start(event->id);
        EXPECT_EQ(Events::running(event->id)->questEntries(), quests);
    }
}
