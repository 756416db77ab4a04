/*
 * Checks that the plans which read() gives have usable mails, and that repeating periods are
 * counted correctly. A Period numbers its runs from 0, and Plans looks through the rows of one
 * kind for the earliest start still to come. The tests of periods use fixed dates and plans made
 * by hand, so neither the clock nor the content can change their results.
 */
#include "server/Plans.h"

#include "engine/time/Date.h"
#include "server/Mailbox.h"

#include <gtest/gtest.h>

using namespace engine;
using server::Period;

TEST(PlansTest, MailsAreWhole) {
    const server::Plans plans = server::Plans::read();
    for (const CSVData::EventRankingRewardData& reward : plans.rankRewards)
        EXPECT_NE(server::mailRewardOf(reward.reward_type), MailReward::None)
            << "no mail holds the reward " << reward.id;
    for (const server::PlannedMail& mail : plans.mails) {
        EXPECT_NE(mail.reward_type, MailReward::Ticket) << "nothing costs them";
        for (const std::string* text :
             {&mail.text_en, &mail.text_ko, &mail.text_jp, &mail.text_zh_hans, &mail.text_zh_hant})
            EXPECT_FALSE(text->empty()) << mail.id;
    }
}

TEST(PlansTest, APeriodComesAgain) {
    double day = 86400, begin = *parseDate("2026-03-01");
    Period weekly{.begin = "2026-03-01", .days = 2, .every = 7}, once{.begin = "2026-03-01", .days = 2};
    // Before the first run there is neither a current nor a last one. Afterwards last also gives a
    // run that is over, while current needs one that is going on.
    EXPECT_FALSE(weekly.last(begin - 1));
    EXPECT_EQ(weekly.current(begin)->number, 0);
    // The end is not part of a run: two days from 1 March are over at the very start of 3 March.
    EXPECT_FALSE(weekly.current(begin + 2 * day));
    EXPECT_EQ(weekly.last(begin + 2 * day)->number, 0);
    // Eight days are one interval of seven and a day more, which is within run 1, from day 7 to
    // day 9.
    EXPECT_EQ(weekly.current(begin + 8 * day)->number, 1);
    EXPECT_EQ(weekly.current(begin + 8 * day)->end, begin + 9 * day);
    EXPECT_FALSE(once.current(begin + 8 * day));
}

TEST(PlansTest, TheNextStartIsOfTheRowThatComesFirst) {
    const server::Plans plans{.events = {{{"2026-03-01", 2, 7}, 1, 26}, {{"2026-03-05", 2}, 2, 26}}};
    // The first row starts on 1 and 8 March, the second just on 5 March. So from 2 March the
    // second row is next, and from 6 March the first again.
    auto next = [&](const char* now) { return plans.nextStartOf(26, *parseDate(now)); };
    EXPECT_EQ(next("2025-01-01"), *parseDate("2026-03-01"));
    EXPECT_EQ(next("2026-03-02"), *parseDate("2026-03-05"));
    EXPECT_EQ(next("2026-03-06"), *parseDate("2026-03-08"));
    const server::Plans over{.events = {{{"2026-03-05", 2}, 2, 26}}};
    // A row that does not repeat and has begun leaves no next start, which is an error and not an
    // empty result.
    EXPECT_THROW(over.nextStartOf(26, *parseDate("2026-03-06")), Error);
}
