/*
 * Builds objects with tweens in their templates and drives them through groups, which gather the
 * tweens of one id from an object and those below it. The tests cover restarting, resetting,
 * pausing and finishing such a group, also on objects that are hidden. A value that a tween leaves
 * out comes from the template. Frames last a sixtieth of a second.
 */
#include "engine/motion/TweenGroup.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

class Greeter : public Component {
public:
    FIELDS(Greeter)
    OPERATIONS(Greeter, onShown)
    int shownTimes = 0;
    void onShown() { shownTimes++; }
};
COMPONENT(Greeter)

using TweenTest = ScreenTest;

} // namespace

TEST_F(TweenTest, AGroupIsPlayedById) {
    Object& panel = build(R"x(
        <object y="100"><Greeter/>
            <Tween id="Show" kind="Move" from="0 -60" delay="0.2" duration="0.3" ease="Linear" finished="onShown"/>
            <Tween id="Hide" kind="Scale" to="0" duration="0.1"/>
            <object shown="false"><CanvasGroup/><Tween id="Show" kind="Fade" from="0.5" duration="0.4"/></object>
        </object>)x");
    TweenGroup show(panel, "Show"), hide(panel, "Hide");
    ASSERT_EQ(show.all().size(), 2u);
    // The longest tween counts, with its delay: 0.2 + 0.3 against 0.4.
    EXPECT_EQ(show.length(), 0.5f);
    EXPECT_EQ(TweenGroup::ofObjectAlone(panel, "Show").all().size(), 1u);
    // Ids are case-sensitive, and a group that finds no tween is simply empty, with length 0.
    EXPECT_EQ(TweenGroup(panel, "show").length(), 0);

    for (int round = 1; round <= 2; round++) {
        show.restart();
        EXPECT_EQ(panel.transform().anchoredPosition().y, 40) << "at its start while the delay lasts";
        // 21 frames are 0.35 s: the delay and half of the move, which is halfway from 40 to 100.
        frame(21);
        EXPECT_NEAR(panel.transform().anchoredPosition().y, 70, 0.01f);
        EXPECT_TRUE(show.playing());
        frame(10);
        EXPECT_FALSE(show.playing());
        EXPECT_EQ(panel.transform().anchoredPosition().y, 100) << "where the template puts it";
        EXPECT_EQ(panel.find<CanvasGroup>()->alpha(), 1) << "a hidden one plays too";
        EXPECT_EQ(panel.get<Greeter>()->shownTimes, round);
    }
    hide.finish();
    EXPECT_EQ(panel.transform().localScale().x, 0) << "though it never ran";
    hide.reset();
    EXPECT_EQ(panel.transform().localScale().x, 1);
}

TEST_F(TweenTest, NeedsNeverToBeShown) {
    Object& panel =
        build(R"x(<object shown="false"><Tween id="Open" kind="Rotate" from="90" duration="0.1"/></object>)x");
    TweenGroup open(panel, "Open");
    // Resetting puts the object at the start of the tween without playing it.
    open.reset();
    EXPECT_NEAR(panel.transform().localAngles().z, 90, 0.01f);
    EXPECT_FALSE(open.playing());
    open.restart();
    open.pause();
    frame(9);
    EXPECT_FALSE(open.playing());
    // A restart must also lift the pause. Nine frames are 0.15 s, more than the tween needs.
    open.restart();
    frame(9);
    EXPECT_NEAR(panel.transform().localAngles().z, 0, 0.01f);
}

TEST_F(TweenTest, StartsFromWhatItFindsAndByItself) {
    Object& panel = build(R"x(<object><CanvasGroup/>
        <Tween kind="Fade" from="0" duration="0.2" ease="Linear" autoplay="true"/>
        <Tween id="Hide" kind="Fade" from="current" to="0" duration="0.2" ease="Linear"/></object>)x");
    Ref<CanvasGroup> group = panel.get<CanvasGroup>();
    EXPECT_EQ(group->alpha(), 0);
    frame(6);
    EXPECT_NEAR(group->alpha(), 0.5f, 0.01f);
    // Both tweens write the same alpha, so the first has to rest before the other starts.
    TweenGroup(panel, "").pause();
    // "current" is read at this moment, at alpha 0.5, and not when the template is built. Half of
    // the way to 0 is then 0.25.
    TweenGroup(panel, "Hide").restart();
    frame(6);
    EXPECT_NEAR(group->alpha(), 0.25f, 0.01f);
}

TEST_F(TweenTest, MistakesAreFoundWhenTheTemplateIsRead) {
    // Building alone must throw, before any tween is played, so a broken template is noticed at
    // once.
    EXPECT_THROW(build("<object><Tween kind='Fade' to='0'/></object>"), Error) << "nothing to fade";
    EXPECT_THROW(build("<object><Tween to='0 high'/></object>"), Error);
}
