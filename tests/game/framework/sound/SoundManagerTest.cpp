/*
 * Checks how the sound manager reuses its players, shares one event between objects, lets old
 * events fade after a release, and turns volumes into mixer levels. The tests play events written
 * as text, step the frames by hand and then look at the samples that are still shown or at the
 * levels of the mixer.
 */
#include "engine/audio/AudioSource.h"
#include "engine/audio/Mixer.h"
#include "engine/store/Store.h"
#include "game/framework/sound/VolumeController.h"
#include "tests/game/framework/sound/SoundTest.h"

using SoundManagerTest = SoundTest;

TEST_F(SoundManagerTest, MakesMorePlayersWhenAllAreBusy) {
    auto many = sounds.LoadEvent(event("<AudioEvent maxPlaybackCount='100'/><AudioLayer clip='fire'/>"));
    for (int i = 0; i < 51; i++) many->Play({});
    // The limit of 100 lies above the 51 plays, so each gets a player of its own; names count from
    // zero, hence SoundSample50 for the last.
    EXPECT_EQ(playing().size(), 51);
    EXPECT_EQ(playing().back()->name(), "SoundSample50");
    sounds.StopAllSamples();
    many->Play({});
    EXPECT_EQ(playing().at(0)->name(), "SoundSample0") << "the one that came back first";
}

TEST_F(SoundManagerTest, ObjectsShareOneCopyOfAnEvent) {
    auto prefab = event("<AudioEvent is3D='true'/><AudioLayer clip='fire'/>");
    Object &fox = Object::make("fox"), &owl = Object::make("owl");
    sounds.PlayEvent(prefab, fox);
    frame();
    owl.transform().setPosition({3, 0, 0});
    auto container = sounds.PlayEvent(prefab, owl);
    owl.transform().setPosition({4, 0, 0});
    frame();
    // Both objects asked, yet one sample plays, and it follows the owl, who asked last, to where
    // it moved after the call.
    EXPECT_EQ(playing().size(), 1);
    EXPECT_EQ(playing()[0]->transform().position(), (Vec3{4, 0, 0}));
    sounds.StopEvent(prefab, &fox);
    EXPECT_FALSE(sounds.IsPlayingEvent(prefab, &fox));
    EXPECT_TRUE(sounds.IsPlayingEvent(prefab, &owl));
    owl.destroyNow();
    frame();
    sounds.StopEvent(prefab, &fox);
    pass(0.2f);
    EXPECT_TRUE(playing().empty()) << "whoever asks ends what belongs to nobody";

    // The panning left on the container from an earlier play must not carry over into the next
    // one.
    container->UpdatePanner(-1);
    sounds.PlayEvent(prefab, fox);
    EXPECT_EQ(playing().at(0)->audioSource->pan, 0);
    fox.destroyNow();
}

TEST_F(SoundManagerTest, ARestartEndsEverythingOnce) {
    auto prefab = event("<AudioEvent/><AudioLayer clip='fire' fadeOutTime='1'/>");
    auto kept = sounds.PlayEvent(prefab);
    frame();
    kept->Stop();
    frame();
    sounds.ReleaseAudioEvents();
    auto fresh = sounds.PlayEvent(prefab);
    EXPECT_NE(fresh, kept);
    // The container from before the release can still be used, but its one-second fade is over
    // within the two seconds that pass.
    kept->Play({});
    kept->Stop();
    pass(2);
    EXPECT_EQ(playing().size(), 1) << "the old one has faded, the new one plays on";
    EXPECT_EQ(fresh->audioInstance->layers[0]->playingSamples, 1);
}

TEST_F(SoundManagerTest, VolumesAreDecibelsAndThoseOfThePlayerStay) {
    VolumeController& volumes = *sounds.volumeController;
    Mixer& mixer = *sounds.object().find<Mixer>();
    volumes.SetBGMVolumeRatio(0.2f);
    volumes.SetBGMVolume(0.5f);
    volumes.SetSFXVolume(0);
    // Ratio and volume multiply: 0.2 · 0.5 = 0.1, and 20 · log10 0.1 = -20 dB. Zero has no
    // logarithm and ends at the floor of -80.
    EXPECT_NEAR(mixer.level("BGMVolume"), -20, 0.001f);
    EXPECT_EQ(mixer.level("SFXVolume"), -80);
    sounds.MuteAllSamples(true);
    EXPECT_EQ(mixer.level("MasterVolume"), -80);
    sounds.MuteAllSamples(false);
    EXPECT_EQ(mixer.level("MasterVolume"), 0);

    auto& later = Asset<Template>::find("sound-manager")->make<SoundManager>();
    frame();
    // A second manager reads the stored volume of 0.5, without the ratio of 0.2.
    EXPECT_EQ(later.volumeController->BGMVolume(), 0.5f);
    EXPECT_EQ(later.object().find<Mixer>()->level("SFXVolume"), -80);
    later.object().destroyNow();
    // The volumes outlive their manager, so they are cleared for whatever test comes next.
    settings().clear();
}
