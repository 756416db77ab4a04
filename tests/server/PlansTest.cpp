#include "server/Plans.h"

#include "engine/time/Date.h"
#include "game/data/CSVDataManager.h"
#include "server/Mailbox.h"

#include <gtest/gtest.h>

using namespace engine;
using server::Period;

TEST(PlansTest, WhatIsPlannedExists) {
    const server::Plans plans = server::Plans::read();
    CSVDataManager& data = CSVDataManager::Instance();
    std::set<int> events;
    for (const server::PlannedEvent& event : plans.events) {
        EXPECT_TRUE(events.insert(event.id).second && event.id > 0 && event.id < event.ids) << event.id;
        bool exists = event.type == 0   ? bool(data.GetEventData(event.event_id))
                      : event.type == 2 ? bool(data.GetCostumeData(event.event_id))
                                        : event.type == 99 || bool(data.GetShopData(event.event_id));
        EXPECT_TRUE(exists) << event.event_id << " of type " << event.type;
        EXPECT_TRUE(parseDate(event.begin)) << event.begin;
    }
    for (const CSVData::EventRankingRewardData& reward : plans.rankRewards)
        EXPECT_NE(server::mailRewardOf(reward.reward_type), MailReward::None)
            << "no mail holds the reward " << reward.id;
    std::set<int> ids;
    for (const server::PlannedMail& mail : plans.mails) {
        EXPECT_TRUE(ids.insert(mail.id).second) << "two mails have the id " << mail.id;
        EXPECT_NE(mail.reward_type, MailReward::Ticket) << "nothing costs them";
        for (const std::string* text :
             {&mail.text_en, &mail.text_ko, &mail.text_jp, &mail.text_zh_hans, &mail.text_zh_hant})
            EXPECT_FALSE(text->empty()) << mail.id;
    }
}

TEST(PlansTest, APeriodComesAgain) {
    double day = 86400, begin = *parseDate("2026-03-01");
    Period weekly{.begin = "2026-03-01", .days = 2, .every = 7}, once{.begin = "2026-03-01", .days = 2};
    EXPECT_FALSE(weekly.last(begin - 1));
    EXPECT_EQ(weekly.current(begin)->number, 0);
    EXPECT_FALSE(weekly.current(begin + 2 * day));
    EXPECT_EQ(weekly.last(begin + 2 * day)->number, 0);
    EXPECT_EQ(weekly.current(begin + 8 * day)->number, 1);
    EXPECT_EQ(weekly.current(begin + 8 * day)->end, begin + 9 * day);
    EXPECT_FALSE(once.current(begin + 8 * day));
}
