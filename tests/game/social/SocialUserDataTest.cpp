/*
 * Checks what is kept of another player's record: names and tags are cleaned both when it is built
 * and when the name changes, and changes are reported through a callback.
 */
#include "game/social/SocialUserData.h"

#include "game/net/records/Social_UserTag.h"

#include <gtest/gtest.h>

TEST(SocialUserDataTest, AnotherPlayersNameIsOneShortLine) {
    // Line breaks, control characters and direction marks are dropped and 24 letters are kept,
    // while braces, angle brackets and Korean letters stay.
    const std::pair<std::string, std::string> cases[]{{"Pim", "Pim"},
                                                      {"여우 {0} <b>", "여우 {0} <b>"},
                                                      {"two\nlines\t\x7f", "twolines"},
                                                      {"\u202emiP\u2028", "miP"},
                                                      {std::string(5000, 'a'), std::string(24, 'a')}};
    for (const auto& [written, shown] : cases) {
        SocialUserData user({.tag = written, .name = written}, false);
        EXPECT_EQ(user.UserName(), shown);
        EXPECT_EQ(user.UserTag(), shown);
        user.ChangeNickName(written, 0);
        EXPECT_EQ(user.UserName(), shown);
    }
}

TEST(SocialUserDataTest, TellsOfChangesAndKeepsItsFirstRankingPoints) {
    SocialUserData user({.tag_idx = -1, .img_id = 3, .ranking_point = 1200}, false);
    int updates = 0;
    user.onUpdate = [&] { updates++; };
    // The picture is already 3, so nothing is reported. New ranking points are reported, though
    // the getter keeps 1200.
    user.ChangeProfileImg(3);
    EXPECT_EQ(updates, 0);
    user.ChangeRankingPoint(5);
    EXPECT_EQ(updates, 1);
    EXPECT_EQ(user.RankingPoint(), 1200);
    EXPECT_TRUE(user.IsDeletedUser());
}
