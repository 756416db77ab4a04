/*
 * Checks the widgets that compute their own place or size: a follower on the canvas, a sign in the
 * world that turns to the camera, and the areas inside and outside a notch. Each test builds a
 * small tree, moves what the widget depends on, lets a frame run and compares the result with
 * numbers worked out by hand.
 */
#include "engine/device/Window.h"
#include "engine/render/Camera.h"
#include "game/framework/Util.h"
#include "tests/game/ui/WidgetsTest.h"

using SizersTest = WidgetsTest;

TEST_F(SizersTest, FollowersGoAsFarAsTheyMay) {
    build(R"(<object><object name="lead"/><object name="trail"/>
        <RectTransformFollowMove moveRectTr="trail" targetRectTr="lead" xMove="true" moveRate="0.5" moveSpeed="1000" minPos="-30 0" maxPos="500 0"/>
    </object>)");
    frame(2);
    // The trail goes half as far as the lead: 100 * 0.5 = 50. For -300 that would be -150, which
    // minPos stops at -30. Its y stays 0 because only xMove is set.
    for (auto [place, trailed] : {std::pair(100.f, 50.f), {-300.f, -30.f}}) {
        placeOf("lead").setAnchoredPosition({place, place});
        frame();
        EXPECT_EQ(placeOf("trail").anchoredPosition(), Vec2(trailed, 0));
    }
}

TEST_F(SizersTest, ASignFacesTheCameraAndKeepsItsSizeOnTheScreen) {
    Object& place = readTemplate(R"(<object><object name="eye" position="0 9 -9" rotation="45 0 0"><Camera/></object>
        <object name="head"/>
        <object name="sign"><PositionFollow refCam="eye" target="head" offset="0 2 0" isFixedScaleRate="true" scaleOffset="1"/></object>
    </object>)")
                        ->make(&world);
    Transform &sign = place.find("sign")->transform(), &eye = place.find("eye")->transform();
    for (float away : {1.f, 30.f}) {
        // The head is put 2 below the camera's line of sight, so the sign's offset of 2 lifts it
        // back onto that line.
        place.find("head")->transform().setPosition(eye.position() + eye.forward() * away - Vec3{0, 2, 0});
        runFrame(1 / 60.f, Drawing::Off);
        EXPECT_NEAR(dot(sign.forward(), eye.forward()), -1, 1e-4f);
        EXPECT_NEAR(dot(sign.up(), eye.up()), 1, 1e-4f);
        // The sign takes up half of the picture both at distance 1 and at 30, so its scale has to
        // grow with the distance.
        EXPECT_NEAR(place.find<Camera>()->shareOfPicture(sign.position(), sign.localScale().y), 0.5f, 1e-3f);
    }
}

TEST_F(SizersTest, TheSafeAreaLeavesOutTheNotch) {
    using Pebblestone::Util;
    struct Case {
        int width, height;
        float notch;
        Area safe; ///< in pixels
    };
    // The notch of 90 also costs half as much at the other end: 45 + 2265 = 2310, which is 2400 -
    // 90. Without a notch the whole window is safe.
    for (const Case& c : {Case{1080, 2400, 90, {{0, 45}, {1080, 2265}}}, Case{720, 1600, 0, {{0, 0}, {720, 1600}}},
                          Case{960, 1280, 0, {{0, 0}, {960, 1280}}}, Case{720, 1280, 0, {{0, 0}, {720, 1280}}}}) {
        SCOPED_TRACE(c.height);
        window().resize(c.width, c.height);
        window().setInsets({0, 0, 0, c.notch});
        Util::SetSafeArea();
        screen.get<Canvas>()->setMatchHeight(Util::ScreenScale < 1);
        // What the last shape left behind goes first, so that placeOf finds the objects built for
        // this one.
        screen.destroyChildren();
        build("<safe-area name='safe-area'/>");
        build("<object name='all'><SafeAreaPositionController setToFullSize='true'/></object>");
        Area safe = placeOf("safe-area").screenArea();
        EXPECT_LT(distance(safe.min, c.safe.min) + distance(safe.size, c.safe.size), 0.1f);
        Area all = placeOf("all").screenArea();
        EXPECT_LT(length(all.min) + distance(all.size, window().size()), 0.1f);
    }
}
