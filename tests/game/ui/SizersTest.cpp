#include "engine/device/Window.h"
#include "engine/render/Camera.h"
#include "game/framework/Util.h"
#include "game/ui/widgets/layout/RectTransformSizeByText.h"
#include "tests/game/ui/WidgetsTest.h"

using SizersTest = WidgetsTest;

TEST_F(SizersTest, AnElementStandsBesideTheLettersHoweverTheyAreAligned) {
    for (auto [align, pivot] : {std::pair("Left", "0"), {"Center", "0.5"}, {"Right", "1"}}) {
        SCOPED_TRACE(align);
        Text& text = make<Text>(std::string("<object><text name='t' text='1' width='300' wrap='false' align='") +
                                align + "' pivot='" + pivot + R"( 0.5'/>
            <object name="before" width="20"><PositionByRealPreferredSize targetText="t" offSet="-4"/></object>
            <object name="after" width="20"><PositionByRealPreferredSize targetText="t" isLeft="false"/></object>
        </object>)");
        text.setText("Pim, the Gardener");
        wait(0.1f);
        float first = text.transform().toWorld(text.caret(0).min).x;
        EXPECT_NEAR(placeOf("before").screenArea().max().x, first - 4, 1);
        EXPECT_NEAR(placeOf("after").screenArea().min.x, first + text.wantedSize().x, 1);
        screen.destroyChildren();
    }
}

TEST_F(SizersTest, SizesFollowAText) {
    Text& text = make<Text>(R"(<object><text name="t" text="Pim" width="200" height="50"/>
        <object name="letters"><RectTransformSizeByRealPreferredSize targetText="t" offSetX="10" setMinMaxSize="true" maxSize="500 80"/></object>
        <object name="wish"><RectTransformSizeByText targetText="t" sizeOffset="10 0" fixedHeight="true" fixedSize="0 33"/></object>
    </object>)");
    Vec2 first{text.wantedSize().x + 10, 50};
    EXPECT_EQ(placeOf("letters").size(), first);
    text.setText("Pim, who gardens at night and sleeps through all of the day");
    wait(0.1f);
    EXPECT_EQ(placeOf("letters").size(), Vec2(text.wantedSize(200).x + 10, 80));
    EXPECT_EQ(placeOf("wish").size(), Vec2(first.x, 33)) << "it was not asked to look again";
    screen.find<RectTransformSizeByText>()->CheckFixedSize();
    EXPECT_EQ(placeOf("wish").size(), Vec2(text.wantedSize().x + 10, 33));
}

TEST_F(SizersTest, SizesFollowAnotherElement) {
    for (auto [rule, size] : std::initializer_list<std::pair<std::string, Vec2>>{
             {"sizeOffset='20 0' inverseXY='true'", {50, 120}},
             {"isScaleSize='true' sizeScale='2 3' sizeOffset='20 0'", {200, 150}},
             {"fixedWidth='true' fixedSize='70 0' setMaxSize='true' maxSize='90 40'", {70, 40}}}) {
        build("<object><object name='lead' width='10' height='10'/><object name='own' stretch='0'>"
              "<RectTransformSizeByRectTransform targetRectTr='lead' checkUpdate='true' " +
              rule + "/></object></object>");
        frame();
        placeOf("lead").setSize({100, 50});
        frame();
        EXPECT_EQ(placeOf("own").size(), size) << rule;
        screen.destroyChildren();
    }
    build(R"(<object><object name="all" width="600"/><object name="part" height="7"/>
        <RectTransformSizeByRate standardRectTr="all"><dynamicDic rect="part" percent="25"/></RectTransformSizeByRate></object>)");
    frame();
    EXPECT_EQ(placeOf("part").size(), Vec2(150, 7));
}

TEST_F(SizersTest, FollowersGoAsFarAsTheyMay) {
    build(R"(<object><object name="lead"/><object name="trail"/>
        <RectTransformFollowMove moveRectTr="trail" targetRectTr="lead" xMove="true" moveRate="0.5" moveSpeed="1000" minPos="-30 0" maxPos="500 0"/>
        <object name="mark"><PositionByRectTransformPosition targetRectTr="lead" checkUpdate="true" fixedYpos="true" offSet="5" offSetY="9"/></object>
    </object>)");
    frame(2);
    for (auto [place, trailed] : {std::pair(100.f, 50.f), {-300.f, -30.f}}) {
        placeOf("lead").setAnchoredPosition({place, place});
        frame();
        EXPECT_EQ(placeOf("trail").anchoredPosition(), Vec2(trailed, 0));
        EXPECT_EQ(placeOf("mark").anchoredPosition(), Vec2(place + 5, 9));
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
        place.find("head")->transform().setPosition(eye.position() + eye.forward() * away - Vec3{0, 2, 0});
        runFrame(1 / 60.f, Drawing::Off);
        EXPECT_NEAR(dot(sign.forward(), eye.forward()), -1, 1e-4f);
        EXPECT_NEAR(dot(sign.up(), eye.up()), 1, 1e-4f);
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
    for (const Case& c : {Case{1080, 2400, 90, {{0, 45}, {1080, 2265}}}, Case{720, 1600, 0, {{0, 0}, {720, 1600}}},
                          Case{960, 1280, 0, {{0, 0}, {960, 1280}}}, Case{720, 1280, 0, {{0, 0}, {720, 1280}}}}) {
        SCOPED_TRACE(c.height);
        window().resize(c.width, c.height);
        window().setInsets({0, 0, 0, c.notch});
        Util::SetSafeArea();
        screen.get<Canvas>()->setMatchHeight(Util::ScreenScale < 1);
        screen.destroyChildren();
        build("<safe-area name='safe-area'/>");
        build("<object name='all'><SafeAreaPositionController setToFullSize='true'/></object>");
        Area safe = placeOf("safe-area").screenArea();
        EXPECT_LT(distance(safe.min, c.safe.min) + distance(safe.size, c.safe.size), 0.1f);
        Area all = placeOf("all").screenArea();
        EXPECT_LT(length(all.min) + distance(all.size, window().size()), 0.1f);
    }
}
