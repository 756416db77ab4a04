/*
 * Plays tweens by their ids on one panel and checks the length that each call returns, the words
 * its callbacks leave in `heard`, and the scale that results. A call that starts nothing returns
 * 0. Time passes only in `wait`, in steps of a sixtieth of a second.
 */
#include "engine/app/App.h"
#include "game/ui/motion/UIShowTweenAll.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

class UIShowTweenTest : public testing::Test {
protected:
    UIShowTweenTest() {
        // Static, so the template is registered once, while each test makes an object of its own
        // from it.
        static const auto panel = testTemplate("moved-panel", R"(
            <object>
                <UIShowTween/>
                <UIShowTweenAll/>
                <Tween id="Show" kind="Scale" from="0" delay="0.2" duration="0.3"/>
                <Tween id="Show" kind="Move" from="0 50" duration="0.4"/>
                <Tween id="Hide" kind="Scale" to="0" duration="0.1"/>
                <Tween id="Idle" kind="Scale" to="2" duration="0.2" rounds="-1"/>
                <object><Tween id="Flip" kind="Rotate" to="180" duration="0.2"/></object>
                <object><Tween id="Show" kind="Scale" from="0" duration="0.7"/></object>
            </object>)");
        object = &panel->make();
        motion = object->get<UIShowTween>();
    }
    ~UIShowTweenTest() override { object->destroyNow(); }

    void wait(float seconds) {
        for (int frames = int(seconds * 60); frames > 0; frames--) runFrame(1 / 60.f, Drawing::Off);
    }
    Callback<void()> note(const char* what) {
        return Callback<void()>([this, what] { heard += what; });
    }

    Ref<Object> object;
    Ref<UIShowTween> motion;
    std::string heard;
};

TEST_F(UIShowTweenTest, ShowsOnceThenIdlesUntilItHides) {
    // The longest tween counts with its delay: 0.2 + 0.3 is more than 0.4. The child's 0.7 is left
    // out.
    EXPECT_FLOAT_EQ(motion->Show(note("shown ")), 0.5f);
    // A second call while the first plays starts nothing, and its word is never heard.
    EXPECT_EQ(motion->Show(note("again ")), 0);
    wait(0.45);
    EXPECT_TRUE(motion->IsShowPlaying());
    EXPECT_EQ(heard, "");
    wait(0.2);
    EXPECT_EQ(heard, "shown ");
    EXPECT_GT(object->transform().localScale().x, 1) << "it should idle";

    EXPECT_FLOAT_EQ(motion->Hide(note("hidden ")), 0.1f);
    // A flip is refused while it hides, so "flipped" must be missing below.
    EXPECT_EQ(motion->Flip(note("flipped ")), 0);
    wait(0.2);
    EXPECT_EQ(heard, "shown hidden ");
    EXPECT_EQ(object->transform().localScale().x, 0);
    EXPECT_FLOAT_EQ(motion->Show(), 0.5f);
}

TEST_F(UIShowTweenTest, ALockedOneIsDoneAtOnceButFlips) {
    motion->Lock(true);
    // Nothing is played, but the callback still comes, and before the call returns.
    EXPECT_EQ(motion->Show(note("shown ")), 0);
    EXPECT_EQ(heard, "shown ");
    EXPECT_FLOAT_EQ(motion->Flip(note("flipped ")), 0.2f);
    wait(0.3);
    EXPECT_EQ(heard, "shown flipped ");
}

// The child's Show takes 0.7 and outlasts the panel's own 0.5.
TEST_F(UIShowTweenTest, AllTakesWhatStandsBelowToo) { EXPECT_FLOAT_EQ(object->get<UIShowTweenAll>()->Show(), 0.7f); }
