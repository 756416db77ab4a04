/*
 * Tests panels that turn finger movement into positions, into rates from -1 to 1, and into steps
 * of a wheel or stops on a path. The wheel and the path each hold a rate panel that feeds them, so
 * the limits checked on the rate panel also bound how far one drag carries them. Both settle after
 * the finger lifts, hence the waits before a position is read.
 */
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/ui/widgets/drag/CommonDragPanel.h"
#include "game/ui/widgets/drag/CommonMovePathPanel.h"
#include "game/ui/widgets/drag/CommonMoveRotatePanel.h"
#include "tests/game/ui/WidgetsTest.h"

using DragPanelsTest = WidgetsTest;

TEST_F(DragPanelsTest, APanelTellsWhereTheFingerIs) {
    auto& panel = make<CommonDragPanel>("<graphic><CommonDragPanel/></graphic>");
    auto says = [&](const char* what) { return [&, what](Vec2 at) { heard += what + std::to_string(int(at.x)); }; };
    panel.Init(says("down "), says(", over "), says(", up "));
    down(middle);
    move({500, 640});
    EXPECT_TRUE(panel.IsDrag());
    up({500, 640});
    EXPECT_FALSE(panel.IsDrag());
    EXPECT_EQ(heard, "down 360, over 500, up 500");

    heard.clear();
    down(middle);
    move({400, 640});
    down({340, 640}, 1); // the other hand taps
    move({420, 640});
    up({340, 640}, 1);
    move({440, 640});
    move({460, 640});
    up({460, 640});
    // The panel follows the finger that came down last. The move to 420 is not told while the
    // second finger is down, and once that lifts, the first finger's next move at 440 begins a new
    // drag.
    EXPECT_EQ(heard, "down 360, over 400down 340, up 340down 440, over 460, up 460");

    heard.clear();
    Button& start = make<Button>("<graphic><Button/></graphic>");
    tap(middle);
    start.object().hide();
    down(middle); // a hasty finger, whose press nobody is told of
    // With no press told, this first move stands in for it and is heard as "down 400".
    move({400, 640});
    move({440, 640});
    up({440, 640});
    EXPECT_EQ(heard, "down 400, over 440, up 440");
}

TEST_F(DragPanelsTest, ARateEndsAtOneAndComesBack) {
    auto& panel = make<CommonDragRatePanel>("<graphic><CommonDragRatePanel checkSize='100'/></graphic>");
    panel.Init(
        note("("), [&](float rate) { heard += std::to_string(std::lround(rate * 100)) + " "; }, note(")"));
    down(middle);
    for (float way : {50.f, 200.f, 80.f, -300.f}) move(middle + Vec2{30, way});
    // The end is told right here, and the move and release that follow must add nothing.
    panel.ForceEndDrag();
    move(middle);
    up(middle);
    // Vertical way divided by checkSize: 50 gives 50 percent, 200 is held at 100 and -300 at -100.
    // The 30 units sideways are ignored.
    EXPECT_EQ(heard, "(50 100 80 -100 )");
}

TEST_F(DragPanelsTest, AWheelComesToRestOnAStepAndCarriesItsThingsThere) {
    auto& wheel = make<CommonMoveRotatePanel>(R"(<object><CommonMoveRotatePanel radius="200"/>
        <graphic name="dragRatePanel"><CommonDragRatePanel isXrate="true" checkSize="100"/></graphic>
        <object name="thisRectTr"/><object name="basicPoint"/>
        <object name="connectObj"><object count="8"><CanvasGroup/></object></object>
    </object>)");
    wheel.Init();
    // A second Init must not add another eight things.
    wheel.Init();
    EXPECT_EQ(screen.find("thisRectTr")->children().size(), 8u);
    auto things = screen.findAll<CanvasGroup>();
    auto step = [&] {
        wait(1.5f);
        Vec2 first = things[0]->transform().anchoredPosition();
        EXPECT_NEAR(length(first), 200, 0.1f);
        // Adding 360 before the remainder keeps angles from 0 to 359, so -45 reads as 315.
        return int(std::lround(std::atan2(first.y, first.x) / degrees + 360)) % 360;
    };
    EXPECT_EQ(step(), 0);
    for (size_t i = 0; i < things.size(); i++) EXPECT_EQ(things[i]->alpha(), i >= 1 && i <= 3 ? 0 : 1) << i;

    // Eight things stand 45 degrees apart. A drag of 20 to the right falls back, 60 takes one
    // step, and 300 takes no more than one. To the left, 20 is already enough for a step.
    for (auto [way, angle] : {std::pair(20.f, 0), {60.f, 45}, {300.f, 90}, {-300.f, 45}, {-60.f, 0}, {-20.f, 315}}) {
        drag({way, 0});
        EXPECT_EQ(step(), angle) << way;
    }
    for (auto [isRight, angle] : {std::pair(true, 0), {true, 45}, {false, 0}, {false, 315}}) {
        wheel.ForceMoveByButton(isRight);
        EXPECT_EQ(step(), angle);
    }
}

TEST_F(DragPanelsTest, AThingOnAPathComesToRestAtOneOfThreeStops) {
    auto& panel = make<CommonMovePathPanel>(R"(<object><CommonMovePathPanel/>
        <graphic name="dragRatePanel"><CommonDragRatePanel isXrate="true" checkSize="100"/></graphic>
        <object name="movePaths"><object><CommonMovePath>
            <path1Pos start="200 0" control="200 100" end="0 100"/><path2Pos start="0 100" control="-200 100" end="-200 0"/>
        </CommonMovePath></object></object>
        <object name="testObj"><object name="thing"/></object>
    </object>)");
    panel.Init();
    Transform& thing = placeOf("thing");
    EXPECT_EQ(thing.anchoredPosition(), Vec2(0, 100));
    pull({-50, 0});
    wait(0.5f);
    // A drag of -50 is half of checkSize, so t is 0.5 on the second curve: x = 0.5 * -200 + 0.25 *
    // -200 = -150, y = 0.25 * 100 + 0.5 * 100 = 75.
    EXPECT_NEAR(distance(thing.anchoredPosition(), {-150, 75}), 0, 0.1f) << "halfway along the second curve";
    up(middle);
    // The drag alone decides the stop, not where the thing rested: 60 or more leads to an end,
    // while 40 leads to the middle stop even from an end.
    for (auto [way, stop] : {std::pair(60.f, Vec2{200, 0}), {40.f, {0, 100}}, {-100.f, {-200, 0}}, {-40.f, {0, 100}}}) {
        drag({way, 0});
        wait(1);
        EXPECT_EQ(thing.anchoredPosition(), stop) << way;
    }
}
