/*
 * Tests the main loop, runUntilClosed, with components that close the window themselves after a
 * few frames. LastGuest shows that quitting is told after the last frame, and Sleeper that a jump
 * of the clock counts as an absence. Both write to a static diary, which the test compares once
 * the loop has returned.
 */
#include "engine/app/App.h"

#include "engine/device/Window.h"
#include "engine/object/Link.h"
#include "engine/time/Clocks.h"
#include "tests/engine/TestWindow.h"

#include <cmath>
#include <fmt/format.h>
#include <gtest/gtest.h>

using namespace engine;

namespace {

class LastGuest : public Component {
public:
    FIELDS(LastGuest)
    inline static std::string diary;

private:
    void onFrame() override {
        diary += "stays ";
        // "stays " has 6 letters, so the second frame reaches 12 and closes the window.
        if (diary.size() > 10) window().close();
    }
    void onQuit() override { diary += "leaves"; }
};
COMPONENT(LastGuest)

class Sleeper : public Component {
public:
    FIELDS(Sleeper)
    inline static std::string diary;

private:
    void onStart() override { start_ = clocks().real(); }
    void onFrame() override {
        if (frames_++ == 0) clocks().skip(3600); // the lid is closed
        // The absence is noticed after the first frame, so the loop needs a few more to tell of
        // it.
        if (frames_ == 3) window().close();
    }
    void onPause(bool paused) override {
        // Whole hours, so that the few milliseconds of the frames don't matter.
        diary +=
            fmt::format("{} after {} h ", paused ? "away" : "back", std::lround((clocks().real() - start_) / 3600));
    }
    double start_ = 0;
    int frames_ = 0;
};
COMPONENT(Sleeper)

} // namespace

TEST(AppTest, SleepOfTheComputerIsAnAbsenceFromItsBeginning) {
    testWindow();
    Object& sleeper = Object::make("sleeper");
    sleeper.add<Sleeper>();
    runUntilClosed();
    EXPECT_EQ(Sleeper::diary, "away after 0 h back after 1 h ");
    // Otherwise it would go on living in the loop of the next test.
    sleeper.destroyNow();
}

TEST(AppTest, GoesOnUntilTheGameClosesIt) {
    testWindow();
    Object& guest = Object::make("guest");
    guest.add<LastGuest>();
    runUntilClosed();
    EXPECT_EQ(LastGuest::diary, "stays stays leaves");
    guest.destroyNow();
}
