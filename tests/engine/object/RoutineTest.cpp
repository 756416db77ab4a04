/*
 * Checks when routines go on, and what ends them or keeps them waiting. Worker's routines leave
 * letters in a log between their waits, so the log shows how far each has come; the fixture runs
 * frames of 0.1 seconds and returns the whole log so far. The last tests cover answers given from
 * outside, which can wake a routine inside the giver's call or in a later frame, even on a hidden
 * object.
 */
#include "engine/app/App.h"
#include "engine/object/Answer.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Worker : public Component {
public:
    FIELDS(Worker)
    std::string log;
    Routine routine;

    Routine coFrames() {
        log += "a";
        co_await nextFrame();
        log += "b";
        co_await endOfFrame();
        log += "c";
        co_await nextFrame();
        log += "d";
    }
    Routine coStopsItself() {
        co_await nextFrame();
        log += "x";
        // The routine is not torn off here: it runs on to its next wait, so "y" is written and "z"
        // is not.
        object().hide(); // ends this very routine
        log += "y";
        co_await nextFrame();
        log += "z";
    }
    Routine coWaitsFor(Routine other) {
        co_await other;
        log += "!";
    }
    Routine coAsks(Callback<void(int)>* giver) {
        Answer<int> answer;
        *giver = answer.giver();
        object().hide();
        log += std::to_string(co_await answer);
    }
    Routine coAsksAtOnce(Callback<void(int)>* giver) {
        Answer<int> answer;
        *giver = answer.giverAtOnce();
        log += std::to_string(co_await answer);
        co_await nextFrame();
        log += "n";
    }
    Routine coSeconds(double seconds) {
        co_await gameSeconds(seconds);
        log += "t";
    }
    Routine coFails() {
        co_await nextFrame();
        // The reference is none, so this throws during a later frame and not in the call that
        // started the routine.
        Ref<Worker>()->log += "never";
    }
};
COMPONENT(Worker)

class RoutineTest : public testing::Test {
protected:
    Worker& worker = Object::make("worker").add<Worker>();
    ~RoutineTest() override {
        // The clocks outlive the fixture, and a changed scale would slow the tests that follow.
        clocks().setGameScale(1);
        worker.object().destroyNow();
        runFrame(0.1f);
    }
    std::string after(int frames) {
        for (int i = 0; i < frames; i++) runFrame(0.1f);
        return worker.log;
    }
};

} // namespace

TEST_F(RoutineTest, TheFirstStepRunsInTheCallAndWaitsCountFrames) {
    Routine routine = worker.coFrames();
    EXPECT_EQ(worker.log, "a");
    // One frame resumes the first wait and also reaches the end-of-frame wait, which yields both
    // "b" and "c".
    EXPECT_EQ(after(1), "abc") << "the end of the frame comes in the same frame";
    EXPECT_TRUE(routine.running());
    EXPECT_EQ(after(1), "abcd");
    EXPECT_FALSE(routine.running());
    EXPECT_TRUE(routine) << "a handle stays set";
}

TEST_F(RoutineTest, HidingTheObjectEndsItsRoutinesAlsoFromInside) {
    size_t before = routines().count();
    worker.coStopsItself();
    EXPECT_EQ(after(3), "xy");
    EXPECT_EQ(routines().count(), before);
    EXPECT_FALSE(worker.coFrames()) << "none starts on a hidden object";
    EXPECT_EQ(worker.log, "xy");
    worker.object().show();
    EXPECT_EQ(after(3), "xy") << "and none comes back";
}

TEST_F(RoutineTest, WhoWaitsForARoutineThatWasStoppedWaitsForEver) {
    Routine stopped = worker.coSeconds(0.05);
    Routine waiting = worker.coWaitsFor(stopped);
    // A second pair that nobody stops shows what would have happened: it writes "t!", and nothing
    // comes from the first.
    worker.coWaitsFor(worker.coSeconds(0.05));
    stopped.stop();
    stopped.stop();
    EXPECT_EQ(after(4), "t!");
    EXPECT_TRUE(waiting.running());
    // It would otherwise still be waiting at the end of the test.
    waiting.stop();
}

TEST_F(RoutineTest, GameSecondsFollowTheGameClock) {
    clocks().setGameScale(0.5f);
    // At half speed a frame of 0.1 seconds counts as 0.05, so 0.2 game seconds need four frames;
    // after three only 0.15 have passed.
    worker.coSeconds(0.2);
    EXPECT_EQ(after(3), "");
    EXPECT_EQ(after(1), "t");
}

TEST_F(RoutineTest, AFaultEndsOneRoutine) {
    int faults = faultCount();
    Routine failing = worker.coFails();
    // A healthy routine on the same component must reach its end despite the other's fault.
    worker.coFrames();
    EXPECT_EQ(after(2), "abcd");
    EXPECT_EQ(faultCount(), faults + 1);
    EXPECT_FALSE(failing.running());
}

TEST_F(RoutineTest, AnAnswerAtOnceIsHeardBeforeItsGiverGoesOn) {
    Callback<void(int)> give;
    worker.coAsksAtOnce(&give);
    after(2);
    give(7);
    // Writing this between the two calls shows the order: "7" stands before it, so the routine
    // went on inside `give(7)`.
    worker.log += "given ";
    give(8);
    EXPECT_EQ(worker.log, "7given ") << "a second one wakes nobody";
    EXPECT_EQ(after(1), "7given n");

    Routine gone = worker.coAsksAtOnce(&give);
    // The giver outlives the routine that waited for it, and calling it then must change nothing.
    gone.stop();
    give(9);
    EXPECT_EQ(after(1), "7given n");
}

TEST(Answer, IsWaitedForWhileHiddenAndComesEvenIfItIsDropped) {
    Object& object = Object::make("asker");
    Worker& worker = object.add<Worker>();
    // The first pass gives an answer, the second only drops the giver, which must wake the routine
    // with an int's default of 0.
    for (bool isGiven : {true, false}) {
        Callback<void(int)> giver;
        object.show();
        Routine asking = worker.coAsks(&giver);
        object.show();
        worker.coWaitsFor(asking);
        // This one ends when the object is hidden, so no "t" appears, while the routine waiting
        // for the answer and the one waiting for it live on.
        worker.coSeconds(0);
        object.hide();
        runFrame(0.1f, Drawing::Off);
        EXPECT_EQ(worker.log, "");
        // The second value comes too late and must not replace the 7.
        if (isGiven) giver(7), giver(8);
        giver = {};
        runFrame(0.1f, Drawing::Off);
        EXPECT_EQ(std::exchange(worker.log, ""), isGiven ? "7!" : "0!");
    }
    object.destroyNow();
}
