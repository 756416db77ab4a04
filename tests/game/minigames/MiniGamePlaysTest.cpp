/*
 * Plays whole rounds of the five mini games through their screens and checks the coins they pay. A
 * test opens a game with begin(), then playWith() repeats a player's turn until the result shows,
 * and coinsWon() reads the reward. The simulated players differ in reaction time or memory, so the
 * tests also hold the difficulty in place: ordinary players must earn something, and only very
 * good ones the most. Plays are limited, so tests with many rounds raise the limit first.
 */
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Image.h"
#include "game/actors/models/MiniGameActor.h"
#include "game/minigames/MiniGameController.h"
#include "game/minigames/screens/MiniGameBaseUI.h"
#include "game/minigames/screens/MiniGamePudding_FoodRail.h"
#include "game/ui/widgets/RewardRow.h"
#include "game/ui/widgets/drag/CommonDragPanel.h"
#include "tests/game/minigames/Players.h"
#include "tests/game/travelers/RosterTest.h"

#include <numeric>
#include <set>

namespace {

/// Players who see what the screen shows, and press it.
class MiniGamePlaysTest : public RosterTest {
protected:
    MiniGamePlaysTest() {
        if (!GamePlayManager::CheckInstance()) world.add<GamePlayManager>();
        start();
        world.add<MiniGameController>().Init();
        testTemplate("mini-game-spots", R"(
            <object>
                <object tag="Tag_MiniGameFish">
                    <MiniGameFishSpot/> <object name="originSpots"/> <object name="stage"/>
                    <object name="fishTr"/> <object name="biteTr"/>
                </object>
                <mini-star-hut/>
                <object tag="Tag_MiniGamePudding">
                    <MiniGamePuddingSpot/> <object name="originSpots"/> <object name="stage"/>
                    <object name="sitPosTr"><object count="2"/></object>
                    <object name="waitPosTr"><object count="2"/></object>
                    <object name="outPosTr"><object count="2"/></object>
                    <object name="puddingEndPosTr"/> <object name="viewTr"/> <object name="endViewTr"/>
                </object>
            </object>)")
            ->make(&world);
        // A fixed seed makes the rounds repeatable; the coin bounds in the tests below are checked
        // against chance.
        dice().reseed(7);
    }

    void begin(E_UIType type) {
        UIManager::Instance().Show(type);
        game = UIManager::Instance().GetUI(type)->get<MiniGameBaseUI>();
        // Waits at least once, so that the screen has had time to become busy before it is asked.
        do wait(0.5f);
        while (game->IsBusy());
        game->OnClickGameStart();
    }
    bool isOver() const { return game->State() == MiniGameBaseUI::MiniGameState::Result; }
    /// Until the result can be taken.
    void playWith(const std::function<void()>& turn) {
        // The cap ends a round that would never finish. As each turn adds at least 0.02 s, 6000
        // turns allow no less than 120 s of play.
        for (int turns = 0; turns < 6000 && !isOver(); turns++) {
            turn();
            wait(0.02f);
        }
        // A failed assertion leaves only this function, so the calling test goes on with its next
        // line.
        ASSERT_TRUE(isOver());
        wait(2.5f);
    }
    // Reads the first reward only, so it must be called after the result is there and before a
    // restart.
    int coinsWon() const { return game->Rewards().at(0).RewardId == coin ? game->Rewards()[0].RewardCount : 0; }
    Object& part(std::string_view name) const { return *game->object().find(name); }

    void fishWell() {
        playWith([&] {
            // Child 1 of the bar is the gold zone and child 0 the green one. The tap comes without
            // delay, while the pointer is inside.
            Transform& gold = part("gaugeBarAreaRectTr").children()[1]->transform();
            if (gold.covers(part("fishGaugeTriRectTr").transform().position().xy())) press(part("hitBtn"));
        });
    }

    /// Taps a wanted dish that it has seen for so long.
    void serve(float reaction) {
        playWith([&] {
            for (auto& rail : game->object().findAll<MiniGamePudding_FoodRail>())
                for (auto& dish : rail->object().findAll<PressArea>()) {
                    auto food = dish->object().find<Image>();
                    // A dish counts only while the screen takes input, the rail still waits for
                    // its order, and the dish shows the ordered food with its middle inside the
                    // rail.
                    auto isWanted = [&] {
                        return !game->IsBusy() && !rail->isDelivered && food->object().active() &&
                               food->sprite() == rail->foods[size_t(rail->orderedFood)] &&
                               rail->transform().covers(food->transform().position().xy());
                    };
                    if (!isWanted()) continue;
                    wait(reaction);
                    // During the reaction time the dish may have left the rail or the order may
                    // have changed. Tapping without a second look could hit a wrong dish and block
                    // the rails.
                    if (isWanted()) press(dish->object());
                }
        });
    }

    void catchStars(float reaction) {
        StarCatcher catcher{game->object(), wait, reaction};
        playWith([&] { catcher.turn(); });
    }
    void matchCards(size_t memory) {
        // The matcher is made anew for each round but lives through all its turns, so it remembers
        // cards within a round and starts the next one with an empty memory.
        CardMatcher matcher{game->object(), wait, memory};
        playWith([&] { matcher.turn(); });
    }

    /// Sweeps the field lane by lane, and needs so long to tell who has come into the lens.
    void search(float reaction) {
        constexpr float unitsPerSecond = 600, sight = 150;
        auto finger = game->object().find<CommonDragPanel>();
        Transform& field = part("field").transform();
        // The lens stands still and the field moves under it, so looking at a place shifts the
        // field by its negative. Adding the field's position to the new place therefore gives the
        // way from the old one: from y -665 to -570 it is 95 units, or about 0.16 s.
        auto lookAt = [&](Vec2 place) {
            wait(length(place + field.anchoredPosition()) / unitsPerSecond);
            field.setAnchoredPosition(place * -1.0f);
        };
        std::set<size_t> seen;
        int step = 0;
        playWith([&] {
            // Four lanes of 15 stops, and after step 59 the sweep begins again. Odd lanes run the
            // other way: lane 0 ends at y 665, and lane 1 starts there, so changing lanes costs
            // only the 275 units sideways.
            int lane = step / 15 % 4, along = step++ % 15;
            Vec2 place{float(lane) * 275 - 412, float(along - 7) * (lane % 2 ? -95.0f : 95.0f)};
            lookAt(place);
            for (size_t i = 0; i < part("field").children().size(); i++) {
                Vec2 character = part("field").children()[i]->transform().anchoredPosition();
                // The order of the two checks matters: a character is marked as seen only once it
                // is within sight. From then on it costs no more time in this round.
                if (length(character - place) > sight || !seen.insert(i).second) continue;
                wait(reaction);
                // The first four children are the ones to find. The others have already cost the
                // player the reaction time.
                if (i >= 4) continue;
                lookAt(character);
                // A tap counts only after the lens has rested a while, so even the quickest player
                // waits 0.35 s here.
                wait(std::max(reaction, 0.35f));
                finger->onPointerDown({});
                finger->onPointerUp({});
            }
        });
    }

    /// Their coins, the fewest first.
    std::vector<int> twelveRounds(const std::function<void()>& round) {
        std::vector<int> coins;
        while (coins.size() < 12) {
            round();
            coins.push_back(coinsWon());
            // Restarting after the last round too leaves a running game, so a second series can
            // follow at once. With begin(), one series uses 13 plays.
            game->OnClickGameReStart();
            wait(1.3f);
        }
        std::ranges::sort(coins);
        return coins;
    }

    static float average(const std::vector<int>& coins) {
        return float(std::accumulate(coins.begin(), coins.end(), 0)) / float(coins.size());
    }

    static constexpr int coin = 10019;
    Ref<MiniGameBaseUI> game;
};

} // namespace

TEST_F(MiniGamePlaysTest, APlayIsCountedOnceAndItsRewardGivenOnce) {
    begin(E_UIType::MiniGameFishUI);
    // The game is already running, so this second start must not count as another play.
    game->OnClickGameStart();
    EXPECT_EQ(player.MiniGame.playCount, 1);
    fishWell();
    EXPECT_EQ(coinsWon(), 5);
    EXPECT_EQ(items.GetItemCount(coin), 5) << "the game may end before anybody taps";

    // The second restart and the late collecting must change nothing: one more play is counted,
    // and the 5 coins given when the first round ended stay 5.
    game->OnClickGameReStart();
    game->OnClickGameReStart();
    game->OnClickGetReward();
    wait(1.5f);
    EXPECT_EQ(items.GetItemCount(coin), 5);
    EXPECT_EQ(player.MiniGame.playCount, 2);

    fishWell();
    // Nobody collects the second reward. Closing the screen must still leave both rounds in the
    // total, 5 and 5.
    UIManager::Instance().Close(E_UIType::MiniGameFishUI);
    EXPECT_EQ(player.MiniGame.GetTotalPoint(), "10");
}

TEST_F(MiniGamePlaysTest, CoinsOfAnAdAreSeenBesideThoseOfThePlayAndOfTwoEvents) {
    begin(E_UIType::MiniGameFishUI);
    fishWell();
    const auto coins = game->Rewards().at(0);
    // Four rewards are the most crowded case of the row; even then no cell may reach down over the
    // button.
    part("rewardInfos").get<RewardRow>()->show({coins, coins, coins, coins});
    wait(0.1f);
    const Area button = part("getRewardBtn").transform().screenArea();
    for (auto& reward : part("rewardInfos").children())
        EXPECT_GE(reward->transform().screenArea().min.y, button.max().y);
}

TEST_F(MiniGamePlaysTest, WhoOnlyReactsToTheZonesCatchesTheMiddleReward) {
    begin(E_UIType::MiniGameFishUI);
    playWith([&] {
        Transform& green = part("gaugeBarAreaRectTr").children()[0]->transform();
        if (!green.covers(part("fishGaugeTriRectTr").transform().position().xy())) return;
        // The pointer moves on during these 0.4 s, so the tap lands somewhat later than the moment
        // the green zone was entered.
        wait(0.4f);
        press(part("hitBtn"));
    });
    EXPECT_EQ(coinsWon(), 3);
}

TEST_F(MiniGamePlaysTest, OnlyTheQuickestHandsServeAll) {
    player.GetMiniGameData(2).playLimit = 99;
    begin(E_UIType::MiniGamePuddingUI);
    std::vector<int> usual = twelveRounds([&] { serve(0.4f); });
    std::vector<int> quick = twelveRounds([&] { serve(0.15f); });
    // The list is sorted, so index 2 is the third worst round: at least ten of the twelve pay 3 or
    // more, and at least three miss the full 6.
    EXPECT_GE(usual[2], 3);
    EXPECT_LT(usual[2], 6);
    EXPECT_EQ(quick.back(), 6);
}

TEST_F(MiniGamePlaysTest, AWrongDishBlocksTheRails) {
    begin(E_UIType::MiniGamePuddingUI);
    auto rail = game->object().find<MiniGamePudding_FoodRail>();
    for (auto& dish : rail->object().findAll<PressArea>())
        if (dish->object().find<Image>()->sprite() != rail->foods[size_t(rail->orderedFood)]) press(dish->object());
    EXPECT_TRUE(game->IsBusy());
    EXPECT_FALSE(rail->isDelivered);
    wait(1.1f);
    EXPECT_FALSE(game->IsBusy());
}

TEST_F(MiniGamePlaysTest, TheHostPutsItsSuitcaseDownAndHoldsThePuddingUpright) {
    begin(E_UIType::MiniGamePuddingUI);
    // A player who does nothing lets the round run out on its own.
    playWith([] {});
    Object& hand = *world.find("puddingEndPosTr")->find<MiniGameActor>()->attachRightHand;
    EXPECT_FALSE(hand.child("ownRightHand")->shown());
    const Transform& pudding = hand.children().back()->find<MeshRenderer>()->transform();
    // An upward share of 0.7 allows a tilt of about 45 degrees. Ten looks, 0.4 s apart, cover the
    // host's movement and not just one pose.
    for (int i = 0; i < 10; i++, wait(0.4f)) EXPECT_GT(pudding.up().y, 0.7f);
}

TEST_F(MiniGamePlaysTest, CardsCostAPlayOnlyAfterTheCountdown) {
    begin(E_UIType::MiniGameCardMatchUI);
    wait(3);
    // Three seconds after begin() the countdown still runs, so a second click must neither start
    // the game nor use up a play.
    game->OnClickGameStart();
    EXPECT_EQ(player.MiniGame.playCount, 0);
    wait(1);
    EXPECT_EQ(player.MiniGame.playCount, 1);
}

TEST_F(MiniGamePlaysTest, WhoeverComesBackFromSomethingElseSeesTheCardsForAsLong) {
    begin(E_UIType::MiniGameCardMatchUI);
    auto card = game->object().find<EventMatchCard>();
    // Samples the card every 0.1 s, which makes the sum accurate only to about a step at each turn
    // of the card. The wide tolerance at the end allows for this.
    auto secondsFaceUp = [&](float seconds) {
        float seen = 0;
        for (float passed = 0; passed < seconds; passed += 0.1f, wait(0.1f)) seen += card->IsFaceUp() ? 0.1f : 0;
        return seen;
    };
    // Leaves the question open for 20 s, far longer than the countdown or the showing of the
    // cards, so a game that ran on behind it would be noticed.
    auto answerLater = [&] {
        UIManager::Instance().AskToLeave(UI::UIOpenType::Popup);
        wait(20);
        UIManager::Instance().CloseAllPopUp();
    };
    wait(1);
    answerLater(); // while it counts down
    float seen = secondsFaceUp(5);
    EXPECT_GT(seen, 1);
    answerLater();
    // The time before and after the second question must add up to one full showing, with nothing
    // lost or granted anew.
    EXPECT_NEAR(seen + secondsFaceUp(5), 3.2f, 0.4f);
}

TEST_F(MiniGamePlaysTest, WhoeverKnowsAllPairsNeedNotWaitForTheCards) {
    begin(E_UIType::MiniGameCardMatchUI);
    while (game->IsBusy()) wait(0.1f);
    auto cards = game->object().findAll<EventMatchCard>();
    // Sorting by character puts the two cards of a pair side by side and the special card first.
    std::ranges::sort(cards, {}, [](auto& card) { return card->characterId; });
    cards.erase(cards.begin()); // the special one
    // Each card must open 0.45 s after the one before, even when that one has just completed a
    // pair.
    for (auto& card : cards) {
        card->onPointerDown({});
        ASSERT_TRUE(card->IsFaceUp());
        wait(0.45f);
    }
}

TEST_F(MiniGamePlaysTest, TheBoardIsClearedWhateverItsSpecialCard) {
    using enum Event_MatchCard_SpecialType;
    player.GetMiniGameData(4).playLimit = 9;
    begin(E_UIType::MiniGameCardMatchUI);
    for (auto special : {Joker, Insight, AddTime, Shuffle}) {
        auto cards = game->object().findAll<EventMatchCard>();
        std::ranges::sort(cards, {}, [](auto& card) { return card->characterId; });
        // The kind is overwritten before a card is turned, so each of the four kinds gets its own
        // round whatever was dealt.
        cards[0]->type = special;
        std::swap(cards[0], cards[1]); // it is turned while another lies open
        playWith([&] {
            auto next = std::ranges::find_if(cards, [](auto& card) { return !card->isMatched && !card->IsFaceUp(); });
            if (next != cards.end()) (*next)->onPointerDown({});
        });
        EXPECT_EQ(coinsWon(), 8) << enumName(special);
        game->OnClickGameReStart();
        wait(1.5f);
    }
}

TEST_F(MiniGamePlaysTest, FourFindsInTheDarkArePerfect) {
    begin(E_UIType::MiniGameDarkUI);
    wait(0.6f);
    auto finger = game->object().find<CommonDragPanel>();
    Vec2 lens = part("enterCheckerOn").transform().position().xy();
    // Dragging from a place to the lens brings what is there under it. A stroke that starts at the
    // lens moves nothing and so acts as a tap.
    auto stroke = [&](Vec2 from) {
        finger->onPointerDown({.position = from});
        finger->onDrag({.position = lens});
        finger->onPointerUp({.position = lens});
    };
    for (size_t i = 0; i < 4; i++) {
        stroke(part("field").children()[i]->transform().position().xy());
        wait(0.1f);
        // Only 0.1 s after the move this tap comes too early; the same tap 0.4 s later finds the
        // character.
        stroke(lens);
        EXPECT_FALSE(isOver()) << "the lens has to rest first";
        wait(0.4f);
        stroke(lens);
    }
    ASSERT_TRUE(isOver());
    EXPECT_EQ(coinsWon(), 7);
}

TEST_F(MiniGamePlaysTest, OnlyTheQuickestWalkerReachesTheTopTier) {
    player.GetMiniGameData(5).playLimit = 99;
    begin(E_UIType::MiniGameShootingStarUI);
    float usual = average(twelveRounds([&] { catchStars(0.4f); }));
    EXPECT_GE(usual, 6);
    EXPECT_LT(usual, 15);
    int best = 0; // one play in five
    // Stops at the first series with a round of 18. At worst six series follow the usual one,
    // which makes 85 plays with begin(), still below the limit of 99.
    for (int days = 0; days < 6 && best < 18; days++) best = twelveRounds([&] { catchStars(0.1f); }).back();
    EXPECT_EQ(best, 18);
}

TEST_F(MiniGamePlaysTest, OnlyAGoodMemoryClearsTheBoard) {
    player.GetMiniGameData(4).playLimit = 99;
    begin(E_UIType::MiniGameCardMatchUI);
    float usual = average(twelveRounds([&] { matchCards(3); }));
    EXPECT_GE(usual, 3);
    EXPECT_LT(usual, 8);
    // Index 5 of the sorted list means that at least seven of twelve rounds pay 8; a single lucky
    // round would not do.
    EXPECT_EQ(twelveRounds([&] { matchCards(25); })[5], 8);
}

TEST_F(MiniGamePlaysTest, OnlyQuickEyesFindAllInTheDark) {
    player.GetMiniGameData(3).playLimit = 99;
    begin(E_UIType::MiniGameDarkUI);
    float usual = average(twelveRounds([&] { search(0.4f); }));
    EXPECT_GE(usual, 3);
    EXPECT_LT(usual, 7);
    EXPECT_EQ(twelveRounds([&] { search(0.15f); })[5], 7);
}
