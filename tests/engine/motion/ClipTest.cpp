/*
 * Writes clips as XML files into a test folder, reads them back as assets, and checks them both by
 * sampling their parts directly and by playing them on built objects. Operations called by clip
 * events append to one global string, which the fixture clears before each test. Frames here last
 * a sixtieth of a second, so the frame counts below stand for exact stretches of a clip.
 */
#include "engine/motion/ClipPlayer.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/TestFolder.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

std::string called;

class Stage : public Component {
public:
    FIELDS(Stage)
    OPERATIONS(Stage, onBeat, onCry)
    void onBeat() { called += "."; }
    void onCry(int loud, std::string what) { called += what + std::to_string(loud); }
};
COMPONENT(Stage)

class ClipTest : public ScreenTest {
protected:
    ClipTest() { called.clear(); }

    /// Each test needs names of its own, as clips are read once.
    static Asset<Clip> clip(const std::string& name, const std::string& text) {
        // The file has to be written and its folder added to the content before the lookup, which
        // finds the clip by name. A clip with mistakes in it makes this function throw.
        auto folder = testFolder() / "clips";
        std::filesystem::create_directories(folder / "clips");
        std::ofstream(folder / ("clips/" + name + ".xml")) << text;
        content().addFolder(folder);
        return Asset<Clip>::find(name);
    }
};

} // namespace

TEST_F(ClipTest, PartsGoFromPoseToPose) {
    const char* poses = "<pose at='1' arm='0 0 40' ease='Linear'/><pose at='3' arm='0 0 80' ease='Linear'/></clip>";
    Asset<Clip> once = clip("once", std::string("<clip seconds='4'>") + poses);
    Asset<Clip> loop = clip("loop", std::string("<clip seconds='4' loops='true'>") + poses);
    struct Case {
        double time;
        float once, loop;
    };
    // Played once, the part starts from rest and holds its last pose: 20 at 0.5 s, 80 from 3 s on.
    // In a loop the last pose leads over the seam to the first, 2 s later: at 3.5 s that is 80 -
    // 40 * 0.5 / 2 = 70, and at 0.5 s it is 80 - 40 * 1.5 / 2 = 50. Time 9 wraps to 1.
    for (const Case& c : {Case{0, 0, 60},
                          {0.5, 20, 50},
                          {1, 40, 40},
                          {2, 60, 60},
                          {3, 80, 80},
                          {3.5, 80, 70},
                          {4, 80, 60},
                          {9, 80, 40}}) {
        EXPECT_FLOAT_EQ(once->parts[0].at(once->wrapped(c.time)).turn.z, c.once) << c.time;
        EXPECT_FLOAT_EQ(loop->parts[0].at(loop->wrapped(c.time)).turn.z, c.loop) << c.time;
    }
}

TEST_F(ClipTest, EventsComeOnceEach) {
    Asset<Clip> beats = clip("beats", R"x(<clip seconds="0.5" loops="true">
        <event at="0" call="onBeat"/><event at="0.3" call="onCry(2, Hey)"/><event at="0.4" call="onNobody"/></clip>)x");
    ClipPlayer& player = *build("<object><Stage/><ClipPlayer/></object>").get<ClipPlayer>();
    player.play(beats);
    // Three rounds of 30 frames and one frame more, which brings the fourth beat at time 0. The
    // call to onNobody finds no such operation on the stage, and the rounds go on regardless.
    frame(3 * 30 + 1);
    EXPECT_EQ(called, ".Hey2.Hey2.Hey2.");
}

TEST_F(ClipTest, PlaysForwardsAndBackwardsOnAScreen) {
    Asset<Clip> show = clip("appear", R"x(<clip>
        <pose at="0" card.move="0 -50 0" card.alpha="0"/>
        <pose at="0.5" card.move="0 0 0" card.alpha="1" ease="Linear"/></clip>)x");
    Object& window = build("<object><ClipPlayer/><object name='card' y='100'><CanvasGroup/></object></object>");
    Transform& card = window.find("card")->transform();
    ClipPlayer& player = *window.get<ClipPlayer>();
    player.play(show);
    frame(15);
    // A clip's move is added to the place the template gives: halfway it is -25, so 100 - 25 = 75.
    EXPECT_NEAR(card.anchoredPosition().y, 75, 0.1f);
    EXPECT_NEAR(window.find<CanvasGroup>()->alpha(), 0.5f, 0.01f);
    frame(16);
    EXPECT_FALSE(player.playing());
    EXPECT_EQ(card.anchoredPosition().y, 100);

    // A negative speed starts at the end. At double speed 16 frames cover 0.53 s of the 0.5 s
    // clip, enough to arrive exactly at the first pose, 100 - 50.
    player.play(show, -2);
    EXPECT_EQ(player.progress(), 1);
    frame(16);
    EXPECT_FALSE(player.playing());
    EXPECT_EQ(card.anchoredPosition().y, 50);
}

TEST_F(ClipTest, MistakesSayWhere) {
    struct Case {
        const char *name, *text, *error;
    };
    for (const Case& c :
         {Case{"bad1", "<clip><pose arm='1'/></clip>", "clips/bad1.xml:1: <pose> at: is missing"},
          {"bad2", "<clip>\n<pose at='1' arm='up'/></clip>", "clips/bad2.xml:2: <pose> arm: 'up' is no number"},
          {"bad3", "<clip><pose at='1' arm.hue='1'/></clip>",
           "clips/bad3.xml:1: <pose> arm.hue: a part has 'move', 'scale' and 'alpha'"},
          {"bad4", "<clip><pose at='1' arm='1'/><pose at='1' arm='2'/></clip>",
           "clips/bad4.xml:1: <pose> at: poses stand in order of time"}}) {
        try {
            clip(c.name, c.text);
            ADD_FAILURE() << c.name;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), c.error);
        }
    }
}
