/*
 * Follows the records of running events, puzzle events and explorations as texts from the server
 * and the passing of time change them. References taken early are kept through later calls on
 * purpose, since other code may hold them just as long. Broken texts and unknown ids are part of
 * the same sequences, so each step starts from what the one before has left.
 */
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventData.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {
class SavedEventsTest : public StateTest {};
} // namespace

TEST_F(SavedEventsTest, TheRecordOfAnEventStaysWhereItIs) {
    GivenRows<EventData> rows("id,showing,type\n1,1,GameBoard\n2,1,Monopoly\n3,1,Token\n");
    player.AddServerEventData(50, 1, "");
    // The cast is unchecked and relies on the table: event 1 is a GameBoard, whose record has this
    // type. The reference is used to the end of the test, so later updates must fill this same
    // object instead of making a new one.
    auto& board = static_cast<DataObject::EventTypeAdvantureData&>(*player.StartEvent(50, 1));
    EXPECT_TRUE(board.isEventOn);
    EXPECT_EQ(board.currentBoardStageId, "-1");

    player.AddServerEventData(51, 2, R"({"currentBoardId":"4"})");
    // The eventId 77 in the text must not move the record: it is still found under 50 and 1.
    player.AddServerEventData(50, 1, R"({"eventId":77,"currentBoardId":"9","currentGrade":[]})");
    EXPECT_EQ(board.currentBoardId, "9");
    EXPECT_EQ(player.StartEvent(50, 1).get(), &board) << "whatever ids the text has";
    player.AddServerEventData(50, 1, "no record");
    EXPECT_EQ(board.currentBoardId, "1") << "begins anew";

    // Event 3 is in the table, but its type Token has no such record, and 99 is not in the table
    // at all.
    for (int id : {3, 99}) {
        player.AddServerEventData(50, id, "");
        EXPECT_FALSE(player.StartEvent(50, id));
    }
    player.DeleteAll();
    EXPECT_EQ(player.StartEvent(50, 1).get(), &board) << "the event goes on without a save";
    // Unlike DeleteAll(), this drops the records of events, so board must not be used after it.
    player.BeginAnew();
    EXPECT_FALSE(player.StartEvent(51, 2));
}

TEST_F(SavedEventsTest, PuzzleEventsAreTakenAsTheServerHasThem) {
    // The record is found under the 1 given here and not under the 9 in the text. Of the two "-1"
    // the one in front goes and the one behind "3" stays.
    auto& puzzle = player.AddLocalPersonalEventData(5, 1, R"({"id":9,"puzzleInfoList":["-1","3","-1"],"tryCount":2})");
    EXPECT_EQ(player.GetLocalPersonalEventData(1).get(), &puzzle);
    EXPECT_EQ(puzzle.puzzleInfoList, (std::vector<std::string>{"3", "-1"}));
    EXPECT_TRUE(player.IsAnyPlayedPersonalEventInfo());
    // The second count for the same grade replaces the first, so there is one entry and not two.
    for (int count : {4, 6}) player.UpdateFixedEpicCount(puzzle, 2, count);
    EXPECT_EQ(puzzle.fixedEpicCounts.size(), 1u);

    GivenRows<ConstantData> constants("field,value\npersonal_event_max_openboxpoint,100\n");
    // Using a box takes 100 points and raises the second number by one: "250_0" becomes "150_1".
    // With 99 points, or with a text that cannot be read, nothing changes.
    for (auto [before, after] : {std::array{"250_0", "150_1"}, {"99_0", "99_0"}, {"damaged", "damaged"}}) {
        player.User.openBoxPointInfo = before;
        player.UseLocalPersonalOpenBoxPoint();
        EXPECT_EQ(player.User.openBoxPointInfo, after);
    }
    // The text is still "damaged" from the last case, so adding points has to begin at zero.
    player.AddLocalPersonalOpenBoxPoint(5);
    EXPECT_EQ(player.User.openBoxPointInfo, "5_0");
}

TEST_F(SavedEventsTest, TravelersExploreAndTire) {
    player.Traveler.Travelers = {{.id = 1}, {.id = 2}};
    player.StartExploration({player.GetLocalTravelerData(1), player.GetLocalTravelerData(2)}, 7, 10, 600, 100);
    EXPECT_TRUE(player.IsExploration(7));
    EXPECT_FALSE(player.ExplorationTimeOver(7));
    // Moves the end far into the past, much further than the 600 seconds the exploration takes.
    player.AddRemainTime(7, -2147483647);
    EXPECT_TRUE(player.ExplorationTimeOver(7));

    player.EndExploration(player.GetLocalTravelerExplorationDatas(7), 7, 100);
    EXPECT_FALSE(player.ExplorationTimeOver(7));
    // The largest double stands for an end that never comes, so an area where nobody explores is
    // never over.
    EXPECT_EQ(player.GetExplorationEndTime(7), 1.7976931348623157e308);
    double since = player.GettLocalTravelerExplorationData(1)->lastFatigueTime;
    clocks().skip(100);
    player.StartExploration({player.GetLocalTravelerData(1)}, 7, 10, 600, 100);
    // Each of the two starts adds the 10 it was given, while the time of the first one is kept.
    EXPECT_EQ(player.GettLocalTravelerExplorationData(1)->travelerFatigue, 20);
    EXPECT_EQ(player.GettLocalTravelerExplorationData(1)->lastFatigueTime, since);
    EXPECT_EQ(player.GetLocalTravelerExplorationDatas(7).size(), 1u);
    EXPECT_EQ(player.ExplorationDatas.ExplorationDatas[0].clearCnt, 1);

    // Area 99 has no exploration, and neither call may add an entry for it.
    player.AddRemainTime(99, 5);
    player.EndExploration({}, 99, 100);
    EXPECT_EQ(player.ExplorationDatas.ExplorationDatas.size(), 1u);
}
