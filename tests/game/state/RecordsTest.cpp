/*
 * Fixes the form in which records are written as JSON, since saves and the server depend on names,
 * order and rounding. Most tests build a record, write it with toJson() and compare the exact
 * text, and some read a text back first. The test of names walks through the types below
 * CloudDataHelper and compares the paths it finds with a list kept in a text file.
 */
#include "engine/fields/Json.h"
#include "game/state/records/CloudRecords.h"
#include "game/state/records/DecoRecords.h"
#include "game/state/records/ItemRecords.h"
#include "game/state/records/ShopRecords.h"
#include "game/state/records/UserRecords.h"

#include <fstream>
#include <gtest/gtest.h>
#include <set>

using namespace engine;
using namespace DataObject;

TEST(Records, AreWrittenAsEarlierVersionsAndTheServerReadThem) {
    LocalShopLimitedItem item;
    item.id = 7, item.buyCount = 2, item.expiredTime = 1.5;
    EXPECT_EQ(toJson(item), R"({"id":7,"event_id":0,"buyCount":2,"expiredTime":1.5})") << "the base comes first";

    LocalIventoryNewItemCategory marks;
    marks.category[3].list[10001] = true;
    // A dictionary is written as two lists of equal length, where the value of a key stands at the
    // same place as the key.
    const char* text = R"({"category":{"m_keys":[3],"m_values":[{"list":{"m_keys":[10001],"m_values":[true]}}]}})";
    EXPECT_EQ(toJson(marks), text);
    EXPECT_EQ(toJson(fromJson<LocalIventoryNewItemCategory>(Json::parse(text))), text);

    LocalDecoInviteTravelerInfoList invited{.inviteSlot = {true, false}};
    EXPECT_EQ(toJson(invited), R"({"inviteSlot":[true,false],"Travelers":[]})");

    std::string user = toJson(User());
    EXPECT_TRUE(user.starts_with(R"({"first_login":0,"user_idx":0,"guid":"",)")) << user;
    EXPECT_NE(user.find(R"("gold":"","heart":"","token":"0","inappCash":"0")"), std::string::npos) << user;
    EXPECT_TRUE(user.ends_with(R"("everSeePopupList":[],"tokenEventID":0})")) << user;
}

/// All that a save may hold, as "Traveler.Travelers.hlv".
static void addSavedNames(std::set<std::string>& names, const ValueType& type, const std::string& path = "") {
    // Lists and optionals add no step to the path, so a field in a list of travelers has one name,
    // whatever its place in the list.
    if (type.kind == Kind::List || type.kind == Kind::Optional) return addSavedNames(names, type.element(), path);
    if (type.kind != Kind::Record) return void(names.insert(path));
    // The fields are visited on an instance, so an empty one is made here. Only the names and
    // types are used, not the values.
    type.record().each(type.make().get(), [&](const Field& field, void*) {
        addSavedNames(names, field.type(), path + (path.empty() ? "" : ".") + std::string(field.name));
    });
}

/// Who renames a field takes from all players what they have there.
TEST(Records, EveryNameInASaveStaysKnown) {
    std::set<std::string> names, saved;
    addSavedNames(names, valueType<CloudDataHelper>());
    // The path is relative, so the tests have to run from the folder that holds "tests". If the
    // file cannot be opened, the list stays empty and the second loop fails for each name.
    std::ifstream file("tests/game/state/saved-names.txt");
    for (std::string name; std::getline(file, name);) saved.insert(name);
    for (const std::string& name : saved)
        EXPECT_TRUE(names.contains(name)) << name << " is in the saves of players, and nobody reads it any more";
    for (const std::string& name : names)
        EXPECT_TRUE(saved.contains(name)) << "add a line to saved-names.txt: " << name;
}

// With three keys and one value nobody can tell which belong together, so not even key 1 is taken.
// The dictionary must remain usable afterwards.
TEST(Records, ADamagedDictionaryHoldsNothing) {
    auto marks = fromJson<LocalInventoryItemNew>(Json::parse(R"({"list":{"m_keys":[1,2,3],"m_values":[true]}})"));
    EXPECT_EQ(marks.list.size(), 0u);
    EXPECT_EQ(marks.list.find(1), nullptr);
    marks.list[5] = true;
    EXPECT_EQ(toJson(marks), R"({"list":{"m_keys":[5],"m_values":[true]}})");
}

TEST(Records, PlacesAreRounded) {
    LocalCoordVector3 place;
    place.SetValue(1.23456f, 7.5f, 0);
    EXPECT_EQ(toJson(place), R"({"x":1.2346,"y":7.5,"z":0})");
    LocalCoordVector3Int hundredths;
    hundredths.SetValue(0.125f, 0.375f, -0.125f);
    // A half goes to the even neighbour: 12.5 becomes 12, 37.5 becomes 38 and -12.5 becomes -12.
    EXPECT_EQ(toJson(hundredths), R"({"x":12,"y":38,"z":-12})");
}

TEST(Records, PointsForAdsThatEarlierVersionsCountedAreThere) {
    DataObject::User user;
    user.savedAdPointStr = "10";
    user.adPoint = 5;
    user.shop_ad_stamp_step = "3";
    // Asked twice, as the old counts may be added only once: a second call has to give 95 again.
    for (int time = 0; time < 2; time++) EXPECT_EQ(user.newAdPoint(), 95);
}
