/*
 * Checks how the daily requests of travelers are dealt, accepted, paid, exchanged and restored. A
 * test first prepares travelers, areas and, with keep(), the server's answer; load() then starts
 * the game and has the controller fetch its slots. After that items and money change through the
 * inventory and wallet, and the slots are expected to follow. TwoSlotsTest replaces the tables
 * with a few rows so that the outcome of a draw is known, while the tests on DailyRequestsTest
 * itself use the game's own tables.
 */
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestNPCPoolData.h"
#include "game/data/tables/TravelerQuestSlotData.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "tests/game/quests/QuestsTest.h"

#include <fmt/format.h>
#include <set>

namespace {

constexpr int requestedAcorn = 10001, specialTraveler = 5001;

class DailyRequestsTest : public QuestsTest {
protected:
    using State = E_DailyRequestQuestSlotState;

    DailyRequestsTest() { arrive(1); }
    void load() {
        start();
        requests.Init();
        requests.LoadDailyRequestServerData();
        wait();
    }
    /// What the server has kept of today.
    void keep(const std::string& slots) {
        // Has to come before load(), which asks for this answer. Doubled braces are single ones in
        // the result, and the time is now, so that the slots pass as today's.
        server->mishaps.add(
            "daily_quest/get_daily_quest",
            fmt::format(R"({{"daily_quest":{{"dq_data":{{"forceResetVer":1,"lastUpdateTime":{},"slots":{}}}}}}})",
                        int64_t(now()), slots));
    }
    void arrive(int id) {
        player->SaveLocalTravelerData(id, *CSVDataManager::Instance().GetTravelerData(id));
        MessageSender::Instance().TravelerInvite(id, false);
    }
    DailyRequestQuestSlot& slot(int id = 1) { return *requests.GetQuestSlot(id); }

    DailyRequestQuestController& requests = world->add<DailyRequestQuestController>();
};

class TwoSlotsTest : public DailyRequestsTest {
    GivenRows<CSVData::TravelerQuestSlotData> slots{"id,unlock_condition_value\n1,1\n2,2\n"};
    GivenRows<CSVData::TravelerQuestNPCPoolData> pool{"id,slot_id,target_traveler_id\n1,1,-1\n2,1,5001\n3,2,-1\n"};
    // Slot 1 can only draw condition 11, three acorns for 2 Dia, since 12 has a rate of 0. Slot 2
    // has two conditions of equal weight, so it has something to exchange.
    GivenRows<CSVData::TravelerQuestConditionData> conditions{
        "id,slot_id,select_rate,need_item_type_1,need_item_id_1,need_item_amount_1,reward_item_type,reward_item_"
        "amount\n"
        "11,1,1,Item,10001,3,Dia,2\n12,1,0,Item,10002,3,Dia,2\n21,2,1,GoldScale,0,10,Dia,1\n22,2,1,GoldScale,0,20,Dia,"
        "1\n"};
};

} // namespace

TEST_F(TwoSlotsTest, OnlyWhatARequestStillNeededCountsAsArrived) {
    load();
    std::vector<int> arrivals;
    requests.onArrival.add({&requests, [&](int slotId) { arrivals.push_back(slotId); }});
    inventory().AddItem(requestedAcorn, 2, false);
    inventory().RemoveItem(requestedAcorn, 1);
    inventory().AddItem(requestedAcorn + 1, 1, false);
    EXPECT_EQ(arrivals, std::vector{1}) << "neither what went nor what nobody asked for";
    // One acorn of three is left, so these five are still needed and count as one arrival. The
    // next finds six and is not.
    inventory().AddItem(requestedAcorn, 5, false);
    inventory().AddItem(requestedAcorn, 1, false);
    EXPECT_EQ(arrivals, (std::vector{1, 1})) << "nor more than enough";
}

TEST_F(TwoSlotsTest, TwoTravelersAreServedEachWithNeedsOfItsOwn) {
    load();
    inventory().AddItem(requestedAcorn, 5, false);
    EXPECT_FALSE(slot().IsClearQuest()) << "not before it is accepted";
    slot().ConfirmQuest();
    // The second call must pay nothing: 2 Dia are earned once, and three of the five acorns are
    // taken.
    for (int i = 0; i < 2; i++) slot().GetReward();
    EXPECT_EQ(money().GetTotalDia(), 2);
    // The slot's other traveler has not arrived yet, so it stays empty until then.
    EXPECT_EQ(slot().QuestSlotState(), State::Empty);

    arrive(specialTraveler);
    EXPECT_EQ(slot().TravelerId(), specialTraveler);
    slot().ConfirmQuest();
    // The first traveler left two acorns and three are needed, so nothing may be carried over from
    // the request that was paid.
    EXPECT_FALSE(slot().IsClearQuest());
    inventory().AddItem(requestedAcorn, 1, false);
    EXPECT_EQ(requests.GetClearDailyQuest(), &slot());
    slot().GetReward();
    // Confirming a finished request must not open it again.
    slot().ConfirmQuest();
    EXPECT_EQ(slot().QuestSlotState(), State::QuestComplete);
    EXPECT_EQ(inventory().GetItemCount(requestedAcorn), 0);
    EXPECT_EQ(money().GetTotalDia(), 4);
}

TEST_F(TwoSlotsTest, ASlotThatOpensDuringTheDayHasItsTravelerAndCanBeExchanged) {
    arrive(2);
    load();
    EXPECT_EQ(slot(2).QuestSlotState(), State::NotOpen);
    // The area alone is not enough for the controller to notice; the message after it makes the
    // slot open.
    openArea(2, 1);
    MessageSender::Instance().TravelOpen(2);
    ASSERT_EQ(slot(2).QuestSlotState(), State::WaitConfirm);
    EXPECT_NE(slot(2).TravelerId(), slot(1).TravelerId());

    int fee = CSVDataManager::Instance().constantData().traveler_quest_slot_reset_fee, before = slot(2).ConditionId();
    money().UseRuby(money().GetTotalRuby(), true);
    // Enough for two exchanges, so that a second one would not fail merely for lack of rubies.
    money().AddFreeRuby(2 * fee, true);
    for (int id : {1, 2}) {
        slot(id).ConfirmQuest();
        // Slot 1 has nothing to change to and pays nothing. Slot 2 pays for the first tap alone,
        // so one of the two fees is left.
        for (int taps = 0; taps < 2; taps++) requests.ResetQuest(&slot(id));
    }
    EXPECT_EQ(slot(1).QuestSlotState(), State::QuestProgress) << "it has nothing else of any weight";
    EXPECT_NE(slot(2).ConditionId(), before);
    EXPECT_EQ(money().GetTotalRuby(), fee);
}

TEST_F(TwoSlotsTest, NonsenseFromTheServerIsDealtAnew) {
    // The condition 999 is in no table, 77 is no state and -5 is no slot. Slot 1 is dealt the one
    // condition it can draw, and slot 2 is closed as its area is.
    keep(R"([{"slot_id":1,"traveler_id":1,"normal_id":1,"condition_id":999,"slot_state":4,)"
         R"("travelerProceedingList":[1]},{"slot_id":2,"slot_state":77},{"slot_id":-5}])");
    load();
    EXPECT_TRUE(requests.IsDailyRequestOpenContent());
    EXPECT_EQ(slot(1).QuestSlotState(), State::WaitConfirm);
    EXPECT_EQ(slot(1).ConditionId(), 11);
    EXPECT_EQ(slot(2).QuestSlotState(), State::NotOpen);
}

TEST_F(DailyRequestsTest, WhatWasAcceptedBeforeAnUpdateIsPaidAfterIt) {
    constexpr int driftwood = 10003, honey = 10006;
    // The slot brings its own list, four pieces of item 10003, and that is what has to be
    // delivered. It counts as accepted already, so the test never confirms it.
    keep(
        R"([{"slot_id":1,"traveler_id":1,"normal_id":1,"condition_id":104,"slot_state":4,)"
        R"("travelerProceedingList":[1],"condition_list":[{"ConditionType":1,"ConditionId":10003,"ConditionValue":"4"}]}])");
    load();
    inventory().AddItem(driftwood, 4, false);
    slot().GetReward();
    EXPECT_EQ(inventory().GetItemCount(honey), 2);
    EXPECT_FALSE(player->IsInventoryNewMarkItem());
}

TEST_F(DailyRequestsTest, NoTwoSlotsHaveTheSameWords) {
    std::map<std::string, int> slots;
    for (auto* row : CSVDataManager::Instance().TravelerQuestConditionData())
        if (row->select_rate > 0)
            EXPECT_EQ(slots.try_emplace(row->local_condition, row->slot_id).first->second, row->slot_id) << row->id;
}

TEST_F(DailyRequestsTest, NoDayOfAMonthIsLikeAnother) {
    for (int id = 2; id <= 8; id++) arrive(id);
    // Opened before loading, so that every slot has a traveler waiting on each of the days.
    openArea(11, 1);
    load();
    std::set<std::vector<int>> days;
    for (int day = 0; day < 30; day++) {
        pass(GameTimer::ONE_DAY);
        requests.BeginDay();
        std::vector<int> asked;
        for (DailyRequestQuestSlot& each : requests.DailyRequestQuestSlotList()) {
            ASSERT_EQ(each.QuestSlotState(), State::WaitConfirm);
            EXPECT_NE(each.ListQuestElement().front().QuestType(), E_TravelerQuestType::None);
            // A day is the row of traveler and condition over all slots, so two days differ if a
            // single slot does. The set drops repeats, and 30 entries mean there were none.
            asked.insert(asked.end(), {each.TravelerId(), each.ConditionId()});
        }
        days.insert(asked);
    }
    EXPECT_EQ(days.size(), 30u);
}
