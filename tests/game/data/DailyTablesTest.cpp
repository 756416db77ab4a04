/*
 * Checks how reward rows are picked by type, slot and showing, and how a dream's names are joined.
 */
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/framework/localization/Localization.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class DailyTablesTest : public DataTest {};
} // namespace

TEST_F(DailyTablesTest, ACycleOfAttendanceDrawsFromTheFirstLine) {
    // The first line has type 1, so row 2 is left out of slot 1. Row 5 is not shown, so the last
    // slot is 2 and not 3.
    GivenRows<AttendanceNormalRewardData> rows("id,type,slot,showing\n1,1,1,1\n2,2,1,1\n3,1,1,1\n4,1,2,1\n5,1,3,0\n");
    EXPECT_EQ(ids(data.GetAttendanceNormalRewardDatas(1)), "1 3");
    EXPECT_EQ(data.GetAttendanceNormalRewardData(2)->id, 2);
    EXPECT_EQ(data.GetAttendanceNormalRewardEndSlotIdx(), 2);
}

TEST_F(DailyTablesTest, ADreamNamesAllWhoAreInIt) {
    Localization::Instance().Init();
    DreamPictureData dream;
    dream.local_catname1 = "traveler_local_name_1";
    EXPECT_EQ(dream.GetLocalCatName().text(), "Amber");
    // A second name is added after a comma; while it is empty, the first stands alone.
    dream.local_catname2 = "traveler_local_name_5";
    EXPECT_EQ(dream.GetLocalCatName().text(), "Amber, Minna");
}
