/*
 * Checks the tool that tests tables against rules written as text. The fixture builds small tables
 * with known faults, and faults() wraps a single rule in a rule file, runs findFaults and shortens
 * the messages. The cases then compare the complete list of messages, so a missing, extra or
 * reordered one fails. Rules that can't be understood and text files with uneven rows have tests
 * of their own.
 */
#include "tools/tables/TableRules.h"

#include "game/data/tables/EventGameBoardData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/QuestData.h"
#include "game/data/tables/TravelerData.h"

#include <gtest/gtest.h>

using namespace CSVData;

namespace {

class TableRulesTest : public testing::Test {
protected:
    // Keyed by the table name that the rules use, so a rule can also look into other tables.
    TableSet tables;
    // The texts, sprites and templates that exist, in this order. The sprite is in lower case
    // while the table says CharacterIcon, and the two must still match.
    NamedContent named{{"name_pim"}, {"charactericon/fox"}, {"travelers/fox"}};

    /// Tables with one fault for each kind of rule.
    TableRulesTest() {
        add<QuestData>("id,quest_type,condition_id,condition_count,reward_type,reward_id\n"
                       "1,TravelAreaOpen,2,5,InviteTraveler,1\n"
                       "2,TravelAreaOpen,2,0,InviteTraveler,7\n"
                       "4,HappyLevel,-1,9,Ruby,0\n");
        // Row 7 is hidden and must count for nothing: a reward_id of 7 finds no traveler, and its
        // like_tag 9, which is no quest id, isn't reported. Row 2 lacks an icon name, which a
        // plain sprite rule reports and one with 'or none' accepts.
        add<TravelerData>("id,order,local_name,ui_icon_path,ui_icon_name,assets_bundle,prefab,grade,like_tag,showing\n"
                          "1,3,name_pim,CharacterIcon,fox,travelers,fox,Normal,1;4,1\n"
                          "2,2,name_otto,CharacterIcon,,travelers,owl,Vip,,1\n"
                          "7,9,,,,,,Normal,9,0\n");
        // A step is a cell and its position on the path. A board of 2 by 2 has the cells 0 to 3,
        // so 4_2 in board 2 names a cell that isn't there. It also repeats position 2, which
        // leaves position 3 of the 3 missing. Board 1 shows that the steps may stand in any order.
        add<EventGameBoardData>("id,max_length,size_x,size_y,path\n"
                                "1,3,2,2,2_3;0_1;1_2\n"
                                "2,3,2,2,0_1;1_2;4_2\n"
                                "3,2,2,2,0_1;x_2\n");
        // Season 30 writes the same day in two notations, and an end on the day of the start is
        // allowed. In 31 the month would be 26, and 32 ends a day before it starts.
        add<EventSeasonData>("event_id,event_start_time,event_end_time\n"
                             "30,1/5/2026,2026-01-05\n"
                             "31,2/2/2026,26/2/2026\n"
                             "32,2/2/2026,1/2/2026\n");
    }
    template <class Row> void add(std::string_view csv) {
        // The same name serves as the key in tables and as the file name in the messages, which
        // faults() relies on to cut it off.
        const std::string& name = Row::fields().name;
        tables.emplace(name, TableRows("tables/" + name + ".csv", valueType<Row>(), csv));
    }

    /// The faults that the lines find in a table, without the name of its file.
    std::vector<std::string> faults(const std::string& table, const std::string& rule) {
        auto all = findFaults(tables,
                              {{"some.txt", "# A rule\n" + table + "\n    " + rule + "\n"},
                               {"these-kinds.txt", "kind InviteTraveler in TravelerData\n"}},
                              named);
        for (std::string& fault : all) {
            std::string file = "tables/" + table + ".csv:";
            // What remains starts with the line number. A fault in the rule itself begins with
            // some.txt and keeps its file name.
            if (fault.starts_with(file)) fault.erase(0, file.size());
        }
        return all;
    }
};

} // namespace

TEST_F(TableRulesTest, FindWhatIsBroken) {
    struct Case {
        const char *table, *rule;
        // Compared in order. An empty list means that the rule holds.
        std::vector<std::string> faults;
    };
    // A condition after 'if' picks the rows to check, and 'per' starts afresh for each value:
    // quest 4 is the first HappyLevel, so its id should be 1 and not 3. 'rises' needs a greater
    // value, while 'sorted' only forbids a smaller one. 'covers' compares a sum with a number of
    // rows: without quest 1 the condition ids 2 and -1 make 1, but two travelers are shown.
    // '1..id' looks up each number up to the id, so quest 4 reports both 3 and 4.
    const Case cases[] = {
        {"QuestData", "id unique", {}},
        {"QuestData", "quest_type/condition_id unique", {"3: quest_type/condition_id: line 2 has the same"}},
        {"QuestData", "reward_type alike", {"4: reward_type: line 2 has another"}},
        {"QuestData", "reward_type alike per id", {}},
        {"QuestData", "id counts from 1", {"4: id: it should be 3"}},
        {"QuestData", "id counts from 1 per quest_type", {"4: id: it should be 1"}},
        {"QuestData", "condition_count rises", {"3: condition_count: it isn't more than in the row before"}},
        {"QuestData", "condition_count sorted", {"3: condition_count: it is less than in the row before"}},
        {"QuestData", "condition_id sorted if quest_type=TravelAreaOpen", {}},
        {"QuestData",
         "condition_count from 1 to 5",
         {"3: condition_count: it is less than 1", "4: condition_count: it is more than 5"}},
        {"QuestData",
         "condition_id from 0 to condition_count if quest_type=TravelAreaOpen",
         {"3: condition_id: it is more than condition_count"}},
        {"QuestData", "reward_type only InviteTraveler", {"4: reward_type: Ruby isn't allowed here"}},
        {"TravelerData", "prefab from 1 if id=1", {"2: prefab: 'fox' is no number"}},
        {"QuestData", "condition_count weighs", {}},
        {"QuestData", "condition_count weighs per id", {"3: condition_count: no weight is above 0"}},
        {"QuestData", "condition_id weighs", {"4: condition_id: a weight is below 0"}},
        {"QuestData", "condition_id covers TravelerData grade=Normal if id=1", {}},
        {"QuestData",
         "id in TravelerData:grade=Normal if id!=4",
         {"3: id: there is no 2 in TravelerData:grade=Normal"}},
        {"QuestData",
         "condition_id covers TravelerData if id!=1",
         {"3: condition_id: together they are 1, and TravelerData has 2"}},
        {"QuestData", "id/condition_id differ", {"3: id/condition_id: 2 is there twice"}},
        {"QuestData", "condition_count square if id!=2", {"2: condition_count: it is no square number"}},
        {"QuestData", "reward_id by reward_type", {"3: reward_id: there is no 7 in TravelerData"}},
        {"QuestData", "reward_id is InviteTraveler or none", {"3: reward_id: there is no 7 in TravelerData"}},
        {"QuestData",
         "id/=Vip in TravelerData.id/grade if id=1",
         {"2: id/=Vip: there is no 1/1 in TravelerData.id/grade"}},
        {"QuestData",
         "1..id in TravelerData",
         {"4: 1..id: there is no 3 in TravelerData", "4: 1..id: there is no 4 in TravelerData"}},
        {"QuestData", "has id=4 reward_type=Ruby", {}},
        {"QuestData", "has id=4 reward_type=Gold", {"2: there is no row with id=4 reward_type=Gold"}},
        {"QuestData", "has 2 rows per quest_type", {"4: there are fewer than 2"}},
        {"TravelerData", "like_tag in QuestData", {}},
        {"TravelerData", "like_tag in EventGameBoardData", {"2: like_tag: there is no 4 in EventGameBoardData"}},
        {"TravelerData", "local_name text", {"3: local_name: there is no text 'name_otto'"}},
        {"TravelerData",
         "ui_icon_path/ui_icon_name sprite",
         {"3: ui_icon_path/ui_icon_name: there is no sprite 'CharacterIcon/'"}},
        {"TravelerData", "ui_icon_path/ui_icon_name sprite or none", {}},
        {"TravelerData",
         "assets_bundle/prefab template",
         {"3: assets_bundle/prefab: there is no template 'travelers/owl'"}},
        {"EventGameBoardData",
         "path board",
         {"3: path: there is no cell 4", "3: path: it lacks position 3", "4: path: 'x' is no number"}},
        {"EventSeasonData",
         "event_start_time/event_end_time date",
         {"3: event_start_time/event_end_time: '26/2/2026' is no date",
          "4: event_start_time/event_end_time: 1/2/2026 is too early"}},
    };
    // Each rule runs by itself, so its messages can't mix with those of another.
    for (const Case& c : cases) EXPECT_EQ(faults(c.table, c.rule), c.faults) << c.rule;
}

TEST_F(TableRulesTest, ARuleThatSaysNothingIsAFaultItself) {
    // The message points to the rule's line and not to a table row, because a misspelt rule that
    // was skipped would look like one that holds.
    for (auto [rule, reason] : {std::pair("id uniqe", "it says nothing that can be checked"),
                                {"number unique", "QuestData has no column number"},
                                {"id in QuestDatas", "there is no table QuestDatas"},
                                {"id from", "a word is missing"},
                                {"id is Gem", "there is no kind Gem"},
                                {"id unique if reward_type=Gem", "'Gem' is no E_RewardType"}})
        EXPECT_EQ(faults("QuestData", rule), std::vector{std::string("some.txt:3: ") + reason}) << rule;
}

TEST_F(TableRulesTest, TextsHaveACellForEachLanguage) {
    // The header sets the number at 4 cells. An empty last cell counts, a quoted comma doesn't
    // split, and the blank line is skipped but still numbered. The comma in the milk row isn't
    // quoted and makes 5 cells, the rain row ends early, and the open quote in the last row
    // swallows a comma and leaves 3.
    const char* texts = "note,key,en,de\n"
                        ",tea,Tea,Tee\n"
                        ",url,https://fernhollow.example,\r\n"
                        "\n"
                        ",cake,\"Cake, and more\",Kuchen\n"
                        ",milk,Milk, please,Milch\n"
                        ",rain,Rain\n"
                        ",open,\"Open,Offen\n";
    EXPECT_EQ(findUnevenRows("texts/a.csv", texts),
              (std::vector<std::string>{"texts/a.csv:6: has 5 cells, not 4", "texts/a.csv:7: has 3 cells, not 4",
                                        "texts/a.csv:8: has 3 cells, not 4"}));
}
