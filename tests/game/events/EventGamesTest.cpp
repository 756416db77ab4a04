/*
 * Plays the event games through their controller and checks what players are promised: a win is a
 * real reward, the odds on display are those drawn, limited prizes run out, and progress outlasts
 * a restart. start(id) sets an event going; Events::running(id) then holds its state, and
 * record<T>() the part that belongs to one kind of game. Boards, machines and boxes have to be set
 * up before anything is drawn from them.
 */
#include "game/data/tables/EventBingoQuestData.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventMonopolyData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/economy/LandmarkController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/Util.h"
#include "game/shop/boxes/DropRates.h"
#include "game/travelers/GuestLetters.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/events/EventsTest.h"

#include <numeric>
#include <set>

/// Each game is played to its end from many seeds. EVENT_SEEDS asks for more.
class EventGamesTest : public EventsTest {
protected:
    // Starts the event once and calls play for the seeds 1, 2 and so on, up to 20 by default.
    // Reseeding the dice lets a failure be repeated from the seed in its trace, and the loop ends
    // at the first one. The two lists of earlier wins are emptied, or a prize won under one seed
    // would be missing under the next. Other state, such as the plays used up, carries over, so
    // play has to reset what it depends on.
    void fromEachSeed(int eventId, const std::function<void(CurrentEventInfo&)>& play) {
        start(eventId);
        int seeds = std::getenv("EVENT_SEEDS") ? std::atoi(std::getenv("EVENT_SEEDS")) : 20;
        for (int seed = 1; seed <= seeds && !HasFailure(); seed++) {
            SCOPED_TRACE(seed);
            dice().reseed(uint64_t(seed));
            Events::running(eventId)->duplicateCheckDic.clear();
            Events::running(eventId)->rewardGetInfoList.clear();
            play(*Events::running(eventId));
        }
    }
    // Type None or an amount of 0 is how a draw says that it found nothing.
    static bool isReward(const DefsValue::EventRewardInfo& reward) {
        return reward.rewardType != Event_Reward_Type::None && reward.rewardAmount > 0;
    }
};

TEST_F(EventGamesTest, BoardsHaveRewardsOnEveryStageAndTheirPrizeOnce) {
    for (int id : {26, 25})
        fromEachSeed(id, [&](CurrentEventInfo& event) {
            auto& board = event.record<DataObject::EventTypeAdvantureData>();
            // The record carries over from seed to seed, so the board is put back to its first
            // stage by hand.
            board.currentBoardStageStep = "0";
            int prizes = 0;
            for (int stage = 1; stage <= 40; stage++) {
                // The two events are set up by different calls but drawn from with the same ones.
                id == 26 ? events().SetGameBoardDataInit(id, false) : events().SetMonopolyDataInit(id, false);
                auto& faces = board.currentSpecialDiceInfoList;
                // A set drops repeats, so this demands three different faces.
                EXPECT_EQ(std::set(faces.begin(), faces.end()).size(), 3u);
                EXPECT_TRUE(isReward(events().SelectGameBoardSpaceRewardInfo(true, id, board.currentGrade)));
                EXPECT_TRUE(events().SelectGameBoardEventCardData(id, board.currentGrade));
                auto goal = events().SelectGameBoardEndRewardInfo(id);
                EXPECT_TRUE(isReward(goal));
                if (goal.rewardType != Event_Reward_Type::Deco) continue;
                prizes++;
                // Selecting the goal doesn't note it as won. This call does, and it keeps the
                // decoration from being drawn again on a later stage.
                events().UpdateEventRewardDuplicateCheck(id, goal.rewardId, 1);
            }
            // None at all is allowed too, since the goal of a stage is drawn by chance.
            EXPECT_LE(prizes, 1);
        });
}

TEST_F(EventGamesTest, NoRecipeTakesWhatTheDecorationIsMadeOf) {
    // Only events that have a monopoly row are compared; for the others the lookup gives null. A
    // recipe using the same material would compete with the decoration for it.
    for (auto* event : Events::tables().EventData())
        if (auto board = Events::tables().GetEventMonopolyData(event->id))
            for (auto* recipe : Events::tables().GetEventCraftDatas(event->id))
                for (auto need : MagicPotRules::IngredientsOf(*recipe))
                    EXPECT_NE(need.itemId, board->deco_need_material_id) << recipe->id;
}

/// Each game draws in its own way; the lists of odds must tell just that.
TEST_F(EventGamesTest, TheOddsThatAreShownAreTheOddsThatAreDrawn) {
    using Reward = DefsValue::EventRewardInfo;
    // One way of drawing, and the group whose list of odds it is held against: a grade of the
    // board for event 25, a grade of ticket for 27. draw runs many times in a row, so it has to
    // meet the same chances at each call.
    struct Draw {
        int eventId, group;
        std::function<Reward()> draw;
    };
    const Draw draws[]{
        {18, 0,
         [] {
             events().DoStartShootingStarGame(18, false);
             events().UpdateShootingStarItemCount(18, 1);
             return events().SelectShootingStarEventReward(18).at(0);
         }},
        {25, int(Event_Grade_Type::Epic),
         [] { return events().SelectGameBoardSpaceRewardInfo(true, 25, Event_Grade_Type::Epic); }},
        {25, int(Event_Grade_Type::Legend), [] { return events().SelectGameBoardEndRewardInfo(25); }},
        {27, 4, [] { return events().GetLotteryBoxReward(27, 4); }},
        {20, 20, [] { return events().SelectEventRandomReward(20); }},
        {23, 0,
         [] {
             // The pot repeats its cards until one is taken. Without emptying this list, all later
             // draws would show the first result again.
             Events::running(23)->rewardGetInfoList.clear();
             return events().SelectMagicPotEventReward(23, 1, 0).at(0);
         }},
    };
    // With 1500 draws the standard deviation of a chance is at most 1.3 points, so the tolerance
    // of 5 below is nearly four times that.
    constexpr int times = 1500;
    for (const Draw& each : draws) {
        SCOPED_TRACE(fmt::format("{} {}", each.eventId, each.group));
        start(each.eventId);
        // Notes reward 81 as won beforehand, so that the draws and the list are both taken in that
        // state.
        if (each.group == int(Event_Grade_Type::Legend)) events().UpdateEventRewardDuplicateCheck(25, 81, 1);
        std::map<std::string, int> drawn;
        for (int i = 0; i < times; i++) {
            Reward reward = each.draw();
            // Counted by name because the list of odds shows names; rewards that share one fall
            // together on both sides.
            drawn[EventController::GetEventRewardItemName(reward.rewardType, reward.rewardId).text()]++;
        }
        // Rates are texts. Lines that don't end in a percent sign are left out, and stod reads the
        // number up to the sign. Lines with the same name are summed.
        std::map<std::string, double> shown;
        for (const DropRate& line : dropRatesOf(
                 {.dataType = GachaDropProbabilityDataType::Event, .itemGroupId = each.group, .eventId = each.eventId}))
            if (std::string rate = line.dropRate.text(); rate.ends_with('%'))
                shown[line.look.name.text()] += std::stod(rate);
        // The loop below walks the listed names alone, so this is what catches a reward that is
        // drawn but not listed. It also means that whatever is listed has to turn up at least once
        // within the draws.
        ASSERT_EQ(drawn.size(), shown.size());
        for (auto& [name, chance] : shown) EXPECT_NEAR(100.0 * drawn[name] / times, chance, 5) << name;
    }
}

TEST_F(EventGamesTest, WhatWasWonIsStillListedAsWhatItWas) {
    start(2);
    auto names = [] {
        std::vector<std::string> all;
        for (const DropRate& line : dropRatesOf({.dataType = GachaDropProbabilityDataType::Event, .eventId = 2}))
            all.push_back(line.look.name.text());
        return all;
    };
    const auto before = names();
    // Enough draws to win the letter on the way. The next line makes sure of that, for otherwise
    // equal lists would prove nothing.
    for (int bag = 0; bag < 300; bag++) events().SelectMatchCardEventReward(2);
    EXPECT_TRUE(GuestLetters::hasLetterTo(events().GetEventData(2)->preview_id1));
    EXPECT_EQ(names(), before);
}

TEST_F(EventGamesTest, ABingoBoardPaysItsTenLinesInAnyOrder) {
    fromEachSeed(8, [&](CurrentEventInfo&) {
        events().SetNewEventBingoQuest(8, 16, true, true);
        // Type and condition together tell tasks apart, so 16 entries mean that no task is on the
        // board twice.
        std::set<std::pair<int, int>> tasks;
        for (auto& quest : events().GetCurrentEventQuests(8))
            tasks.emplace(int(quest->QuestType()), quest->QuestConditionId());
        EXPECT_EQ(tasks.size(), 16u);
        std::vector<int> cells(16);
        std::iota(cells.begin(), cells.end(), 0);
        // The cells are cleared in a mixed order, so that lines are completed in many different
        // sequences.
        Pebblestone::Util::Shuffle(cells);
        int before = Events::materialOf(8);
        for (int cell : cells) events().UpdateEventBingoPieceState(8, cell, BingoRules::clearedCell);
        // Clearing a cell that is clear already must not pay its lines again.
        events().UpdateEventBingoPieceState(8, cells[0], BingoRules::clearedCell);
        // Four rows, four columns and two diagonals, with one material for each line.
        EXPECT_EQ(Events::materialOf(8) - before, 10);
    });
}

TEST_F(EventGamesTest, ABingoLineKeepsItsNumberOnEachBoard) {
    // Cells count row by row from 0. Rows are numbered first and columns from `side` on: with a
    // side of 3 the middle row is 1 and the middle column 3 + 1 = 4, and with 4 the column of 2,
    // 6, 10 and 14 is 4 + 2 = 6. The diagonals are 8 and 9 with a side of 3, which leaves 6 and 7
    // unused, while with 5 the first of them is 2 * 5 = 10.
    struct {
        size_t side;
        std::vector<int> cells, lines;
    } cases[] = {
        {3, {0, 4, 8, 2, 6}, {8, 9}},
        {3, {3, 4, 5, 1, 7}, {1, 4}},
        {4, {4, 5, 7, 2, 10, 14, 6}, {1, 6}}, // the last one completes both
        {5, {0, 6, 12, 18, 24}, {10}},
    };
    start(8);
    for (auto& it : cases) {
        events().SetNewEventBingoQuest(8, 16, true, true);
        auto& event = *Events::running(8);
        // The quests come for a board of 16, so the checker is replaced by an empty square of the
        // wanted side. The number of lines follows from its size, as the next check shows.
        event.bingoLineChecker.assign(it.side, std::vector<int>(it.side));
        EXPECT_EQ(events().GetMaxBingoLine(8), int(2 * it.side + 2));
        int before = Events::materialOf(8);
        for (int cell : it.cells) events().UpdateEventBingoPieceState(8, cell, BingoRules::clearedCell);
        EXPECT_EQ(event.record<DataObject::EventTypeBingoData>().bingoLineOpenList, it.lines);
        EXPECT_EQ(Events::materialOf(8) - before, int(it.lines.size()));
    }
}

TEST_F(EventGamesTest, TheMachineIsFullAndHoldsNoMoreThanOneLetter) {
    fromEachSeed(10, [&](CurrentEventInfo& event) {
        int pieces = 0;
        for (int filling = 0; filling < 8; filling++) {
            events().SetGachaPongCapsule(10, false);
            auto& capsules = event.record<DataObject::EventTypeGachaPongData>().currentGachaCapsuleList;
            ASSERT_EQ(capsules.size(), 16u);
            for (int place = 0; auto& capsule : capsules) {
                // The place is stored in the capsule and passed on in one step, so that the 16
                // capsules are asked for their rewards in order.
                auto reward = events().GetGachaPongCapsuleReward(10, capsule.numIdx = place++);
                EXPECT_TRUE(isReward(reward));
                // Adds 1 for a capsule that holds reward 90172. Over eight fillings, 128 capsules
                // in all, no more than 10 may have it.
                pieces += reward.rewardId == 90172;
            }
            EXPECT_EQ(events().GetCurrentCapsuleStepData(10)->step, 16);
        }
        EXPECT_LE(pieces, 10);
    });
}

TEST_F(EventGamesTest, AMachineIsFilledWhollyOrNotAtAll) {
    start(10);
    // A reference to the live list, so it shows each new filling without being fetched again.
    auto& capsules = Events::running(10)->record<DataObject::EventTypeGachaPongData>().currentGachaCapsuleList;
    std::string columns = "id,event_id,pool_grade,select_rate,select_max,reward_type,reward_id,reward_count\n";
    {
        // The Common row may be picked once, as its select_max is 1, and the Epic one without
        // limit, as its 0 shows. Whatever grades are rolled, the machine gets one capsule from row
        // 1 and 15 from row 2.
        GivenRows<CSVData::EventCapsuleRewardPoolData> rows(columns + "1,10,Common,1,1,Ruby,0,1\n"
                                                                      "2,10,Epic,1,0,Material,10001,1\n");
        ASSERT_TRUE(events().SetGachaPongCapsule(10, false));
        EXPECT_EQ(capsules.size(), 16u);
        EXPECT_EQ(std::ranges::count(capsules, 1, &DataObject::LocalEventGachaCapsuleInfo::rewardId), 1)
            << "what is used up gives way to another grade";
    }
    // Now the row with a single pick is all there is. It can't fill 16 places, so the filling is
    // refused.
    GivenRows<CSVData::EventCapsuleRewardPoolData> rows(columns + "1,10,Common,1,1,Ruby,0,1\n");
    // A copy, because `capsules` would change along with the list it is compared to.
    auto former = capsules;
    EXPECT_FALSE(events().SetGachaPongCapsule(10, true));
    EXPECT_EQ(capsules.size(), former.size());
}

TEST_F(EventGamesTest, TheLotteryRunsOutOfItsBestTickets) {
    fromEachSeed(27, [&](CurrentEventInfo&) {
        // Fills the stock anew, since the tickets pulled under the previous seed are gone.
        events().SetEventLotteryBoxInfo(27);
        auto step = events().GetEventLotteryBoxData(27);
        // Counts along with the event: grade n is at index n - 1. Grades from 5 on aren't limited
        // and so aren't tracked.
        std::vector<int> stock{step->grade1, step->grade2, step->grade3, step->grade4};
        for (int pull = 0; stock != std::vector<int>(4); pull++) {
            // Pulls of unlimited grades don't lower the stock, so the loop needs a bound in case a
            // limited one stops coming.
            ASSERT_LT(pull, 5000);
            int grade = events().GetEventLotteryTicket(27).grade;
            if (grade <= 4) ASSERT_GE(--stock.at(size_t(grade - 1)), 0);
            if (grade <= 4) EXPECT_TRUE(isReward(events().GetLotteryBoxReward(27, grade))) << grade;
        }
        // With the four limited grades used up, a further ticket has to be of grade 5 or above.
        EXPECT_GE(events().GetEventLotteryTicket(27).grade, 5);
    });
}

TEST_F(EventGamesTest, CratesFromTheSeaNeverHoldTheSameTwiceNotEvenAfterARestart) {
    constexpr int pier = 27, crate = 3;
    start(pier);
    int crates = events().GetEventLotteryBoxData(pier)->grade3;
    std::set<int> found;
    for (int opened = 0; opened < crates; opened++) {
        // Starts the event again halfway through; the crates opened so far have to be remembered
        // across that.
        if (opened == crates / 2) start(pier);
        // insert reports false for an id that is in the set already, so the first repeat fails.
        EXPECT_TRUE(found.insert(events().GetLotteryBoxReward(pier, crate).rewardId).second);
    }
    EXPECT_EQ(events().GetBoxesLeft(pier, crate)->left, 0);
}

TEST_F(EventGamesTest, ThePotShowsTheSameCardsUntilOneIsTaken) {
    fromEachSeed(23, [&](CurrentEventInfo& event) {
        auto cards = events().SelectMagicPotEventReward(23, 1, 2);
        // A copy, to show that asking for the cards again doesn't draw anew.
        auto drawn = event.rewardGetInfoList;
        ASSERT_EQ(cards.size(), 3u);
        EXPECT_EQ(std::ranges::count(cards, true, &DefsValue::EventRewardInfo::isReal), 1);
        events().SelectMagicPotEventReward(23, 1, 2);
        EXPECT_EQ(event.rewardGetInfoList, drawn);
        // Taking a card ends the round: the saved drawing becomes empty, which makes room for the
        // next.
        events().GetEventReward(23, cards[0], E_GetItemPrice::Event, 23, true, true);
        EXPECT_EQ(event.localEventData->rewardGetInfo, "");
    });
}

TEST_F(EventGamesTest, CardsAndStarsUseUpTheFreePlaysAndPay) {
    // The free plays aren't given back between seeds, so the rounds together use them up. The
    // check for 0 afterwards needs at least as many seeds as there are free plays.
    fromEachSeed(2, [&](CurrentEventInfo&) {
        events().DoStartMatchCardGame(2);
        events().DoEndMatchCardGame(2);
        EXPECT_EQ(events().SelectMatchCardEventReward(2).size(), 3u);
    });
    EXPECT_EQ(events().GetCanRestartMatchCardGameCount(2), 0);
    fromEachSeed(18, [&](CurrentEventInfo&) {
        events().DoStartShootingStarGame(18, true);
        events().UpdateShootingStarItemCount(18, 9);
        // One life lost leaves 2, so a game starts with 3.
        EXPECT_EQ(events().UpdateShootingStarLife(18, -1), 2);
        std::set<std::pair<int, int>> kinds;
        // emplace reports false for a kind seen before: the same reward has to come as one entry
        // with a larger amount, not as two.
        for (auto& reward : events().SelectShootingStarEventReward(18))
            EXPECT_TRUE(kinds.emplace(int(reward.rewardType), reward.rewardId).second);
        EXPECT_FALSE(kinds.empty());
        events().DoEndShootingStarGame(18);
    });
    EXPECT_EQ(events().GetCanRestartShootingStarGameCount(18), 0);
}

TEST_F(EventGamesTest, StarsOpenOneAfterAnotherAndBoxesComeToAnEnd) {
    using enum Event_Zodiac_Star_State;
    fromEachSeed(20, [&](CurrentEventInfo&) {
        EXPECT_EQ(events().GetZodiacStarState(20, 3, 2), NotOpen);
        // Three claims bring star 1 to its end, and that opens star 3. The claims are forgotten
        // when fromEachSeed empties its lists, which is why star 3 is closed again under the next
        // seed.
        for (int claim = 0; claim < 3; claim++) {
            EXPECT_EQ(events().GetZodiacStarState(20, 1, 3), Opened);
            events().GetZodiacStarReward(20, 1);
        }
        EXPECT_EQ(events().GetZodiacStarState(20, 1, 3), EndOpen);
        EXPECT_EQ(events().GetZodiacStarState(20, 3, 2), Opened);
        EXPECT_TRUE(isReward(events().SelectEventRandomReward(20)));
    });
    // An event that isn't there gives an empty reward rather than a failure.
    EXPECT_FALSE(isReward(events().SelectEventRandomReward(999)));
}

TEST_F(EventGamesTest, ABoxIsOpenedButLoggedAsWhatWasBought) {
    constexpr int fair = 20, group = 20, price = 25;
    start(fair);
    // The result is dropped on purpose: this call takes away what has been logged so far, so that
    // the gift below is the one entry left.
    itemLog();
    auto given = Events::controller().GiveDrawn(fair, Events::reward(Event_Reward_Type::RandomRewardBox, group, 1),
                                                E_GetItemPrice::Event, price);
    EXPECT_TRUE(isReward(given));
    // What the player gets is the content of the box, while the log further down names the group
    // of the box and its price.
    EXPECT_NE(given.rewardType, Event_Reward_Type::RandomRewardBox);
    auto log = itemLog();
    ASSERT_EQ(log.size(), 1u);
    EXPECT_EQ(log[0]["item_id"].integer(), group);
    EXPECT_NE(log[0]["use_items"].text().find("25"), std::string::npos);
}

TEST_F(EventGamesTest, ALentGuestStaysWithoutATicket) {
    constexpr int juniper = 10006, ticket = 30036, fair = 20, star = 7;
    world->add<LandmarkController>();
    start(fair);
    EXPECT_EQ(events().GetZodiacStarState(fair, star, 1), Event_Zodiac_Star_State::NotOpen);
    // A guest who is lent for this event is enough to open the star.
    player->AddTempTravelerInfo(juniper, fair);
    EXPECT_EQ(events().GetZodiacStarState(fair, star, 1), Event_Zodiac_Star_State::Opened);
    // The ticket of a guest who is here on loan ends the loan and is used up by it, so none is
    // left in the count. The second one finds no loan and is kept.
    events().GetEventReward(fair, Events::reward(Event_Reward_Type::TravelerTicket, ticket, 1), true);
    EXPECT_FALSE(player->IsTempInvitedTraveler(juniper, fair));
    EXPECT_EQ(money().GetVipTicketCount(ticket), 0);
    events().GetEventReward(fair, Events::reward(Event_Reward_Type::TravelerTicket, ticket, 1), true);
    EXPECT_EQ(money().GetVipTicketCount(ticket), 1);

    player->AddTempTravelerInfo(juniper, fair);
    // Does the same with a ticket the player holds already: the count goes from 1 back to 0.
    player->CheckTempTravelerInfo();
    EXPECT_FALSE(player->IsTempInvitedTraveler(juniper, fair));
    EXPECT_EQ(money().GetVipTicketCount(ticket), 0) << "a ticket from elsewhere is spent on the stay";
}

TEST_F(EventGamesTest, TheBoostsOfTheFactoryComeBackWithAClockThatWasAhead) {
    constexpr int works = 28;
    constexpr double ahead = 3 * 86400;
    start(works, 2 * ahead);
    // Looks the record up at each call, so that it is the current one after the second start.
    auto record = [] { return Events::recordOf<DataObject::EventTypeFactoryData>(works, Event_Game_Type::Factory); };
    // The boosts begin while the clock is three days ahead. Once it goes back, the times they
    // saved lie about 259,200 seconds in the future.
    pass(ahead);
    events().StartFactoryCheerEvent(works, 0);
    events().StartFactoryFeverEvent(works, 0);
    events().EndFactoryLuckyEvent(works);
    pass(-ahead);
    // Starting again is what has to bring the saved times back; all four must then lie less than
    // an hour ahead.
    start(works);
    constexpr double longest = 3600;
    for (double moment : {record()->cheerEventEndTimeList[0], record()->feverEventEndTime,
                          record()->feverEventRemainStartTime, record()->luckyEventRemainStartTime})
        EXPECT_LT(moment - now(), longest);
}

TEST_F(EventGamesTest, TheFactoryPricesItsLevelsAndFillsItsPass) {
    start(28);
    // Levels 0, 1 and 3 fit 11 + 20 * level. By that, level 4 would cost 91, but it costs 181, so
    // the cases stand on both sides of a jump.
    for (auto [level, price] : {std::pair(-1, 0), {0, 11}, {1, 31}, {3, 71}, {4, 181}})
        EXPECT_EQ(events().GetSlotUpgradeNeedPoint(28, 0, level), price);
    EXPECT_FALSE(events().IsCanGetEventPassReward(28));
    // Sales of 100 make one pass reward due, and collecting it leaves nothing more to collect.
    events().AddFactoryTotalProductSellPrice(28, 100);
    EXPECT_TRUE(events().IsCanGetEventPassReward(28));
    events().GetFactoryPassReward(28, 0);
    EXPECT_FALSE(events().IsCanGetEventPassReward(28));
    // A million seconds away are cut to 28800, which is eight hours.
    EXPECT_EQ(events().SetFactoryOfflinePassedTime(28, 1e6), 28800);
}

TEST_F(EventGamesTest, APuzzleBecomesWholeWithOneTicket) {
    PersonalEventController& puzzles = *PersonalEventController::Instance();
    puzzles.SetPersonalEventInfo(1, 1, 1);
    const auto& puzzle = *puzzles.GetPersonalEventData();
    EXPECT_FALSE(puzzles.ChoosePiece(1));
    auto first = puzzles.OpenEventBox(Event_Box_Open_Type::RainbowCoin, 1).at(0);
    ASSERT_EQ(first.rewardType, Event_Reward_Type::PuzzlePiece);
    player->AddLocalPersonalOpenBoxPoint(100);
    // Even with the points at hand, a piece that is owned already is refused, and so are numbers
    // outside the puzzle of ten.
    for (int piece : {first.rewardId, -1, 11}) EXPECT_FALSE(puzzles.ChoosePiece(piece)) << piece;

    // Far more boxes than ten pieces need: the list has to stop at ten, and the ticket comes once.
    puzzles.OpenEventBox(Event_Box_Open_Type::Ruby, 1000);
    EXPECT_EQ(puzzles.RecordOf(puzzle).puzzleInfoList.size(), 10u);
    EXPECT_EQ(puzzles.StateOf(puzzle), PersonalEventController::State::Ready);
    EXPECT_EQ(inventory().GetItemCount(30035), 1);

    // One free box and three others can be opened by ads; the next attempt gives an empty list.
    for (bool isFree : {true, false, false, false})
        EXPECT_EQ(puzzles.OpenEventBox(Event_Box_Open_Type::Ads, 1, isFree).size(), 1u);
    EXPECT_TRUE(puzzles.OpenEventBox(Event_Box_Open_Type::Ads, 1).empty());
}
