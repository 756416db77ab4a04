/*
 * Plays the board events 26 and 25, the latter a MonopolyBoard, through the same DiceBoard
 * interface. The state lives in the event's record: tests write position, dice and cards there,
 * and opening the board again with DiceBoard::of stands for restarting the game. A turn is a roll,
 * a landing and, depending on the space, a card action or a reset, which may give the next move.
 * Long simulations with fixed seeds check how many days the prizes take, and the short tests check
 * single rules.
 */
#include "game/events/boards/DiceBoard.h"

#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/events/boards/MonopolyBoard.h"
#include "tests/game/events/EventsTest.h"

using SpaceType = Event_Board_Space_Type;

class DiceBoardTest : public EventsTest {
protected:
    // Returns the live record and not a copy, so writing to it changes the game. The event must
    // have been started, since its pointer isn't checked.
    static DataObject::EventTypeAdvantureData& record(int eventId) {
        return Events::running(eventId)->record<DataObject::EventTypeAdvantureData>();
    }
    /// The piece stands there, and nothing has been taken.
    static std::unique_ptr<DiceBoard> boardWithPieceAt(int eventId, int order) {
        // The list of taken rewards is emptied first, as a space still in it would pay nothing
        // when the piece lands there.
        record(eventId).clearBoardRewardList.clear();
        record(eventId).currentBoardPosition = std::to_string(order);
        return DiceBoard::of(eventId);
    }
    // The board must have a space of this type; the result of the search isn't checked.
    static int firstOf(const DiceBoard& board, SpaceType type) {
        return std::ranges::find(board.Spaces(), type, &DiceBoard::Space::type)->order;
    }
    /// Until the piece rests.
    static void play(DiceBoard& board, std::optional<DiceBoard::Move> move) {
        // A card can send the piece to another card or to the goal, and a reset can carry it on
        // over the new board, so landings repeat until one gives no further move.
        while (move) {
            auto landing = board.Land();
            // Without this reset a landing on an ordinary space would leave the old move in place,
            // and the loop would never end.
            move.reset();
            if (landing.type == SpaceType::Event) move = board._DoEventCardAction();
            if (landing.type == SpaceType::End) move = board._ResetBoard();
        }
    }
    /// What a player earns and rolls who comes so often that day.
    static void spendDay(int eventId, int visits) {
        // The videos are refilled here once for the whole day and not per visit, so the visits
        // share them.
        record(eventId).adRemainCount = Events::running(eventId)->constantData->special_fee1;
        auto board = DiceBoard::of(eventId);
        // In a visit the videos go first and then the material. The price is asked again before
        // each paid roll, and the first payment that fails ends the visit.
        for (int visit = 0; visit < visits; visit++) {
            lookIn(eventId);
            while (board->VideosLeft() > 0) play(*board, board->Roll(DiceBoard::VideoDie));
            while (pay(board->PriceOf(DiceBoard::PlainDie))) play(*board, board->Roll(DiceBoard::PlainDie));
        }
    }
};

TEST_F(DiceBoardTest, AFortnightLeadsToTheGrandPrize) {
    for (int eventId : {26, 25}) {
        start(eventId, 30 * 86400);
        std::vector<int> needed;
        for (auto* star : Events::tables().GetShootingStarZodiacRewardDatas(eventId))
            needed.push_back(star->condition_value);
        constexpr int players = 8;
        // Gives the average over eight players, rounded down: 103 days in all would be 12. A day
        // counts in full even if the last board is finished early in it.
        auto daysFor = [&](int boards, int visits) {
            int days = 0;
            for (int player = 1; player <= players; player++) {
                dice().reseed(uint64_t(player));
                // Each player starts from step 0 with a newly laid board, so nothing of the
                // previous player's progress counts.
                record(eventId).currentBoardStageStep = "0";
                eventId == 26 ? events().SetGameBoardDataInit(eventId, true)
                              : events().SetMonopolyDataInit(eventId, true);
                // The step has to go past the number, not just reach it, because the board of that
                // step must itself be finished.
                while (Events::numberOf(record(eventId).currentBoardStageStep) <= boards) {
                    spendDay(eventId, visits);
                    days++;
                }
            }
            return days / players;
        };
        // The last prize may take neither too few nor too many days with two visits a day, while
        // the middle one must be in reach of those who come once.
        EXPECT_GE(daysFor(needed.back(), 2), 9) << eventId;
        EXPECT_LE(daysFor(needed.back(), 2), 13) << eventId;
        EXPECT_LE(daysFor(needed[needed.size() / 2], 1), 13) << eventId;
    }
}

TEST_F(DiceBoardTest, ASpacePaysOnceHoweverOftenTheGameIsClosed) {
    for (int eventId : {26, 25}) {
        start(eventId);
        itemLog();
        for (SpaceType type : {SpaceType::Normal, SpaceType::Random, SpaceType::End}) {
            int order = firstOf(*DiceBoard::of(eventId), type);
            // Killed on the way: the piece stands there at the next opening, and then again.
            auto landing = boardWithPieceAt(eventId, order)->LandAgain();
            EXPECT_FALSE(landing.rewards.empty());
            // This board knows what was taken only from the record, so the two empty landings show
            // that the payment was stored there.
            auto board = DiceBoard::of(eventId);
            EXPECT_TRUE(board->LandAgain().rewards.empty());
            EXPECT_TRUE(board->Land().rewards.empty());
            EXPECT_EQ(board->IsOver(), type == SpaceType::End);
        }
        EXPECT_TRUE(itemLog().empty());
        // End was the last type in the loop, so the piece still stands on the goal with its reward
        // taken. That is what makes the reset below possible.
        int step = DiceBoard::of(eventId)->Step();
        auto board = DiceBoard::of(eventId);
        // The piece was put on the goal and not rolled past it, so no steps are left to carry
        // over.
        EXPECT_EQ(board->_ResetBoard(), std::nullopt);
        EXPECT_EQ(board->Step(), step + 1);
        EXPECT_EQ(board->Position(), 1);
        EXPECT_FALSE(board->IsOver());
    }
}

TEST_F(DiceBoardTest, WithoutTheServerNothingIsPaidOrLost) {
    start(26);
    int order = firstOf(*DiceBoard::of(26), SpaceType::Random);
    // The board is opened while the event still runs, as a player would have it on screen when the
    // connection breaks.
    auto board = boardWithPieceAt(26, order);
    setOnline(false);
    client->IsConnectNetworkCheckPing({});
    wait();
    // Makes sure that the lost connection has switched the event off; otherwise the empty results
    // below would prove nothing.
    ASSERT_FALSE(events().IsSpecificEventOn(26));
    EXPECT_TRUE(board->Land().rewards.empty());
    EXPECT_EQ(board->_DoEventCardAction(), std::nullopt);
    EXPECT_EQ(board->_ResetBoard(), std::nullopt);
}

TEST_F(DiceBoardTest, ARollEndsAtTheGoalOrGoesOnBehindIt) {
    for (int eventId : {26, 25}) {
        start(eventId);
        int length = DiceBoard::of(eventId)->Length();
        // The piece is two spaces before the goal and the video die shows 5, so three steps are
        // left over there.
        auto board = boardWithPieceAt(eventId, length - 2);
        record(eventId).currentSpecialDiceInfoList = {"5", "1", "3"};
        auto move = board->Roll(DiceBoard::VideoDie);
        EXPECT_EQ(move.to, length);
        EXPECT_EQ(record(eventId).currentBoardPosition, std::to_string(length));
        // The used face is replaced by one that was not among the three shown before, which leaves
        // 2, 4 and 6.
        auto& faces = record(eventId).currentSpecialDiceInfoList;
        EXPECT_TRUE(faces[0] == "2" || faces[0] == "4" || faces[0] == "6") << faces[0];
        board->Land();
        auto carried = board->_ResetBoard();
        EXPECT_EQ(carried.has_value(), eventId == 25);
        // On event 25 the three steps left over go on from space 1 to space 4. On event 26 they
        // are lost and the piece waits at the start.
        EXPECT_EQ(board->Position(), eventId == 25 ? 4 : 1);
    }
}

TEST_F(DiceBoardTest, ARecordThatNoLongerFitsLeadsToAnotherBoard) {
    start(26);
    // Each field is unusable in its own way: an unknown board, a face that is no number, a
    // position off the board and broken space entries. Opening has to replace them all, not just
    // the board.
    record(26).currentBoardId = "999";
    record(26).currentSpecialDiceInfoList = {"x"};
    record(26).currentBoardPosition = "80";
    record(26).currentRandomSpaceInfo = "3_99999;x;4";
    auto board = DiceBoard::of(26);
    EXPECT_EQ(board->Position(), 1);
    EXPECT_GE(board->Roll(DiceBoard::VideoDie).to, 2);
    board->Land();
}

TEST_F(DiceBoardTest, TheCardsOfABoardStayAsManyAndAllDifferent) {
    start(26);
    record(26).currentBoardStageStep = "20";
    for (int seed = 1; seed <= 30; seed++) {
        dice().reseed(uint64_t(seed));
        events().SetGameBoardDataInit(26, true);
        auto board = DiceBoard::of(26);
        // Captures the variable board by reference, so after the reassignment below it counts the
        // spaces of the reopened board.
        auto count = [&] { return std::ranges::count(board->Spaces(), SpaceType::Event, &DiceBoard::Space::type); };
        auto before = count();
        for (int turn = 0; turn < 8; turn++) {
            int last = 0; // the queue gives its first card there, too
            for (auto& space : board->Spaces())
                if (space.type == SpaceType::Event) last = space.order;
            // The board is already open, so Land has to take the position from the record at the
            // moment of landing.
            record(26).currentBoardPosition = std::to_string(last);
            auto card = board->Land().card;
            EXPECT_NE(card, Event_Board_EventCard_Type::None);
            auto move = board->_DoEventCardAction();
            // These two cards change what is seen or won and leave the piece where it is; all
            // others must give a move.
            EXPECT_EQ(move.has_value(), card != Event_Board_EventCard_Type::View_All_Reward &&
                                            card != Event_Board_EventCard_Type::Reward_Upgrade);
            // Reopened from the record, the board must have a new card in place of the one just
            // played, or the number of event spaces would shrink turn by turn.
            board = DiceBoard::of(26);
            EXPECT_EQ(count(), before);
        }
    }
}

TEST_F(DiceBoardTest, CardsDoWhatTheySay) {
    start(26);
    auto& board = record(26);
    board.currentBoardId = "1"; // 20 spaces
    // Puts the piece on a card at space 9, between reward spaces 3 and 12, plays it and returns
    // where the piece goes, or 0 if it stays.
    auto playCard = [&](Event_Board_EventCard_Type card) {
        board.currentRandomSpaceInfo = "3_1;12_1";
        board.currentEventSpaceInfo = fmt::format("9_{}", int(card)); // the first rows are those of the first stage
        auto opened = boardWithPieceAt(26, 9);
        // Marks space 3 as taken. This has to come after boardWithPieceAt, which clears that list.
        EventController::UpdateEventGameBoardGetRewardInfo(26, 3);
        // The previous roll, which Go_Once_More repeats: 9 + 4 = 13.
        settings().set("PrevDiceSaveE26", "4");
        auto move = opened->_DoEventCardAction();
        EXPECT_EQ(Events::numberOf(board.currentBoardPosition), move ? move->to : 9);
        return move ? move->to : 0;
    };
    using enum Event_Board_EventCard_Type;
    EXPECT_EQ(playCard(Move_To_Next_Special_Space), 12);
    EXPECT_EQ(playCard(Move_To_Goal_Reward_Space), 20);
    EXPECT_EQ(playCard(Go_Once_More), 13);
    EXPECT_EQ(playCard(Go_Start_Space), 1);
    EXPECT_EQ(playCard(View_All_Reward), 0);
    EXPECT_TRUE(DiceBoard::of(26)->AreRewardsShown());

    // What has been taken stays as it was. In the end all boxes are like that at the goal.
    for (int grade : {1, 2, 3, 4, 4}) {
        EXPECT_EQ(playCard(Reward_Upgrade), 0);
        auto reopened = DiceBoard::of(26);
        // The grade climbs by one per card although playCard writes the same space entries each
        // time, so it is kept apart from them. At 4 it stays.
        EXPECT_EQ(reopened->SpaceAt(12).reward.grade, grade);
        EXPECT_EQ(reopened->SpaceAt(12).reward.rewardType == Event_Reward_Type::GoalReward, grade == 4);
        EXPECT_EQ(reopened->SpaceAt(3).reward.dataId, 1);
    }
}

TEST_F(DiceBoardTest, TheBoxOfTheLakeOpensOnceItIsFull) {
    start(25);
    auto opened = DiceBoard::of(25);
    auto& board = static_cast<MonopolyBoard&>(*opened);
    // Even plenty of material doesn't open the box while the decoration is missing.
    Events::changeItem(board.BoxMaterial(), 1000);
    EXPECT_EQ(board.OpenBox(), std::nullopt); // the decoration comes first
    DecoObjectController::Instance()->AddDecoObject(Events::tables().GetEventConstantData(25)->event_deco_id, 1, true);
    // Changes the amount by the difference, so exactly 130 points are there, whatever was held
    // before.
    Events::changeItem(board.BoxMaterial(), 130 - board.BoxPoints());
    EXPECT_TRUE(board.OpenBox());
    EXPECT_TRUE(board.OpenBox());
    EXPECT_FALSE(board.OpenBox());
    // Two openings fit into 130 and a third doesn't, so one needs from 44 to 65 points.
    EXPECT_EQ(board.BoxPoints(), 130 - 2 * board.BoxNeeds());
}
