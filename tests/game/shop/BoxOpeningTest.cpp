/*
 * Plays the opening of one box, hides the screen before and after the burst, and reads from the
 * scale of the lid how far the box has come.
 */
#include "game/shop/boxes/BoxOpening.h"

#include "game/events/kit/EventStage.h"
#include "game/ui/UIBase.h"
#include "tests/game/ui/PlayedUITest.h"

namespace {

class BoxOpeningTest : public PlayedUITest {
protected:
    float lid() const { return screen.find<EventStage>()->stage()->find("lid")->transform().localScale().x; }

    Object& screen = build("<box-opening><UIBase/></box-opening>");
};

TEST_F(BoxOpeningTest, WhatHasBurstOpenStaysOpenUnderAPopup) {
    screen.find<BoxOpening>()->Play(Asset<Template>::find("box_1"), {{.count = 1}});
    wait(0.5);
    screen.hide();
    // Hidden time must not count: the box bursts within the 2.1 seconds shown afterwards, so five
    // would have been plenty.
    wait(5);
    screen.show();
    wait(0.1);
    EXPECT_EQ(lid(), 1) << "it had only shaken";
    wait(2);
    EXPECT_LT(lid(), 0.1);
    screen.hide();
    screen.show();
    wait(0.1);
    EXPECT_LT(lid(), 0.1);
}

} // namespace
