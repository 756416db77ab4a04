/*
 * Plays timelines built from XML and checks what their signals call and what their tracks do to
 * the objects they name. A director moves its time on and hands it to the tracks, which set their
 * targets for that moment, so the time can also be set to any place directly. Signals call
 * operations on a witness component that keeps a static string, cleared before each test. The
 * fixture has frames of 0.1 s of its own beside the shorter ones of the screen tests.
 */
#include "engine/motion/Animator.h"
#include "engine/motion/Sequence.h"
#include "engine/motion/timeline/ClipTrack.h"
#include "engine/motion/timeline/Director.h"
#include "engine/object/Link.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

/// Writes down what a timeline calls.
class Witness : public Component {
public:
    FIELDS(Witness)
    OPERATIONS(Witness, see, meddle)
    static inline std::string seen;
    // Templates can only call operations by name, so a test leaves its function here for meddle()
    // to run in the middle of a signal.
    static inline std::function<void(Director&)> meddling;
    void see(std::string what) { seen += what; }
    void meddle() { meddling(*get<Director>()); }
};
COMPONENT(Witness)

struct HeightClip : TrackClip {
    float height = 0;
    FIELDS(HeightClip, height)
};

/// A track as the game makes its own.
class HeightTrack : public ClipTrack<HeightClip> {
public:
    FIELDS(HeightTrack, target, clip)
    OptionalRef<Object> target;
    // The height follows from the time alone and nothing is remembered between calls, so moments
    // may be shown in any order. The weighted heights are summed: overlapping clips blend, and in
    // a gap the target goes to 0.
    void show(double time) override {
        float height = 0;
        for (const HeightClip& c : clip) height += c.height * c.weight(time);
        target->transform().setLocalPosition({0, height, 0});
    }
};
COMPONENT(HeightTrack)

class TimelineTest : public ScreenTest {
protected:
    TimelineTest() { Witness::seen.clear(); }

    /// Frames that take a tenth of a second.
    static void run(int frames) {
        while (frames-- > 0) runFrame(0.1f);
    }
    static float heightOf(const Object& object) { return object.transform().localPosition().y; }
};

} // namespace

TEST_F(TimelineTest, SignalsComeOnceEach) {
    Object& stage = build(R"x(<object><Witness/>
        <Director atEnd="Repeat">
            <signal at="0" call="see(a)"/> <signal at="0.55" call="see(b)"/> <signal at="1" call="see(c)"/>
        </Director></object>)x");
    Director& director = *stage.get<Director>();
    director.play();
    EXPECT_EQ(Witness::seen, "") << "not inside the call";
    run(6);
    EXPECT_EQ(Witness::seen, "ab");
    director.pause();
    run(10);
    director.play();
    // From 0.6 to 1.6 the time passes the end, so "c" at 1 is followed by "a" of the next round
    // and then "b".
    run(10);
    EXPECT_EQ(Witness::seen, "abcab");
    // Setting the time calls nothing by itself. Going back to 0.2 puts the signal at 0.55 ahead
    // again, so it comes once more.
    director.setTime(0.2);
    run(5);
    EXPECT_EQ(Witness::seen, "abcabb");
    stage.hide();
    stage.show();
    run(10);
    EXPECT_EQ(Witness::seen, "abcabb") << "hiding stops it";
    EXPECT_EQ(director.time(), 0);
}

TEST_F(TimelineTest, ASignalMayDoAnything) {
    struct Case {
        const char* what;
        std::function<void(Director&)> meddling;
        std::string seen;
    };
    // Both signals fall into the same frame, between 0.3 and 0.4, so after the first one the
    // director must check whether it still plays, at what time, and whether it exists at all
    // before it calls the second.
    for (const Case& c : {Case{"nothing", [](Director&) {}, "x"},
                          {"stops", [](Director& d) { d.stop(); }, ""},
                          {"pauses", [](Director& d) { d.pause(); }, ""},
                          {"pauses and goes on", [](Director& d) { d.pause(), d.play(); }, "x"},
                          {"goes elsewhere", [](Director& d) { d.setTime(0.9); }, ""},
                          {"hides it", [](Director& d) { d.object().hide(); }, ""},
                          {"ends it", [](Director& d) { d.object().destroyNow(); }, ""}}) {
        Witness::seen.clear();
        Witness::meddling = c.meddling;
        Object& stage = build(R"x(<object><Witness/><Director seconds="1">
            <signal at="0.31" call="meddle"/><signal at="0.32" call="see(x)"/></Director></object>)x");
        stage.get<Director>()->play();
        // The stage must not be used after this, as the last case has destroyed it.
        run(12);
        EXPECT_EQ(Witness::seen, c.seen) << c.what;
    }
}

TEST_F(TimelineTest, EndsTogetherWithAWaitThatBeganWithIt) {
    Object& stage = build(R"x(<object><Witness/><Director seconds="0.7" stopped="see(end)"/></object>)x");
    stage.get<Director>()->play();
    sequence().wait(0.7f).call(&stage, [] { Witness::seen += "."; });
    // The loop stops at the first frame in which anything is written. If the wait ended even one
    // frame after the timeline, the text would be "end" without the dot; the limit of 60 keeps a
    // failure from hanging.
    for (int i = 0; i < 60 && Witness::seen.empty(); i++) frame();
    EXPECT_EQ(Witness::seen, "end.");
}

TEST_F(TimelineTest, ClipsTakeOverFromEachOther) {
    Object& stage = build(R"x(<object name="stage"><Director/>
        <HeightTrack target="lift">
            <clip at="1" seconds="2" height="10"/> <clip at="2" height="30"/> <clip at="5" fadeIn="1" seconds="2" height="0"/>
            <clip at="8" seconds="1" fadeOut="0.5" height="8"/>
        </HeightTrack>
        <object name="lift"/></object>)x");
    Object& copy = stage.copy(&screen);
    for (Object* each : {&stage, &copy}) { // a copy plays with its own things
        Director& director = *each->get<Director>();
        Object& lift = *each->find("lift");
        EXPECT_EQ(director.length(), 9);
        struct Moment {
            float time, height;
        };
        // At 2.25 the first two clips overlap from 2 to 3: 10 * 0.75 + 30 * 0.25 = 15. At 5.5 the
        // third is half faded in, leaving 30 * 0.5 = 15. At 7.5 no clip is active. At 8.75 half of
        // the 0.5 s fade-out is over: 8 * 0.5 = 4.
        for (Moment m :
             {Moment{0.9f, 0}, {1, 10}, {2.25f, 15}, {4.9f, 30}, {5.5f, 15}, {6, 0}, {7.5f, 0}, {8.75f, 4}}) {
            director.setTime(m.time);
            EXPECT_NEAR(heightOf(lift), m.height, 1e-4f) << m.time;
        }
    }
}

TEST_F(TimelineTest, TheLastMomentIsThatOfTheLastClips) {
    Object& stage = build(R"x(<object><Director/>
        <HeightTrack target="lift"><clip at="0.1" seconds="0.3" height="10"/></HeightTrack>
        <ShowTrack target="lamp"><clip at="0.2"/></ShowTrack>
        <object name="lift"/><object name="lamp"/></object>)x");
    Object& lamp = *stage.find("lamp");
    stage.get<Director>()->play();
    // No frame has run yet: play() lets the tracks show time 0 right away, while signals wait for
    // the first frame.
    EXPECT_FALSE(lamp.shown()) << "as the timeline begins";
    run(10);
    EXPECT_FALSE(stage.get<Director>()->playing());
    EXPECT_TRUE(lamp.shown());
    // The run goes well past the end at 0.4, but the last moment shown is the end itself, where
    // the clip still has its full weight, and not the empty time behind it.
    EXPECT_EQ(heightOf(*stage.find("lift")), 10);
}

TEST_F(TimelineTest, AnimalsReturnToWhatTheyDid) {
    Object& stage = build(R"x(<object><Director seconds="1"/>
        <AnimationTrack target="animal"><clip at="0.3" motion="wave"/></AnimationTrack>
        <object name="animal"><Animator/><object name="rightArm" rotation="0 0 5"/></object></object>)x");
    auto arm = [&] { return stage.find("rightArm")->transform().localAngles().z; };
    Director& director = *stage.get<Director>();
    EXPECT_EQ(director.length(), 0.3f + Asset<Clip>::find("wave")->seconds) << "a clip lasts as long as its motion";
    director.play();
    run(7);
    EXPECT_GT(arm(), 20);
    director.stop();
    run(3);
    // The track only borrows the animal: after stopping, the arm is back at the 5 degrees from its
    // template.
    EXPECT_NEAR(arm(), 5, 1e-3f);
}

TEST_F(TimelineTest, MistakesSayWhere) {
    struct Case {
        const char *text, *error;
    };
    for (const Case& c : {Case{"<object><Director/><ShowTrack target='gaet'/><object name='gate'/></object>",
                               "templates/built.xml:1: <ShowTrack> target: ShowTrack.target: nothing is called 'gaet'"},
                          {"<object><Director>\n<signal at='2'/><signal at='1'/></Director></object>",
                           "templates/built.xml:1: <Director>: signals stand in order of time"},
                          {"<object><Director/>\n<ShowTrack><clip at='2'/><clip at='1'/></ShowTrack></object>",
                           "templates/built.xml:2: <ShowTrack>: clips stand in order of time"}}) {
        try {
            build(c.text);
            ADD_FAILURE() << c.error;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), c.error);
        }
    }
}
