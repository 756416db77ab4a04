/*
 * Drops a ball into a cup of two leaning walls and a floor, laid out on a canvas, and watches it
 * come to rest, be switched off, moved and pushed. The fixture builds the table anew for each
 * test. frame() lets time pass, and place() then tells where the physics has put the ball.
 */
#include "engine/physics/Physics2D.h"

#include "engine/physics/Body2D.h"
#include "engine/physics/Collider2D.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

/// A ball above a cup whose bottom notices what lies in it.
class Physics2DTest : public ScreenTest {
protected:
    Object& table = build(R"(
        <object width="600" height="600"><Physics2D/>
            <object name="wall" x="-100" y="-100" width="20" height="200" rotation="0 0 20"><Collider2D/></object>
            <object name="wall" x="100" y="-100" width="20" height="200" rotation="0 0 -20"><Collider2D/></object>
            <object name="floor" y="-190" width="200" height="20"><Collider2D/><Body2D fixed="true"/></object>
            <object name="mark" y="-170" width="100" height="20"><Collider2D trigger="true"/></object>
            <object name="balls" y="100">
                <object name="ball" x="30" width="80" height="80"><Collider2D round="true"/><Body2D/></object>
            </object>
        </object>)");
    Object& ball = *table.find("ball");

    // Relative to "balls", which itself sits at y 100 of the table.
    Vec2 place() const { return ball.transform().anchoredPosition(); }
    void set(const char* name, bool collider, bool body) {
        table.find(name)->get<Collider2D>()->setEnabled(collider);
        table.find(name)->get<Body2D>()->setEnabled(body);
    }
};

} // namespace

TEST_F(Physics2DTest, ABallComesToRestInACupWhateverTheCanvasDoes) {
    int noticed = 0;
    table.find("mark")->get<Collider2D>()->inside.add([&](Ref<Collider2D> other) {
        noticed++;
        EXPECT_EQ(&other->object(), &ball);
    });
    // At scale 0 the shapes have no extent. The ball must neither slip out of the cup then nor be
    // flung away while the table grows back to 1 and jumps between 0 and 30 units.
    table.transform().setLocalScale(0); // a window that is about to grow
    frame(5);
    for (int i = 1; i <= 100; i++) {
        table.transform().setLocalScale(float(i) / 100);
        table.transform().setAnchoredPosition({0, 5.f * float(i % 7)});
        frame();
    }
    frame(300);
    // The floor's top is at -190 + 10 = -180, the ball's radius is 40, and "balls" lies at 100:
    // the ball rests at -240.
    EXPECT_NEAR(place().y, -100 - 180 + 40, 2) << "it lies on the floor";
    EXPECT_LT(std::fabs(place().x), 60);

    uint64_t stirs = screen.transform().stirs();
    noticed = 0;
    frame(60);
    // A ball at rest must not write its transform again, or the canvas would be stirred in each
    // frame.
    EXPECT_EQ(screen.transform().stirs(), stirs) << "nothing stirs any more";
    // Physics steps have their own pace: five of them to six frames.
    EXPECT_NEAR(noticed, 50, 1) << "once at each physics step, also while it sleeps";
}

TEST_F(Physics2DTest, BallsStandStillWhileSwitchedOffAndStartWhereTheyArePut) {
    frame(10);
    Vec2 frozen = place();
    EXPECT_LT(frozen.y, 0);
    auto expectStill = [&](const char* why) {
        frame(30);
        // Compared exactly, as even a tiny fall would show that a step still moves it.
        EXPECT_EQ(place(), frozen) << why;
    };
    set("ball", false, false);
    expectStill("both switched off");
    set("ball", true, false);
    expectStill("the body switched off");
    set("ball", true, true);
    table.get<Physics2D>()->setEnabled(false);
    expectStill("the whole space switched off");
    table.get<Physics2D>()->setEnabled(true);
    ball.hide();
    frame(5);
    ball.show();
    frame(2);
    // Speed from before the hiding would carry it further than this in two frames.
    EXPECT_NEAR(place().y, frozen.y, 3) << "it goes on from there, at rest";

    // Beside the cup, whose floor ends at x 100, so nothing catches it.
    ball.transform().setAnchoredPosition({250, 300});
    frame(2);
    EXPECT_NEAR(place().x, 250, 0.1f);
    EXPECT_NEAR(place().y, 300, 3) << "put somewhere while it falls";

    ball.get<Body2D>()->push({0, 1500});
    frame(20);
    EXPECT_GT(place().y, 400) << "pushed up";

    set("floor", false, false);
    ball.transform().setAnchoredPosition({0, 0});
    frame(120);
    // Far below the -240 at which the floor would have held it.
    EXPECT_LT(place().y, -400) << "the floor is gone";
}
