/*
 * Drives a show animation through its whole round: it comes with one clip, idles with another and
 * leaves in half the time it took to come. The tests read the state off the clip player, and cut
 * their waits around the clip's own length.
 */
#include "game/ui/motion/UIShowAnimation.h"

#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

class UIShowAnimationTest : public UITest {
protected:
    Object& sign = testTemplate("animated-sign", R"(
        <object shown="false">
            <UIShowAnimation>
                <_animCoords animName="Show" animClip="nod"/>
                <_animCoords animName="Idle" animClip="walk"/>
            </UIShowAnimation>
            <object name="_animation"><ClipPlayer/></object>
        </object>)")
                       ->make(canvas);
    UIShowAnimation& motion = *sign.get<UIShowAnimation>();
    ClipPlayer& player = *sign.find<ClipPlayer>();
    float length = Asset<Clip>::find("nod")->seconds;

    bool idles() const { return player.clip() == motion.GetAnimClip("Idle"); }
};

TEST_F(UIShowAnimationTest, ComesIdlesAndGoesBackwardsInHalfTheTime) {
    EXPECT_EQ(motion.Show(), length);
    wait(length - 0.1f);
    EXPECT_TRUE(sign.shown() && !idles());
    wait(0.2);
    EXPECT_TRUE(idles());

    // Leaving runs at double speed, so a quarter of the length is already half of the way.
    EXPECT_EQ(motion.Hide(), length / 2);
    wait(length / 4);
    EXPECT_NEAR(player.progress(), 0.5, 0.1);
    wait(length / 4 + 0.1f);
    EXPECT_FALSE(sign.shown());

    canvas->hide();
    EXPECT_EQ(motion.Show(), 0) << "nobody would see it";
}

TEST_F(UIShowAnimationTest, APlayerThatIsShownLatePlaysAllOfIt) {
    player.object().hide();
    motion.Show();
    wait(length / 2);
    player.object().show();
    // Lets the motion see the player again. The clip begins only now, so nearly a full length
    // later it still must not idle.
    motion.Execute(0);
    wait(length - 0.1f);
    EXPECT_FALSE(idles());
    wait(0.2);
    EXPECT_TRUE(idles());
}
