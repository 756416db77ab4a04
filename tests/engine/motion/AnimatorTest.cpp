/*
 * Drives animators through small state machines written to files, and checks the states reached,
 * the order of callbacks and the pose of the parts. The behavior on each test state writes to one
 * shared text: a star when created, a plus and its mark on entering, a minus and its mark on
 * leaving. Tests move time on with run(), a tenth of a second a frame, so their expectations are
 * counted in frames. The shared text and hook outlive the animators and are reset before each
 * test.
 */
#include "engine/motion/Animator.h"

#include "engine/app/App.h"
#include "engine/content/Content.h"
#include "tests/TestFolder.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Writes down what happens, and does something of a test's choice when its state is entered.
class Diary : public StateBehavior {
public:
    FIELDS(Diary, mark)
    std::string mark;

    // Static, because the behaviors are made from the template, one for each state, and a test
    // wants their entries in one sequence.
    static inline std::string text;
    // Called after the entry is written, so the text shows the entering even if the hook ends the
    // animator.
    static inline std::function<void(Diary&, Animator&)> entering;

    void onCreate() override { text += "*"; }
    void onEnter(Animator& animator) override {
        text += "+" + mark;
        if (entering) entering(*this, animator);
    }
    void onPlay(Animator&, float progress) override { played = progress; }
    void onExit(Animator&) override { text += "-" + mark; }
    float played = -1;
};
COMPONENT(Diary)

class AnimatorTest : public testing::Test {
protected:
    // "enter" may lead into a state from any other, while "next" leads only out of its own; "at 1"
    // waits for the end of the clip. Note is declared since no condition mentions it; the other
    // parameters are known from the conditions.
    static constexpr const char* states = R"x(
        <states parameters="Note">
            <state name="Idle" next="Walk when Speed above 0.5"><Diary mark="i"/></state>
            <state name="Walk" clip="test-walk" pace="Speed" next="Idle when Speed below 0.5"><Diary mark="w"/></state>
            <state name="Wave" clip="test-wave" enter="when Greeting" next="Idle at 1 fade 0"><Diary mark="v"/></state>
            <state name="Nod" clip="test-wave" enter="when Nodding" next="Idle at 1 when not Nodding"><Diary mark="n"/></state>
        </states>)x";
    std::filesystem::path folder = testFolder() / "animator";
    // A reference becomes empty when its object is destroyed, so the destructor can pass over
    // those that a test has already ended.
    std::vector<Ref<Object>> made;

    AnimatorTest() {
        write(
            "clips/test-walk.xml",
            R"x(<clip seconds="1" loops="true"><pose at="0" leg="0 0 0"/><pose at="0.5" leg="40 0 0" ease="Linear"/></clip>)x");
        write("clips/test-wave.xml", R"x(<clip seconds="1"><pose at="0" arm="0 0 90" arm.move="0 1 0"/></clip>)x");
        write("templates/test-states.xml", states);
        write("clips/test-cheer.xml", R"x(<clip seconds="1"><pose at="0" arm="0 0 50"/></clip>)x");
        write("templates/test-gestures.xml", R"x(<states>
            <state name="Free" clip="nothing" next="Cheer when Cheering fade 0"/>
            <state name="Cheer" clip="test-cheer" next="Free at 1 fade 0.2"/></states>)x");
        write("templates/test-layers.xml", R"x(<object><Animator states="test-states;test-gestures"/>
            <object name="arm"/><object name="leg"/></object>)x");
        write("templates/test-animal.xml", R"x(<object><Animator states="test-states"/>
            <object name="arm" position="1 2 3" rotation="0 0 10"/><object name="leg"/></object>)x");
        // Only now, when all the files are written.
        content().addFolder(folder);
        Diary::text.clear();
        Diary::entering = {};
    }
    ~AnimatorTest() override {
        for (auto& object : made)
            if (object) object->destroyNow();
        run(1);
    }
    void write(const std::string& path, const std::string& text) {
        std::filesystem::create_directories((folder / path).parent_path());
        std::ofstream(folder / path) << text;
    }
    Animator& animal(const char* kind = "test-animal") {
        made.push_back(&Asset<Template>::find(kind)->make());
        return *made.back()->get<Animator>();
    }
    static void run(int frames) {
        for (int i = 0; i < frames; i++) runFrame(0.1f);
    }
    static std::string stateOf(const Animator& animator) { return animator.state() ? animator.state()->name() : ""; }
    static Transform& part(Animator& animator, const char* name) { return animator.object().find(name)->transform(); }
};

} // namespace

TEST_F(AnimatorTest, ATriggerWaitsForItsStep) {
    Animator& animator = animal();
    run(1);
    animator.object().hide();
    // Fired while hidden, the trigger is kept until the animator steps again.
    animator.fire("Greeting");
    run(5);
    animator.object().show();
    // One star for each of the four states, and no minus for the hiding.
    EXPECT_EQ(Diary::text, "****+i") << "hiding is no exit";
    run(1);
    EXPECT_EQ(stateOf(animator), "Idle") << "shown again it begins anew";
    run(1);
    EXPECT_EQ(stateOf(animator), "Wave");
    // The clip takes ten frames, so twelve lead back to Idle, and a trigger that was not used up
    // would enter Wave again.
    run(12);
    EXPECT_EQ(stateOf(animator), "Idle");
    EXPECT_EQ(Diary::text, "****+i+i-i+v-v+i") << "it was taken once";

    animator.fire("Greeting");
    animator.reset("Greeting");
    run(2);
    EXPECT_EQ(stateOf(animator), "Idle");
}

TEST_F(AnimatorTest, TriggersOfOneFrameAreTakenOneByOne) {
    Animator& animator = animal();
    run(1);
    animator.fire("Nodding");
    animator.fire("Greeting");
    run(1);
    // Nodding was fired first, yet Greeting is taken first. One change is made in a frame, and
    // Nodding stays set for the next.
    EXPECT_EQ(stateOf(animator), "Wave");
    run(1);
    EXPECT_EQ(stateOf(animator), "Nod");
}

TEST_F(AnimatorTest, ALastingConditionEntersOnce) {
    Animator& animator = animal();
    animator.set("Nodding", true);
    // Twice the length of the clip: the condition still holds but does not enter the state again,
    // and it also bars the way out.
    run(20);
    EXPECT_EQ(Diary::text, "****+i-i+n");
    animator.set("Nodding", false);
    run(1);
    EXPECT_EQ(stateOf(animator), "Idle");
}

TEST_F(AnimatorTest, Parameters) {
    Animator& animator = animal();
    animator.set("Note", 7);
    // No condition or declaration names it, so the value is dropped and reads as 0.
    animator.set("Unheard", 7);
    animator.fire("Unheard");
    EXPECT_EQ(animator.number("Note"), 7) << "passed on by behaviors";
    EXPECT_EQ(animator.number("Unheard"), 0);
    EXPECT_FALSE(animator.knows("Unheard"));

    animator.set("Speed", 2);
    run(1);
    EXPECT_EQ(stateOf(animator), "Idle");
    run(2);
    EXPECT_EQ(stateOf(animator), "Walk");
    // Two frames of 0.1 seconds at pace 2 make 0.4 of a one-second clip, so the frame that enters
    // Walk already counts.
    EXPECT_NEAR(animator.progress(), 0.4f, 1e-4f) << "at double pace";
}

TEST_F(AnimatorTest, CallbacksMayChangeAnything) {
    struct Case {
        const char* what;
        std::function<void(Diary&, Animator&)> entering;
        std::string state, diary;
    };
    for (const Case& c : {
             Case{"fires",
                  [](Diary&d, Animator&a) {
                      // What is fired while entering is taken in the next frame, without waiting
                      // for the end of Wave.
                      if (d.mark == "v") a.fire("Nodding");
                  },
                  "Nod", "+i-i+v-v+n"},
             Case{"hides",
                  [](Diary&d, Animator&a) {
                      if (d.mark == "v") a.object().hide();
                  },
                  "Wave", "+i-i+v"},
             Case{"hides and shows",
                  [](Diary&d, Animator&a) {
                      // Begins anew in Idle, and Wave gets no exit, hence the missing "-v".
                      if (d.mark == "v") a.object().hide(), a.object().show();
                  },
                  "Idle", "+i-i+v+i"},
             Case{"removes itself",
                  [](Diary&d, Animator&a) {
                      // Only the behavior goes; its state stays.
                      if (d.mark == "v") a.object().remove(&d);
                  },
                  "Wave", "+i-i+v"},
             Case{"plays another",
                  [](Diary&d, Animator&a) {
                      // Walk is left again at once, as Speed is 0 and so below 0.5.
                      if (d.mark == "v") a.play("Walk");
                  },
                  "Idle", "+i-i+v-v+w-w+i"},
             Case{"ends it",
                  [](Diary&d, Animator&a) {
                      // Nothing may touch the animator after this returns; the reference below is
                      // then empty, which is shown as "-".
                      if (d.mark == "v") a.object().destroyNow();
                  },
                  "-", "+i-i+v"},
         }) {
        Ref<Animator> animator = &animal();
        // Drops the four stars, so the expected texts begin with the first entering.
        Diary::text.clear();
        Diary::entering = c.entering;
        run(1);
        animator->fire("Greeting");
        run(3);
        EXPECT_EQ(animator ? stateOf(*animator) : "-", c.state) << c.what;
        EXPECT_EQ(Diary::text, c.diary) << c.what;
        // An animator left over would go on writing into the text of the next case.
        made.back().get() ? made.back()->destroyNow() : void();
    }
}

TEST_F(AnimatorTest, ClipsAddToTheRestOfEachAnimal) {
    Animator& animator = animal();
    run(1);
    animator.fire("Greeting");
    run(4);
    Transform& arm = part(animator, "arm");
    // A clip's move and turn are added to the rest pose: 2 + 1 in height, and 10 + 90 degrees
    // below.
    EXPECT_EQ(arm.localPosition(), Vec3(1, 3, 3));
    EXPECT_NEAR(arm.localAngles().z, 100, 1e-3f);

    // One that is copied in the middle of a gesture knows how its parts hang at rest.
    made.push_back(&animator.object().copy());
    Animator& copy = *made.back()->get<Animator>();
    run(3);
    EXPECT_EQ(stateOf(copy), "Idle");
    // Back at 2, not 3: the raised arm at the time of copying was not taken for its rest.
    EXPECT_EQ(part(copy, "arm").localPosition(), Vec3(1, 2, 3));
    EXPECT_EQ(copy.object().findAll<Diary>().size(), 4u);
    EXPECT_NE(copy.object().get<Diary>(), animator.object().get<Diary>());
}

TEST_F(AnimatorTest, OneClipFlowsIntoTheNext) {
    Animator& animator = animal();
    run(1);
    animator.fire("Nodding"); // fades in 0.15 seconds
    run(1);
    float height = part(animator, "arm").localPosition().y;
    // After 0.1 of 0.15 seconds two thirds of the rise of 1 are done.
    EXPECT_NEAR(height, 2 + 2 / 3.f, 1e-3f);
    run(1);
    EXPECT_EQ(part(animator, "arm").localPosition().y, 3);
}

TEST_F(AnimatorTest, WhoWalksCanCheer) {
    Animator& animator = animal("test-layers");
    animator.set("Speed", 1);
    run(3);
    float leg = part(animator, "leg").localAngles().x;
    // Only the second state machine knows this trigger, so the first walks on.
    animator.fire("Cheering");
    run(1);
    EXPECT_EQ(stateOf(animator), "Walk");
    EXPECT_EQ(animator.state(1)->name(), "Cheer");
    EXPECT_GT(part(animator, "leg").localAngles().x, leg + 1) << "the legs walk on";
    // The full 50 degrees at once, because this change has a fade of 0.
    EXPECT_NEAR(part(animator, "arm").localAngles().z, 50, 1e-3f);
    run(10);
    // The clip has just ended, and 0.1 of the 0.2 seconds of fading leave half of the 50 degrees.
    EXPECT_NEAR(part(animator, "arm").localAngles().z, 25, 1e-3f) << "half way down";
    run(1);
    EXPECT_EQ(part(animator, "arm").localAngles().z, 0);

    // Starts half way through the clip, in the layer that has this state; one frame adds 0.1.
    animator.play("Cheer", 0.5f);
    run(1);
    EXPECT_NEAR(animator.progress(1), 0.6f, 1e-4f);
}
