/*
 * Listens to places and things in the world while the camera, the time of day and the target in
 * view change. The fixture sets up a world with weather and a camera; make puts a sounding object
 * into it, look sets the field of view and lets time pass, and heard reads the first sample that
 * plays. Volumes need time to settle, so a test calls look again after it has moved something and
 * before it measures.
 */
#include "engine/audio/AudioSource.h"
#include "game/camera/CameraManager.h"
#include "game/framework/sound/AmbientAudioController.h"
#include "game/framework/sound/AmbientSoundController.h"
#include "game/framework/sound/VolumeController.h"
#include "game/scenery/weather/WeatherController.h"
#include "tests/game/framework/sound/SoundTest.h"

namespace {

/// A camera in the middle that looks along z.
class AmbientSoundTest : public SoundTest {
protected:
    Object& world = Object::make("world");
    WeatherController& weather = world.add<WeatherController>();
    Camera& camera = Object::make("camera", &world).add<Camera>();
    CameraManager& cameras = camera.object().add<CameraManager>();

    ~AmbientSoundTest() override { world.destroyNow(); }

    Object& make(Vec3 position, const std::string& component) {
        Object& made = event(component)->make(&world);
        made.transform().setPosition(position);
        return made;
    }
    /// Looks from now on, for long enough.
    void look(float fov) {
        camera.fieldOfView = fov;
        cameras.UpdateCameraView();
        pass(3);
    }
    struct Heard {
        float volume, pan;
    };
    Heard heard() const {
        // No sample at all and a sample at volume 0 read the same here; tests that care about the
        // difference ask playing().
        if (playing().empty()) return {0, 0};
        const AudioSource& source = *playing()[0]->audioSource;
        return {source.volume, source.pan};
    }
};

} // namespace

TEST_F(AmbientSoundTest, TheViewBalancesMusicAndPlaces) {
    VolumeController& volumes = *sounds.volumeController;
    struct Case {
        float music, fov, factor, places;
    };
    // With full music, narrowing the view from 60 to 10 degrees lowers the music's factor from 1
    // to 0.2 and raises the places from 0 to 0.8, so the two add up to 1. With music at 0.5, the
    // places reach only 0.5 at 10 degrees.
    for (const Case& c : std::initializer_list<Case>{
             {1, 60, 1, 0}, {1, 10, 0.2f, 0.8f}, {0.5f, 10, 0.2f, 0.5f}, {0.5f, 27.5f, 0.5f, 0.25f}}) {
        volumes.SetBGMVolume(c.music);
        look(c.fov);
        EXPECT_NEAR(volumes.BGMVolumeRatio(), c.factor, 0.001f) << c.fov;
        EXPECT_NEAR(volumes.AmbientVolume(), c.places, 0.001f) << c.fov;
    }
    volumes.SetBGMVolume(1);
    sounds.ambientController->UpdateAmbientVolume(0.5f, 1, 0.1f, 0.4f);
    EXPECT_NEAR(volumes.BGMVolumeRatio(), 0.6f, 0.001f);
    EXPECT_NEAR(volumes.AmbientVolume(), 0.4f, 0.001f);
}

TEST_F(AmbientSoundTest, AreasAreHeardWhereTheCameraLooks) {
    std::string sound = event("<AudioEvent/><AudioLayer clip='fire' loop='true'/>").toText();
    Object& area = make({}, "<AmbientSoundArea commonEvents='" + sound + "'/>");
    sounds.ambientController->angleAttenuattionRange = 0.65f;
    // In a view of 40 degrees a range of 0.65 makes 26 degrees. A source 10 degrees off the middle
    // has used up 0.385 of them and keeps 0.615 of its volume.
    float share = 10 / (40 * 0.65f); // of the angle within which it is heard
    struct Case {
        const char* what;
        Vec3 position;
        float volume, pan;
    };
    // The pan follows the angle, 10 of 90 degrees, but the source at a distance of 10 stays
    // centred. The last one lies about 11 degrees aside, well within the 26, so it is not the
    // angle that silences it.
    for (const Case& c : std::initializer_list<Case>{
             {"ahead", {0, 0, 20}, 1, 0},
             {"near the middle", Quat::euler(0, 10, 0) * Vec3{0, 0, 10}, 1 - share, 0},
             {"to the right", Quat::euler(0, 10, 0) * Vec3{0, 0, 30}, (1 - share) * 0.6125f, 10 / 90.f},
             {"to the left", Quat::euler(0, -10, 0) * Vec3{0, 0, 30}, (1 - share) * 0.6125f, -10 / 90.f},
             {"beside the camera", {5, 0, 0}, 0, 0},
             {"too far aside", {12, 0, 60}, 0, 0}}) {
        area.transform().setPosition(c.position);
        look(40);
        EXPECT_NEAR(heard().volume, c.volume, 0.01f) << c.what;
        EXPECT_NEAR(heard().pan, c.pan, 0.01f) << c.what;
    }
    area.transform().setPosition({0, 0, 20});
    look(40);
    area.hide();
    pass(0.2f);
    EXPECT_TRUE(playing().empty());
}

TEST_F(AmbientSoundTest, SomeSoundsBelongToTheNight) {
    std::string owl = event("<AudioEvent/><AudioLayer clip='fire' loop='true'/>").toText();
    make({0, 0, 20}, "<AmbientSoundArea nightEvents='" + owl + "'/>");
    // Night sounds come in between 0.25 and 0.5, so 0.375 is half way, and they are still at full
    // volume at 1.
    for (auto [time, volume] : {std::pair{0.f, 0.f}, {0.25f, 0.f}, {0.375f, 0.5f}, {0.5f, 1.f}, {1.f, 1.f}}) {
        weather.UpdateTime(time);
        look(30);
        EXPECT_NEAR(heard().volume, volume, 0.01f) << time;
    }
}

TEST_F(AmbientSoundTest, ThingsAreHeardFromNearBy) {
    std::string sound = event("<AudioEvent/><AudioLayer clip='fire' loop='true'/>").toText();
    Object& kettle = make({0, 0, 5}, "<AmbientAudioController soundPrefab='" + sound + "'/>");
    kettle.get<Pebblestone::Sound::AmbientAudioController>()->Play();
    look(30);
    EXPECT_EQ(heard().volume, 0) << "not from afar";
    // These sounds need a target in view: without one, as at the start and near the end of this
    // test, the volume is 0.
    cameras.targetViewController = &world.add<TargetViewController>();
    Ref<Object>& target = cameras.targetViewController->targetData.target;
    target = &Object::make("fox", &world);
    struct Case {
        Vec3 position;
        float volume;
    };
    // The first three are all 5 units away and differ in direction alone: 0.25 ahead, 0.17 behind,
    // and the mean of both, 0.21, at the side.
    const Case cases[]{
        {{0, 0, 5}, 0.25f}, {{5, 0, 0}, 0.21f}, {{0, 0, -5}, 0.17f}, {{0, 0, -0.9f}, 1}, {{0, 0, 11}, 0}};
    for (const Case& c : cases) {
        kettle.transform().setPosition(c.position);
        look(30);
        EXPECT_NEAR(heard().volume, c.volume, 0.01f) << c.position.x << " " << c.position.z;
    }

    // Another further off neither drowns it nor ends with it.
    Object& other = make({0, 0, 30}, "<AmbientAudioController soundPrefab='" + sound + "'/>");
    other.get<Pebblestone::Sound::AmbientAudioController>()->Play();
    kettle.transform().setPosition({0, 0, 5});
    look(30);
    EXPECT_NEAR(heard().volume, 0.25f, 0.01f);
    other.hide();
    pass(0.2f);
    EXPECT_EQ(playing().size(), 1);
    target = nullptr;
    look(30);
    EXPECT_EQ(heard().volume, 0);
    kettle.hide();
    pass(0.2f);
    EXPECT_TRUE(playing().empty());
}
