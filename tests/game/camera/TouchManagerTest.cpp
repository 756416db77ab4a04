/*
 * Checks which events a finger raises and who gets them. The fixture listens to the manager's
 * events and writes a letter for each into one string, so a test compares the order and the number
 * of events in a single look. take() empties the string, and each check covers only what came
 * since the one before.
 */
#include "game/camera/TouchManager.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "tests/game/camera/CameraTest.h"

namespace {

/// Writes down what it hears, a letter for each: Begin, Move, End, Double, and < | > for zooms.
class TouchManagerTest : public CameraTest {
protected:
    TouchManagerTest() {
        for (auto* event : {&touches.TouchBegin, &touches.TouchMove, &touches.TouchEnd, &touches.TouchDouble})
            event->add([this](TouchType type, Vec2, Vec2) { heard += enumName(type)[0]; });
        touches.TouchZoom.add([this](TouchType type, float, Vec2) {
            heard += type == TouchType::End ? '|' : type == TouchType::ZoomOut ? '<' : '>';
        });
    }
    std::string take() { return std::exchange(heard, ""); }

    TouchManager& touches = *TouchManager::Instance();
    std::string heard;
};

} // namespace

TEST_F(TouchManagerTest, TellsTapsDragsAndPinches) {
    // Two moves give BMME, and the tap gives BME because it sends a move as well, though to the
    // same place.
    flick(middle, {100, 0}, 2);
    flick(middle, {}, 1);
    EXPECT_EQ(take(), "BMMEBME") << "a tap after a drag is no second one";
    flick(middle, {}, 1);
    EXPECT_EQ(take(), "DBME");
    flick(middle + Vec2{0, 200}, {}, 1);
    EXPECT_EQ(take(), "BME") << "another thumb, or another thing";
    frame(20);
    flick(middle, {}, 1);
    EXPECT_EQ(take(), "BME");
    // Going from 50 to 80 arrives as ZoomOut and going back to 60 as the other kind. While two
    // fingers are down, neither raises events of its own.
    pinch(middle, {50, 80, 60});
    letGo();
    EXPECT_EQ(take(), "|<>|");
}

TEST_F(TouchManagerTest, AFingerBelongsToWhereItCameDown) {
    Object& screen = Object::make("screen", &world);
    screen.add<Canvas>();
    Object::make("button", &screen).add<Graphic>();
    frame();
    flick(middle, {0, 300}, 2);
    EXPECT_EQ(take(), "");
    flick(middle + Vec2{0, 300}, {0, -300}, 2);
    EXPECT_EQ(take(), "BMME");
    // The first move already reaches x = 730 on a display 720 wide, so the finger ends there
    // without a move.
    flick({700, 640}, {60, 0}, 2);
    EXPECT_EQ(take(), "BE") << "it ends at the edge";
}
