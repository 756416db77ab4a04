/*
 * Checks when lessons count as learned and when the popups of the start may appear. The fixture
 * builds a world with the controllers that the tutorial looks at, marks lesson 8 as cleared and
 * replaces the tutorial screen with one that has no lessons. The tests then change the player's
 * progress, call CheckTutorial or ShowFirstOpenUI and look at the cleared list or at the screen
 * that opened.
 */
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/items/InventoryController.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/words/Holds.h"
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
    ~TutorialGateTest() override { world->destroyNow(); }

    // Declared before player, which is added to it while the members are initialised.
    Ref<Object> world = &Object::make("world");
    Ref<LocalUserInfo> player = &world->add<LocalUserInfo>();
};

TEST_F(TutorialGateTest, WhatPlayHasTaughtCountsAsCleared) {
    screens->CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, std::vector{8});
    // Progress in the travel areas alone adds 10 and 11. The higher camp level and the next area
    // further down add 19 to 25.
    world->get<TravelAreaController>()->_lastOpenId = 3;
    screens->CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, (std::vector{8, 10, 11}));
    world->get<TravelAreaController>()->_lastOpenId = 4;
    player->BaseCamp.envLevel = 8;
    screens->CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, (std::vector{8, 10, 11, 19, 20, 21, 22, 23, 24, 25}))
        << "one step at a time";
}

TEST_F(TutorialGateTest, EndsWithTheLastPages) {
    screens->IsTutorialOn = true;
    screens->CheckTutorial();
    EXPECT_FALSE(screens->IsTutorialOn);

    // Lesson 19 is missing from this list and the camp level is 8, yet it is not added, because
    // the last lessons are already there.
    player->Tutorial.ClearTutorials = {8, 25, 26, 27, 28};
    player->BaseCamp.envLevel = 8;
    screens->CheckTutorial();
    EXPECT_FALSE(player->IsClearedTutorial(19)) << "there is nothing left to catch up with";
}

TEST_F(TutorialGateTest, ThePopupsOfTheStartComeInTurnOnceAndCoverNothing) {
    constexpr E_UIType last = E_UIType::CrossPromotionPopupUI;
    testTemplate("last-popup", "<object><UIBase/></object>");
    screens->UseTemplate(last, "last-popup");
    world->add<AttendanceController>();
    world->add<MoneyDataController>();
    world->add<GamePlayManager>();
    player->Tutorial.ClearTutorials = {8, 15};
    screens->Show(E_UIType::MenuUI);
    auto opensLast = [&] {
        // Closing it first makes the answer speak of this call and not of an earlier opening.
        screens->Close(last);
        screens->ShowFirstOpenUI();
        return screens->IsOpen(last);
    };
    screens->IsTutorialOn = true;
    EXPECT_FALSE(opensLast());
    screens->IsTutorialOn = false;
    // While the lobby is held hidden, the popup waits. The request is not lost: it opens after the
    // release without another call, and from then on it counts as shown.
    Hold lobby = hideLobby();
    EXPECT_FALSE(opensLast()) << "what the player has opened is not covered";
    lobby.release();
    wait(0.1);
    EXPECT_TRUE(screens->IsOpen(last)) << "it goes on afterwards, and without banners is not kept waiting for theirs";
    EXPECT_FALSE(opensLast());
}
