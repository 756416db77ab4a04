/*
 * Searches a list of records by one or two of their members, and checks that records keep their
 * place in memory while the list changes.
 */
#include "engine/fields/RecordList.h"

#include "engine/fields/Fields.h"
#include "engine/fields/Json.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Item {
    int id = 0, event = 0, count = 0;
    FIELDS(Item, id, event, count)
};

} // namespace

TEST(RecordList, FindsRecordsByTheirColumns) {
    RecordList<Item> items{{1, 1, 10}, {1, 2, 20}, {3, 2, 30}};
    EXPECT_EQ(items.find(&Item::id, 1)->count, 10) << "the first one";
    EXPECT_EQ(items.find(&Item::id, 1, &Item::event, 2)->count, 20);
    EXPECT_FALSE(items.find(&Item::id, 3, &Item::event, 1));

    // The record itself is returned, not a copy.
    EXPECT_EQ(&items.findOrAdd(&Item::id, 3), &items[2]);
    // A record that is added gets the values it was searched by, here 4 and 5.
    items.findOrAdd(&Item::id, 4, &Item::event, 5).count = 40;
    // Removes just the first match: the other record with id 1 is still in the JSON below.
    EXPECT_TRUE(items.remove(&Item::id, 1));
    EXPECT_FALSE(items.remove(&Item::id, 9));
    const char* json = R"([{"id":1,"event":2,"count":20},{"id":3,"event":2,"count":30},{"id":4,"event":5,"count":40}])";
    EXPECT_EQ(toJson(items), json);
    EXPECT_EQ(toJson(fromJson<RecordList<Item>>(Json::parse(json))), json);
}

TEST(RecordList, WhoeverHoldsARecordIsSafe) {
    RecordList<Item> items{{1}, {2}, {3}};
    // These references have to stay valid through 96 additions, the removal of one record and the
    // emptying of the list, which a plain vector would not grant.
    Item &second = items[1], &third = items[2];
    for (int id = 4; id < 100; id++) items.push_back({id});
    items.remove(&Item::id, 2);
    third.count = 30;
    second.count = 20; // which nobody sees
    EXPECT_EQ(items.find(&Item::id, 3)->count, 30);
    items = {};
    third.count = 31;
    EXPECT_TRUE(items.empty());
}
