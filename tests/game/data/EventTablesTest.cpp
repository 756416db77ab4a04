/*
 * Checks the lookups for timed events: materials, quests, board stages, crafts, dates and the pace
 * of falling stars. Most tests put a few rows in place and ask data for them, while the puzzle
 * date and the star pace are worked out by a row object filled in directly. The two date tests
 * also change the time zone of the process, because a season's start depends on it and a puzzle's
 * date must not.
 */
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventQuestData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/EventShootingStarBalanceData.h"
#include "game/data/tables/PersonalEventData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {

class EventTablesTest : public DataTest {};

/// The clock of the device in another part of the world.
class TimeZone {
public:
    // former_ is initialized before this body runs, so it still gets the old zone.
    explicit TimeZone(const char* name) { set(name); }
    // An empty former_ means that there was no TZ, so the variable is removed again.
    ~TimeZone() { set(former_.empty() ? nullptr : former_.c_str()); }

private:
    static void set(const char* name) {
        name ? setenv("TZ", name, 1) : unsetenv("TZ");
        // A changed TZ need not reach the C library's time functions until tzset reads it.
        tzset();
    }
    // A copy is needed because setenv and unsetenv may invalidate the text that getenv points to.
    std::string former_ = getenv("TZ") ? getenv("TZ") : "";
};

} // namespace

TEST_F(EventTablesTest, AnEventHasOneMainMaterial) {
    GivenRows<EventMaterialData> materials("id,atlas,linked_event_id,main_material\n"
                                           "90001,a,1,0\n90002,b,1,1\n90003,c,1,1\n90004,d,2,0\n");
    // Two materials are marked as main, and the first in the table counts.
    EXPECT_EQ(data.GetEventMainMaterialId(1), 90002);
    EXPECT_EQ(data.GetEventMaterialDataAtlas(1), "b");
    // Event 2 has a material but no main one, which gives -1 here and an empty atlas name below.
    EXPECT_EQ(data.GetEventMainMaterialId(2), -1);
    EXPECT_EQ(data.GetEventMaterialDataAtlas(2), "");
}

TEST_F(EventTablesTest, OffersOnlyQuestsThatThePlayerCanDo) {
    GivenRows<EventQuestData> quests(
        "id,event_id,unlock_condition_type,unlock_condition_value\n"
        "1,1,None,0\n2,1,Area_Open,2\n3,1,Enviroment_Level,1\n4,1,Traveler,1\n5,2,None,0\n");
    // Quest 3 is open from the fixture's starting state, while quest 2 waits for area 2. Quest 4,
    // with its Traveler condition, stays closed in both checks.
    EXPECT_EQ(ids(data.GetAllPossibleEventQuestDatas(1)), "1 3");
    areas._lastOpenId = 2;
    EXPECT_EQ(ids(data.GetAllPossibleEventQuestDatas(1)), "1 2 3");
    EXPECT_TRUE(data.GetAllPossibleEventQuestDatas(9).empty());
}

TEST_F(EventTablesTest, BoardsBeyondTheLastStageStayOnIt) {
    GivenRows<EventGameBoardStageData> stages("id,event_id,step_min,step_max\n1,1,1,3\n2,1,3,6\n3,2,1,9\n");
    // Both stages of event 1 include step 3, and the earlier row gets it. Steps 10 and 0 lie in
    // neither range and fall to stage 2, the event's last, although step 4 to 9 would also fit the
    // row of event 2.
    for (auto [step, stage] : {std::pair(3, 1), {4, 2}, {10, 2}, {0, 2}})
        EXPECT_EQ(data.GetEventBoardStageData(1, step)->id, stage) << step;
    EXPECT_EQ(data.GetEventBoardStageData(9, 1), nullptr);
}

TEST_F(EventTablesTest, OnlySpecialRecipesClaimAnItem) {
    GivenRows<EventMagicPotCraftData> recipes(
        "id,craft_type,need_item_id_1,need_item_id_3\n"
        "1,Type_Item,20001,0\n2,Type_Traveler,20002,20001\n3,Type_Costume,20001,0\n");
    // Rows 1 and 3 need the same item but have other craft types. Row 2 names it in its third need
    // column, so the search can't stop at the first.
    EXPECT_EQ(data.GetEventCraftDataForSpecial(20001)->id, 2);
    EXPECT_EQ(data.GetEventCraftDataForSpecial(20009), nullptr);
}

TEST_F(EventTablesTest, SeasonsBeginWhenTheDeviceSaysSo) {
    auto start = [&](const char* zone) {
        // The zone is set before the rows are read and outlives them, so reading and lookup both
        // happen under it.
        TimeZone there(zone);
        GivenRows<EventSeasonData> seasons("event_id,event_start_time,event_end_time\n30,3/12/2026 09:30,3/12/2026\n");
        auto season = data.GetEventSeasonData(30);
        // A date without a time means midnight at the start of that day, so 09:30 is 9.5 hours
        // later.
        EXPECT_EQ(season->event_start_dateTime - season->event_end_dateTime, 9.5 * 3600);
        return season->event_start_dateTime;
    };
    EXPECT_EQ(start("UTC"), 1773307800);
    // TZ strings count the other way round from common usage: UTC-9 is ahead of UTC, so 09:30
    // comes nine hours earlier there.
    EXPECT_EQ(start("UTC-9"), 1773307800 - 9 * 3600) << "nine hours east";
}

TEST_F(EventTablesTest, APuzzleIsUnlockedOnADayOfTheGamesCalendar) {
    TimeZone far("UTC-9");
    PersonalEventData puzzle;
    // The month comes first: 3/12 is 12 March and 12/3 is 3 December, both at midnight UTC in
    // spite of the zone set above. A day that the month lacks, other separators, trailing words
    // and an empty text all give 0.
    for (auto [text, seconds] : {std::pair("3/12/2024", 1710201600.),
                                 {"12/3/2024", 1733184000.},
                                 {"2/30/2024", 0.},
                                 {"12.3.2024", 0.},
                                 {"3/12/2024 soon", 0.},
                                 {"", 0.}}) {
        puzzle.unlock_date = text;
        EXPECT_EQ(puzzle.GetUnlockDate(), seconds) << text;
    }
}

TEST_F(EventTablesTest, StarsFallFasterInTwoPhases) {
    EventShootingStarBalanceData pace;
    pace.shootingstar_mid_play_time = 30, pace.shootingstar_end_play_time = 90;
    pace.shootingstar_first_speed = 100, pace.shootingstar_mid_speed = 150, pace.shootingstar_end_speed = 400;
    pace.shootingstar_make_min_count = 1, pace.shootingstar_make_mid_count = 2, pace.shootingstar_make_max_count = 5;
    auto speedAt = [&](float time) {
        // The moment 30 itself still belongs to the first phase.
        bool isEnd = time > 30;
        return pace.GetSpeedAddVec(isEnd) +
               pace.GetSpeed(isEnd) * pace.GetPassedTime(time) / pace.GetStandardTime(isEnd);
    };
    // Speed grows evenly within a phase. 15 is halfway to 30 and gives 125, halfway from 100 to
    // 150; 60 is halfway from 30 to 90 and gives 275, halfway from 150 to 400.
    for (auto [time, speed] : {std::pair(0.f, 100.f), {15, 125}, {30, 150}, {60, 275}, {90, 400}})
        EXPECT_FLOAT_EQ(speedAt(time), speed) << time;
    // Both bounds can be drawn: 1 to 2 in the first phase, 2 to 5 in the second.
    EXPECT_EQ(shares([&] { return pace.GetStarMakeCnt(false); }), (std::map<int, int>{{1, 50}, {2, 50}}));
    EXPECT_EQ(shares([&] { return pace.GetStarMakeCnt(true); }),
              (std::map<int, int>{{2, 25}, {3, 25}, {4, 25}, {5, 25}}));
}
