/*
 * A small land with two timelines is played here through its event calls, and the tests watch what
 * the player loses meanwhile: the screens, touches and the main camera. Callbacks append words to
 * a shared text, so its content shows which scenes ended, in which order and how often. The last
 * test leaves the land aside and drives a director directly, first by jumping to set times and
 * then by playing it through.
 */
#include "engine/ui/Image.h"
#include "game/scenery/cutscenes/CustomMarker.h"
#include "game/scenery/cutscenes/CustomMarkerReceiver.h"
#include "tests/game/scenery/WorldTest.h"

namespace {

class CutSceneTest : public WorldTest {
protected:
    // Event 7 lasts two seconds and has a camera track, event 8 lasts three and has none. No child
    // exists for event 9, which a test below relies on.
    FHLandObject& land = testTemplate("land-test", R"(
        <object>
            <FHLandObject/>
            <object name="cutSceneCamBox">
                <object name="eye"><Camera/><CameraBrain/></object>
                <virtual-camera name="view" position="3 9 -20" shown="false"/>
            </object>
            <object name="event7" shown="false">
                <Director seconds="2"/>
                <object name="SubTrack_Camera"><CameraTrack target="eye"><clip camera="view"/></CameraTrack></object>
            </object>
            <object name="event8" shown="false"><Director seconds="3"/></object>
        </object>)")
                             ->make<FHLandObject>();

    CutSceneTest() { land.Init(1); }
    void skip() { cutScenes.StopTimeLineCutSceneBySkipInfo(*land.object().find("event7")->get<Director>()); }
};

/// Keeps the times of what it is told.
struct CountingReceiver : TimeLine_CustomMarker::CustomMarkerReceiver {
    FIELDS(CountingReceiver)
    void OnNotify(const TimeLine_CustomMarker::CustomMarker& marker) override { times.push_back(marker.at); }
    std::vector<float> times;
};
COMPONENT(CountingReceiver)

} // namespace

TEST_F(CutSceneTest, EveryWayOutGivesCameraTouchesAndScreensBack) {
    const std::pair<const char*, std::function<void()>> ways[]{
        {"its end", [] { wait(2); }},
        {"a skip", [&] { skip(); }},
        {"a long frame after a pause", [] { runFrame(30, Drawing::Off), wait(2); }},
    };
    for (const auto& [name, leave] : ways) {
        SCOPED_TRACE(name);
        heard.clear();
        ASSERT_TRUE(land.DoEventAni(7, true, note("end")));
        wait(0.3f);
        EXPECT_FALSE(screens->uiCanvas->enabled() || cameras.mainCamera()->enabled() || touchesCount());
        leave();
        EXPECT_TRUE(playerHasAll());
        EXPECT_FALSE(land.cutSceneCamBox->shown());
        // Waiting on beyond the scene's length gives a second call of the callback the time to
        // show up, as "endend".
        wait(3);
        EXPECT_EQ(heard, "end");
    }
}

TEST_F(CutSceneTest, AWorldThatEndsInTheMiddleLeavesScreensAndTouches) {
    land.DoEventAni(7, true, note("end"));
    wait(0.3f);
    // The scene is torn down without reaching its end, so the player gets everything back but the
    // callback must stay silent, even after the two seconds are over.
    cutScenes.object().destroyNow();
    wait(3);
    EXPECT_TRUE(screens->uiCanvas->enabled() && touchesCount());
    EXPECT_EQ(heard, "");
}

TEST_F(CutSceneTest, TheGameWaitsWhereTheSceneEndedUnlessItWasSkipped) {
    land.DoEventAni(7, true);
    wait(2.1f);
    // At 2.1 s the scene has run out by itself, and the camera stays where the virtual camera
    // stood. The skip at 1.5 s below puts it back to normal at once.
    EXPECT_EQ(cameras.CurrentCamera()->cameraStateType(), CameraStateType::OnlyShow);
    EXPECT_LT(distance(cameras.transform().position(), {3, 9, -20}), 0.01f);
    land.DoEventAni(7, true);
    wait(1.5f);
    skip();
    EXPECT_EQ(cameras.CurrentCamera()->cameraStateType(), CameraStateType::Normal);
}

TEST_F(CutSceneTest, OneEventAtATimeButAnArrivalNeverWaits) {
    land.DoStartAni(false, note("there "));
    EXPECT_EQ(heard, "there ") << "without a timeline, at once";
    EXPECT_FALSE(land.DoEventAni(9, true));
    ASSERT_TRUE(land.DoEventAni(8, false, note("event ")));
    EXPECT_TRUE(playerHasAll());
    EXPECT_FALSE(land.DoEventAni(7, true));
    EXPECT_TRUE(land.DoTravelerEventAni(7, note("arrival ")));
    // Event 7 is already running as an arrival, so this callback is dropped. The arrival is heard
    // before the event although it began later, because it lasts two seconds and event 8 three.
    land.DoTravelerEventAni(7, note("twice "));
    wait(3.1f);
    EXPECT_EQ(heard, "there arrival event ");
    EXPECT_TRUE(playerHasAll() && land.DoEventAni(8, false));
}

TEST_F(CutSceneTest, TheScreensComeBackWithTheEndOfTheLastSceneThatTookThemAway) {
    land.DoTravelerEventAni(7, {});
    wait(0.3f);
    land.DoEventAni(8, false);
    wait(0.3f);
    EXPECT_FALSE(screens->uiCanvas->enabled());
    wait(1.5f);
    // About 2.1 s after the start event 7 is over, while event 8 runs until 3.3 s. As event 8
    // never took the screens, it must not hold them back.
    EXPECT_TRUE(screens->uiCanvas->enabled() && cutScenes.IsPlaying());
}

TEST_F(CutSceneTest, ClipsMixAndMarkersAreToldOnce) {
    Object& made = testTemplate("tracks-test", R"(
        <object>
            <Director/>
            <SimpleAni_Transform_Track target="thing">
                <clip position="4 0 0"/> <clip at="1" fadeIn="1" seconds="2" position="0 8 0" alpha=".5"/> <clip at="4" seconds="1"/>
            </SimpleAni_Transform_Track>
            <CustomMarkerTrack/> <CountingReceiver/>
            <CustomMarker_RainbowRoad at="0"/> <CustomMarker_ChangeWeather at="2"/> <CustomMarker_CallActor at="5"/>
            <image name="thing"/>
        </object>)")
                       ->make();
    Director& director = *made.get<Director>();
    const Image& thing = *made.find<Image>();
    // The second clip starts at 1 and fades in over one second, so at 1.75 it weighs 0.75. Mixed
    // with a quarter of the first clip this gives x = 4 * 0.25 = 1, y = 8 * 0.75 = 6 and an alpha
    // of 0.25 + 0.5 * 0.75 = 0.625.
    director.setTime(1.75);
    EXPECT_LT(distance(thing.transform().localPosition(), {1, 6, 0}), 0.001f);
    EXPECT_FLOAT_EQ(thing.color().a, 0.625f);
    // This moment lies between the end of the second clip at 3 and the start of the third at 4;
    // with no clip to show, the thing shrinks to nothing.
    director.setTime(3.5);
    EXPECT_EQ(thing.transform().localScale(), Vec3());

    director.stop();
    // Cleared after the stop, so that the jumps above don't count and the list holds just what one
    // run from the start tells.
    made.get<CountingReceiver>()->times.clear();
    director.play();
    wait(6);
    EXPECT_EQ(made.get<CountingReceiver>()->times, (std::vector<float>{0, 2, 5}));
}
