/*
 * Checks how two copies of a ledger are brought together: orders that only the other copy has had
 * become owed, and adding an owed order settles it.
 */
#include "game/state/records/LedgerRecords.h"

#include <gtest/gtest.h>

using DataObject::LocalLedger;

/// In the order in which they are owed.
static std::string owedTo(const LocalLedger& kept) {
    std::string ids;
    for (const DataObject::LocalOrder& order : kept.owed) ids += order.id + " ";
    return ids;
}

TEST(LedgerRecordsTest, WhoeverKeepsOneOfTwoCopiesIsOwedWhatOnlyTheOtherHasHad) {
    LocalLedger common;
    common.AddOrder({"both", "lamp"});
    LocalLedger first = common, second = common;
    first.AddOrder({"a", "boat"});
    second.AddOrder({"b", "boat", 50});

    // Done twice to show that an order is not owed double.
    first.TakeOrdersOf(second);
    first.TakeOrdersOf(second);
    EXPECT_EQ(owedTo(first), "b ");
    EXPECT_EQ(first.owed[0].bonus, 50);
    // This copy has had "b" itself, so it does not take over the debt that first still has for it.
    LocalLedger later = second;
    later.TakeOrdersOf(first);
    EXPECT_EQ(owedTo(later), "a ") << "not what was handed over here";

    first.AddOrder(first.owed[0]);
    EXPECT_EQ(owedTo(first), "");
    second.TakeOrdersOf(first);
    EXPECT_EQ(owedTo(second), "a ") << "though it is older than the last common one";
}

TEST(LedgerRecordsTest, WhatAFullListHasForgottenDoesNotComeAgain) {
    LocalLedger kept, givenUp;
    for (LocalLedger* ledger : {&kept, &givenUp}) ledger->AddOrder({"old", "lamp"});
    // Fifty orders push "old" out of the list. The other copy has it before the common "49", so it
    // is taken as forgotten, and only "new" is owed.
    for (int i = 0; i < 50; i++) kept.AddOrder({std::to_string(i), "boat"});
    givenUp.AddOrder({"49", "boat"});
    givenUp.AddOrder({"new", "boat"});
    ASSERT_FALSE(kept.HasOrder("old"));
    kept.TakeOrdersOf(givenUp);
    EXPECT_EQ(owedTo(kept), "new ");
}
