/*
 * Plays a dream picture through from a start refused without a cookie, over paid starts and a wait
 * shortened by ads, to the collected dreams and the progress they leave.
 */
#include "game/quests/dream/Dreams.h"

#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "tests/game/quests/QuestsTest.h"

TEST_F(QuestsTest, NoMoreDreamsBeginThanPiecesAreMissing) {
    GivenRows<CSVData::DreamPictureData> pictures{"id,showing\n1,1\n"};
    GivenRows<CSVData::DreamPictureSlotData> slots{"id,slot_idx,open_condition,open_condition_value\n"
                                                   "1,0,None,0\n2,1,Area_Open,1\n3,2,None,0\n4,3,Area_Open,2\n"};
    const auto& constants = CSVDataManager::Instance().DreamPictureConstantData();
    player->DreamPicture = {};
    player->CheckDreamPicture();
    for (int piece = 1; piece <= 8; piece++) player->OpenDreamPicturePiece(1, piece);
    EXPECT_FALSE(Dreams::start(0)) << "without a cookie";
    inventory().AddItem(Dreams::price().itemId, 9, false);
    // Slot 3 and the second call for slot 0 are refused and cost nothing. Slots 0 and 1 begin for
    // one cookie each, 9 - 2 = 7, and slot 2 stays idle.
    for (int slot : {3, 0, 0, 1, 2}) Dreams::start(slot);
    EXPECT_EQ(inventory().GetItemCount(Dreams::price().itemId), 7);
    EXPECT_EQ(Dreams::stateOf(2), Dreams::State::Idle);

    for (int ad = 0; ad <= constants.ad_oneday_limit; ad++) Dreams::shortenForAd(0);
    EXPECT_FALSE(Dreams::collect(0));
    // Slot 0 waits the full time less the share of the allowed ads. Slot 1 had no ads, so it is
    // not ready yet.
    pass(constants.need_find_dream_picture_time - constants.ad_oneday_limit * constants.reduce_find_time_by_ad + 1);
    EXPECT_TRUE(Dreams::collect(0));
    EXPECT_FALSE(Dreams::collect(0));
    EXPECT_FALSE(Dreams::collect(1));
    pass(constants.need_find_dream_picture_time);
    EXPECT_TRUE(Dreams::collect(1));
    EXPECT_EQ(Dreams::progressOf(1), 1);
}
