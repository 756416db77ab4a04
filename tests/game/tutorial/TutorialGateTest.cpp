/*
 * Checks CheckTutorial(), which brings the list of cleared pages into line with how far the player
 * has come. The fixture builds a world of its own with a book that has no pages, sets the open
 * area and camp level directly, calls CheckTutorial() and compares the whole list, order included.
 */
#include "game/tutorial/TutorialGate.h"

#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/Main.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

/// A player who has learned the first pages.
class TutorialGateTest : public UITest {
protected:
    TutorialGateTest() {
        world->add<Main>();
        world->add<InventoryController>();
        world->add<TravelAreaController>();
        world->add<TravelerController>();
        player->Tutorial.ClearTutorials = {8};
        testTemplate("no-lessons", R"(<object name="tutorialBook"><TutorialBook/>
            <TutorialUI tutorialBlockBox="" blockMaskBtn="" blockMaskBgImg="" guideHand="" guideText="" tipText="" rewardBar=""/>
        </object>)");
        screens->UseTemplate(E_UIType::TutorialUI, "no-lessons");
    }
    // Destroyed at once, so the controllers are gone before the next test makes its own.
    ~TutorialGateTest() override { world->destroyNow(); }

    // Has to stay above the player, whose initialiser adds to it.
    Ref<Object> world = &Object::make("world");
    Ref<LocalUserInfo> player = &world->add<LocalUserInfo>();
};

// The list grows from call to call. With the progress the world starts with nothing is added; open
// area 3 adds 10 and 11; area 4 with camp level 8 adds 19 to 25 behind them.
TEST_F(TutorialGateTest, WhatPlayHasTaughtCountsAsCleared) {
    CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, std::vector{8});
    world->get<TravelAreaController>()->_lastOpenId = 3;
    CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, (std::vector{8, 10, 11}));
    world->get<TravelAreaController>()->_lastOpenId = 4;
    player->BaseCamp.envLevel = 8;
    CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, (std::vector{8, 10, 11, 19, 20, 21, 22, 23, 24, 25}))
        << "one step at a time";
}

// A tutorial flag that was left on is switched off. In the second half pages 25 to 28 are already
// in the list, so a camp level of 8 no longer adds 19.
TEST_F(TutorialGateTest, EndsWithTheLastPages) {
    screens->IsTutorialOn = true;
    CheckTutorial();
    EXPECT_FALSE(screens->IsTutorialOn);

    player->Tutorial.ClearTutorials = {8, 25, 26, 27, 28};
    player->BaseCamp.envLevel = 8;
    CheckTutorial();
    EXPECT_FALSE(player->IsClearedTutorial(19)) << "there is nothing left to catch up with";
}
