/*
 * Checks the reading of table files and the choice between shown and hidden rows. Readers get a
 * function that hands out the row to fill, so the tests decide where rows are kept: one reused
 * object, a list of owned rows or the game's table through GivenRows. Errors in a file arrive as
 * exceptions whose text names file, line and field.
 */
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "tests/game/data/DataTest.h"
#include "tools/tables/RowTypes.h"

using namespace CSVData;

namespace {

class TableTest : public DataTest {};

/// What reading a table of areas says about it.
std::string complaint(std::string_view csv) {
    TravelAreaData row;
    try {
        // The same row is filled again for each line, since only the message matters here. The
        // name is just what the messages quote.
        TableFile::readCsv("tables/TravelAreaData.csv", csv, TravelAreaData::fields(), [&] { return &row; });
        return "";
    } catch (const Error& error) {
        return error.what();
    }
}

} // namespace

TEST_F(TableTest, EveryTableOfTheGameHasRows) {
    // A table added or removed changes this number, which has to be adjusted with it.
    EXPECT_EQ(rowTypes().size(), 127);
    for (const ValueType* type : rowTypes()) {
        // The row types are known only at run time, so the rows are held as void. When the vector
        // grows it moves the pointers and not the rows, so an address handed to the reader stays
        // valid.
        std::vector<std::shared_ptr<void>> rows;
        TableFile::readPacked(type->record().name, type->record(),
                              [&] { return rows.emplace_back(type->make()).get(); });
        EXPECT_FALSE(rows.empty()) << type->record().name;
    }
}

TEST_F(TableTest, RowsThatAreSwitchedOffAreFoundOnlyAmongAll) {
    GivenRows<TravelAreaData> rows("id,showing\n1,1\n2,0\n3,2\n4,1\n");
    // Rows 1 and 4 are left: a row is served only if showing is exactly 1, and the 2 in row 3
    // doesn't count.
    EXPECT_EQ(data.TravelAreaDataDic().size(), 2);
    EXPECT_EQ(data.TravelAreaAllDataDic().size(), 4);
    EXPECT_EQ(data.GetTravelAreaData(2), nullptr);
    EXPECT_EQ(data.GetTravelAreaDataInAll(2)->id, 2);
    EXPECT_EQ(data.GetTravelAreaData(4), data.GetTravelAreaDataInAll(4)) << "one row, whoever asks";
    EXPECT_EQ(data.GetTravelAreaDataInAll(9), nullptr);
}

TEST_F(TableTest, AServedRowComesBeforeAHiddenOneOfTheSameId) {
    GivenRows<TravelerData> rows("id,order,showing\n7,1,0\n7,2,1\n8,3,0\n");
    // The hidden row of id 7 comes first in the file, so taking the first match would give an
    // order of 1. Id 8 has no shown row, and its hidden one is found.
    EXPECT_EQ(data.GetTravelerDataInAll(7)->order, 2);
    EXPECT_EQ(data.GetTravelerDataInAll(8)->order, 3);
}

TEST(TableFileTest, SaysWhatIsWrongInAFile) {
    const std::pair<const char*, const char*> cases[] = {
        {"id,local_name\n1,a\n\n2,\"b,\nc\"\n", ""},
        {"", "tables/TravelAreaData.csv:1: header: there is none"},
        {"id,name\n1,a\n", "tables/TravelAreaData.csv:2: name: there is no such field"},
        {"id,place_id\n1,1\n\n2\n", "tables/TravelAreaData.csv:4: row: it has not as many cells as the header"},
        {"id,place_id\n1,1\n2,pond\n", "tables/TravelAreaData.csv:3: place_id: 'pond' is no whole number"},
        {"id,showing\n1,300\n", "tables/TravelAreaData.csv:2: showing: 300 is out of range for a whole number"},
        {"id,reward_type_1\n1,Gems\n", "tables/TravelAreaData.csv:2: reward_type_1: 'Gems' is no E_RewardType"},
    };
    for (const auto& [csv, expected] : cases) EXPECT_EQ(complaint(csv), expected) << csv;
}

TEST(TableFileTest, OneRecordListsItsFields) {
    DreamPictureConstantData row;
    auto lines =
        TableFile::readCsv("DreamPictureConstantData", "field,value\nad_oneday_limit,3\nstart_dream_material_id,7\n",
                           DreamPictureConstantData::fields(), [&] { return &row; });
    // In this layout a line names a field and its value, so two lines fill a single record and the
    // result has one entry.
    EXPECT_EQ(lines.size(), 1);
    EXPECT_EQ(row.ad_oneday_limit, 3);
    EXPECT_EQ(row.start_dream_material_id, 7);
}
