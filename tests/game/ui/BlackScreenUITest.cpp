/*
 * Checks the black screen that covers changes of scene: how fades replace each other, when their
 * end is reported, and when the screen hides itself. The tests start a fade while another one runs
 * or waits, let a little time pass, and compare the alpha and the notes that the callbacks leave
 * in heard.
 */
#include "game/ui/popups/BlackScreenUI.h"

#include "tests/game/ui/UITest.h"

class BlackScreenUITest : public UITest {
protected:
    // Also 0 for a screen that is active but transparent, so tests of touch blocking check
    // active() as well.
    float blackness() const { return black->object().active() ? black->object().find<CanvasGroup>()->alpha() : 0; }

    Ref<BlackScreenUI> black = screens->blackScreenUI;
};

TEST_F(BlackScreenUITest, EveryFadeTellsItsEnd) {
    black->ShowUI(true, note("black "));
    // The second request joins a fade that is already under way, and both callbacks are still
    // called.
    black->ShowUI(true, note("too "));
    wait(0.05);
    black->ShowUI(false, note("clear ")); // what was black a little stays it for a moment
    EXPECT_EQ(heard, "black too ");
    float reached = blackness();
    wait(0.1);
    EXPECT_EQ(blackness(), reached);
    wait(0.3);
    EXPECT_EQ(heard, "black too clear ");
    EXPECT_FALSE(black->object().shown());

    black->ShowUIImmediately(true, note("at once "));
    EXPECT_EQ(blackness(), 1);
    // The screen is black already, so the callback comes during the call, with no frame in
    // between.
    black->ShowUI(true, note("already"));
    EXPECT_EQ(heard, "black too clear at once already");
}

TEST_F(BlackScreenUITest, BlockingTouchesNeverTakesTheBlackAway) {
    black->DoTransparentBlock(0.1f, note("free "));
    EXPECT_EQ(blackness(), 0);
    EXPECT_TRUE(black->object().active());
    black->DoFade(true, 0.05f, 0, Ease::Linear, {});
    // The transparent block has run out by now, and its end must not remove the black that came
    // after it.
    wait(0.2);
    EXPECT_EQ(heard, "free ");
    EXPECT_EQ(blackness(), 1);
    black->BlockUI(true);
    black->BlockUI(false);
    EXPECT_EQ(blackness(), 1);
    black->DoFade(false, 0.05f, 0, Ease::Linear, {});
    wait(0.1);
    EXPECT_FALSE(black->object().shown());
}

// The first fade is still in its delay at 0.1 s and already fully black. The second replaces it
// and starts from clear; the callback of the first then starts a fade of its own, which must not
// win. "inner" is heard before "black" although it was to last a whole second, so it was cut
// short.
TEST_F(BlackScreenUITest, AFadeBeginsAtItsFarEndAndOutlastsOneThatItsForerunnerStarts) {
    black->DoFade(false, 0.2f, 0.2f, Ease::Linear, [&] { black->DoFade(false, 1, 0, Ease::Linear, note("inner ")); });
    wait(0.1);
    EXPECT_EQ(blackness(), 1);
    black->DoFade(true, 0.2f, 0, Ease::Linear, note("black "));
    EXPECT_EQ(blackness(), 0);
    wait(1.5);
    EXPECT_EQ(blackness(), 1);
    EXPECT_EQ(heard, "inner black ");
}
