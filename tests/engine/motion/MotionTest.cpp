/*
 * Starts motions and sequences on one box, advances them in frames of a tenth of a second, and
 * checks the box's pose and a log that their callbacks write to. The fixture's destructor is a
 * test too: once the box is destroyed and a frame has passed, no motion may be left and no
 * unexpected fault may have been counted. A test that provokes faults therefore has to add them to
 * the expected number itself.
 */
#include "engine/motion/Motion.h"

#include "engine/app/App.h"
#include "engine/motion/Motions.h"
#include "engine/motion/Sequence.h"
#include "engine/object/Guard.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class MotionTest : public testing::Test {
protected:
    Object& box = Object::make("box");
    std::string log;
    int faults = faultCount();

    ~MotionTest() override {
        box.destroyNow();
        // Motions of a destroyed object are given one frame to be dropped before they are counted.
        run(1);
        EXPECT_EQ(motions().count(), 0u);
        EXPECT_EQ(faultCount(), faults);
    }
    auto say(const char* what) {
        return [this, what] { log += what; };
    }
    /// Frames of a tenth of a second.
    static void run(int frames) {
        for (int i = 0; i < frames; i++) runFrame(0.1f);
    }
    Vec3 place() { return box.transform().localPosition(); }
};

} // namespace

TEST_F(MotionTest, EndsExactlyAndInOrderOfCreation) {
    // All three last 0.3 s, put together differently: 0.15 + 0.15, 0.3, and a delay of 0.2 + 0.1.
    // They must end in the same third frame despite rounding, and report in the order they were
    // made.
    sequence().wait(0.15f).wait(0.15f).call(say("a"));
    move(&box, {10, 0, 0}, 0.3f).then(say("b"));
    animate(0, 1, 0.1f, [](float) {}).delay(0.2f).then(say("c"));
    run(2);
    EXPECT_EQ(log, "");
    run(1);
    EXPECT_EQ(log, "abc");
    EXPECT_EQ(place(), Vec3(10, 0, 0));
}

TEST_F(MotionTest, WhetherItPlays) {
    Motion motion = move(&box, {10, 0, 0}, 0.2f).delay(0.2f).then(say("!"));
    run(1);
    EXPECT_TRUE(motion.playing()) << "in its delay";
    motion.pause();
    run(9);
    EXPECT_FALSE(motion.playing());
    EXPECT_EQ(place().x, 0);
    motion.resume();
    // The delay had 0.1 s left when paused. Two frames use that up and play half of the move,
    // where the default ease has already covered three quarters: 7.5 of 10.
    run(2);
    EXPECT_NEAR(place().x, 7.5f, 1e-3f);
    motion.kill();
    // Finishing after the kill must neither move the box to its end nor call the callback.
    motion.finish();
    run(5);
    EXPECT_FALSE(motion.playing());
    EXPECT_NEAR(place().x, 7.5f, 1e-3f);
    EXPECT_EQ(log, "") << "a killed one tells nobody";
}

TEST_F(MotionTest, Rounds) {
    // Each round takes two frames. With an odd number of rounds the box ends at the far side, and
    // the callback comes once after the last round, not after each.
    Motion swing = move(&box, {10, 0, 0}, 0.2f).ease(Ease::Linear).loop(3, Loop::BackAndForth).then(say("!"));
    std::vector<int> seen;
    for (int i = 0; i < 6; i++) run(1), seen.push_back(int(std::lround(place().x)));
    EXPECT_EQ(seen, (std::vector{5, 10, 5, 0, 5, 10}));
    EXPECT_EQ(log, "!");

    swing = move(&box, {0, 0, 0}, 0.2f).loop();
    run(100);
    EXPECT_TRUE(swing.playing());
    // An endless loop has no last round, so finishing it goes to the end of a round.
    swing.finish();
    EXPECT_EQ(place().x, 0);
}

TEST_F(MotionTest, EachAxisByItself) {
    // "keep" leaves an axis alone, so two motions can run on the same box without overwriting each
    // other.
    move(&box, {10, keep, keep}, 0.1f);
    move(&box, {keep, 20, keep}, 0.1f);
    run(2);
    EXPECT_EQ(place(), Vec3(10, 20, 0));
}

TEST_F(MotionTest, TurnsTheShortestWayOrAllTheWay) {
    box.transform().setLocalAngles({0, 170, 0});
    // From 170 to -170 the short way is 20 degrees over 180, so halfway is 180 and not 0.
    rotate(&box, {0, -170, 0}, 0.2f).ease(Ease::Linear);
    run(1);
    EXPECT_NEAR(box.transform().localAngles().y, 180, 1e-3f);
    run(1);

    box.transform().setLocalAngles({});
    // Spinning goes the whole angle instead: 720 degrees in 0.8 s are 90 per frame, though the end
    // looks just like the start.
    spin(&box, {0, 720, 0}, 0.8f).ease(Ease::Linear);
    run(1);
    EXPECT_NEAR(box.transform().localAngles().y, 90, 1e-3f);
    run(2);
    EXPECT_NEAR(box.transform().localAngles().y, 270, 1e-3f);
}

TEST_F(MotionTest, JumpsAndFollowsPaths) {
    jump(&box, {4, 2, 0}, -3, 0.2f).ease(Ease::Linear);
    run(1);
    // The straight line is at y = 1 halfway, and the jump's height of -3 is added there in full.
    EXPECT_NEAR(place().y, 1 - 3, 1e-4f);
    run(1);
    EXPECT_EQ(place(), Vec3(4, 2, 0));
    follow(&box, {{8, 2, 0}, {8, 2, 9}}, 0.2f);
    run(9);
    EXPECT_NEAR(distance(place(), {8, 2, 9}), 0, 1e-4f);
}

TEST_F(MotionTest, StepsOfASequenceStartFromWhatTheyFind) {
    // The second move must read its start when its turn comes: from 10 it is at 15 after half its
    // time, whereas a start read at creation would give 10. The joined scale begins together with
    // that move, and callAt counts from the start of the sequence, so "2" comes during the third
    // frame, before the final "3".
    sequence()
        .append(move(&box, {10, 0, 0}, 0.1f))
        .append(move(&box, {20, 0, 0}, 0.2f).ease(Ease::Linear))
        .join(scale(&box, 3, 0.1f))
        .callAt(0.1f, say("1"))
        .callAt(0.25f, say("2"))
        .then(say("3"));
    run(1);
    EXPECT_EQ(place().x, 10);
    EXPECT_EQ(log, "1");
    run(1);
    EXPECT_NEAR(place().x, 15, 1e-4f);
    EXPECT_EQ(box.transform().localScale().x, 3);
    run(1);
    EXPECT_EQ(place().x, 20);
    EXPECT_EQ(log, "123");
}

TEST_F(MotionTest, ASequenceRepeatsWithItsCallbacks) {
    Motion blink =
        sequence().append(move(&box, {10, 0, 0}, 0.1f)).call(say("x")).append(scale(&box, 2, 0.1f)).loop(forever);
    run(1);
    EXPECT_EQ(place().x, 10);
    run(1);
    EXPECT_EQ(place().x, 0) << "the second round starts where the first did";
    EXPECT_EQ(box.transform().localScale().x, 1);
    run(4);
    EXPECT_EQ(log, "xxx");
    blink.kill();
}

TEST_F(MotionTest, FinishingASequenceLeavesNothingOut) {
    Motion hops = sequence().append(move(&box, {10, 0, 0}, 5)).call(say("a")).append(scale(&box, 2, 5)).then(say("b"));
    // No frame runs here: finishing carries out the remaining steps and their callbacks at once,
    // in order.
    hops.finish();
    EXPECT_EQ(log, "ab");
    EXPECT_EQ(place().x, 10);
    EXPECT_EQ(box.transform().localScale().x, 2);
}

TEST_F(MotionTest, CallbacksMayEndAndReplaceTheirOwnMotion) {
    Motion motion;
    // The first call kills the very sequence it is called from and puts a new move into the same
    // handle. The rest of the sequence must not run, and the new move only arrives in the next
    // frame. Its callback then clears the handle while the move is still ending.
    motion = sequence()
                 .call([&] {
                     motion.kill();
                     motion = move(&box, {5, 0, 0}, 0.1f).then([&] {
                         log += "b";
                         motion = Motion();
                     });
                 })
                 .call(say("never"));
    run(1);
    EXPECT_EQ(log, "");
    run(1);
    EXPECT_EQ(log, "b");
    EXPECT_EQ(place().x, 5);
}

TEST_F(MotionTest, GoesOnWhileHiddenAndEndsSilentlyWithItsObject) {
    Object& other = Object::make("other");
    sequence().append(move(&other, {10, 0, 0}, 0.4f).then(say("never"))).call(say("next step"));
    // A paused motion must go with its object as well, or the fixture would still count it at the
    // end.
    move(&other, {0, 10, 0}, 0.4f).pause();
    move(&box, {10, 0, 0}, 0.2f);
    box.hide();
    run(2);
    // The move inside the sequence ends without its own callback, but the sequence treats the step
    // as over and goes on to the next.
    other.destroy();
    run(5);
    EXPECT_EQ(place().x, 10);
    EXPECT_EQ(log, "next step");
}

TEST_F(MotionTest, KillsAllOfAnObject) {
    move(&box, {10, 0, 0}, 0.2f).then(say("never"));
    sequence().append(scale(&box, 2, 0.2f)).call(say("called"));
    run(1);
    // This ends the motions on the box, also the scale inside the sequence, but not the sequence
    // itself, whose call still comes.
    killMotions(&box);
    float x = place().x;
    run(4);
    EXPECT_EQ(place().x, x);
    EXPECT_EQ(log, "called");
}

TEST_F(MotionTest, AFaultEndsOneMotionAlone) {
    Motion failing = animate(0, 1, 9, [](float) { throw Error("as this test wants it"); });
    animate(0, 1, 0.1f, [](float) {}).then([] { throw Error("as this test wants it"); });
    move(&box, {10, 0, 0}, 0.1f).then(say("!"));
    run(3);
    EXPECT_FALSE(failing.playing());
    EXPECT_EQ(log, "!");
    // The first motion would throw in every frame; one fault from it after three frames shows that
    // it was ended at once. The other fault comes from the callback.
    EXPECT_EQ(faultCount(), faults + 2);
    faults += 2;
}
