#include "game/economy/TravelAreaController.h"
#include "game/items/InventoryController.h"
#include "game/shell/Main.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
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
    }
    ~TutorialGateTest() override { world->destroyNow(); }

    Ref<Object> world = &Object::make("world");
    Ref<LocalUserInfo> player = &world->add<LocalUserInfo>();
};

TEST_F(TutorialGateTest, WhatPlayHasTaughtCountsAsCleared) {
    screens->CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, std::vector{8});
    player->BaseCamp.envLevel = 8;
    screens->CheckTutorial();
    EXPECT_EQ(player->Tutorial.ClearTutorials, (std::vector{8, 19, 20, 21, 22, 23, 24, 25}));
}

TEST_F(TutorialGateTest, EndsWithTheLastPages) {
    screens->IsTutorialOn = true;
    screens->CheckTutorial();
    EXPECT_FALSE(screens->IsTutorialOn);

    player->Tutorial.ClearTutorials = {8, 25, 26, 27, 28};
    player->BaseCamp.envLevel = 8;
    screens->CheckTutorial();
    EXPECT_FALSE(player->IsClearedTutorial(19)) << "there is nothing left to catch up with";
}
