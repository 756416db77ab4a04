/*
 * Follows the music through steps, previews and loans: which track sounds, where it resumes and
 * which one is saved as the player's choice. The user's data and the track table must exist before
 * StartBGM, whose list comes out as 5, 1, 2, the player's own entries first. Tests compare the
 * line from now(), so a borrowed track that slipped into the saved choice would show up at once.
 */
#include "game/framework/sound/BGMController.h"

#include "engine/audio/AudioSource.h"
#include "game/data/CSVDataManager.h"
#include "game/framework/sound/VolumeController.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/framework/sound/SoundTest.h"

namespace {

/// Tracks 1, 2 and 5, of which the player owns 1 and 5 and hears 5.
class BGMControllerTest : public SoundTest {
protected:
    BGMController& music = *sounds.bgmController;
    LocalUserInfo& user = Object::make("user").add<LocalUserInfo>();
    GivenRows<CSVData::BGMData> tracks{"id,name,assets_bundle,prefab,own,buy_ruby\n"
                                       "1,One,music,kettle-on,1,0\n"
                                       "2,Two,music,kettle-on,0,30\n"
                                       "5,Five,music,embers,1,0\n"};

    BGMControllerTest() {
        // Track 1 is not listed here but can be played all the same, as its row has own set to 1.
        user.Bgm = {5, {{5, true, false}, {7, true, false}}};
        music.StartBGM();
    }
    /// Its name, whether it really plays, and what the player will hear next time.
    std::string now() const {
        // Exactly one sample counts as playing, so two tracks sounding at once would read as
        // silent.
        return music.BGMName() + (playing().size() == 1 ? " plays, " : " is silent, ") +
               std::to_string(user.Bgm.currentId);
    }
};

} // namespace

TEST_F(BGMControllerTest, StepsThroughWhatThePlayerOwns) {
    EXPECT_EQ(now(), "Five plays, 5");
    EXPECT_EQ(music.BGMInfoList().size(), 3) << "track 7 is no longer made";
    EXPECT_EQ(music.BGMInfoList()[0].data->id, 5) << "in the player's order";
    music.OnNext();
    EXPECT_EQ(now(), "One plays, 1");
    music.OnNext();
    EXPECT_EQ(now(), "Five plays, 5") << "not the second, which is for sale";
    pass(music.CurrentBGMDuration() * 0.05f);
    // Early in a track OnPrev goes back one, past track 2 to track 1; half way through, as below,
    // it starts the same track again.
    music.OnPrev();
    EXPECT_EQ(now(), "One plays, 1");
    pass(music.CurrentBGMDuration() * 0.5f);
    EXPECT_NEAR(music.PlayingPosition(), 0.5f, 0.01f);
    music.OnPrev();
    EXPECT_EQ(now(), "One plays, 1");
    EXPECT_EQ(music.PlayingPosition(), 0);

    user.OpenBGM(2);
    EXPECT_TRUE(music.BGMInfoList()[2].isOpen());
    for (DataObject::LocalBgmData& track : user.Bgm.bgmList) track.open = false;
    music.OnNext();
    EXPECT_EQ(now(), "One plays, 1") << "there is nothing else to play";
}

TEST_F(BGMControllerTest, ScreensBorrowTheMusic) {
    int before = music.GetCurrentBGMPlayInfo()->data->id;
    pass(music.CurrentBGMDuration() * 0.5f);
    // With false the track is only heard, and the saved choice stays at 5.
    music.OnPlay(2, false);
    EXPECT_EQ(now(), "Two plays, 5");
    music.OnPlay(77, true);
    EXPECT_EQ(now(), "Two plays, 5") << "no such track";
    music.OnPlay(before, true);
    EXPECT_EQ(now(), "Five plays, 5");
    EXPECT_NEAR(music.PlayingPosition(), 0.5f, 0.01f) << "it goes on where it was";
    music.OnPlay(before, true);
    EXPECT_EQ(music.PlayingPosition(), 0) << "the player chose it anew";
    sounds.ReleaseAudioEvents();
    pass(0.2f);
    EXPECT_EQ(now(), "Five is silent, 5");
    music.StartBGM();
    EXPECT_EQ(now(), "Five plays, 5");
}

TEST_F(BGMControllerTest, LentMusicGoesBackToThePlayer) {
    Hold event = music.Lend(2);
    EXPECT_EQ(now(), "Two plays, 5");
    Hold offer = music.Lend(1);
    EXPECT_EQ(now(), "One plays, 5");
    event.release(); // as when the connection goes while an offer lies over an event
    EXPECT_EQ(now(), "One plays, 5");
    // The loan of track 2 has ended in the meantime, so the music goes back to 5 and not to 2.
    offer.release();
    EXPECT_EQ(now(), "Five plays, 5");
    // An unknown track gives a hold that changes nothing.
    Hold none = music.Lend(77);
    EXPECT_EQ(now(), "Five plays, 5");
}

TEST_F(BGMControllerTest, LentMusicSoundsTheSameWhereverTheCameraIs) {
    VolumeController& volumes = *sounds.volumeController;
    auto loudness = [&](MixerGroupType type) { return volumes.GetAudioMixerGroup(type)->gain(); };
    auto look = [&](float musicRatio, float places) {
        volumes.SetBGMVolumeRatio(musicRatio);
        volumes.SetAmbientVolume(places);
    };
    look(0.2f, 0.8f); // at a campfire, from near by
    Hold event = music.Lend(2);
    const float heard = loudness(MixerGroupType::BGM);
    EXPECT_GT(heard, 0.5f);
    EXPECT_LT(loudness(MixerGroupType::Ambient), 0.001f);
    // The camera may move during a loan; neither the lent music nor the muted places react to it.
    look(1, 0.1f);
    EXPECT_EQ(loudness(MixerGroupType::BGM), heard);
    EXPECT_LT(loudness(MixerGroupType::Ambient), 0.001f);
    event.release();
    // The values set during the loan, 1 and 0.1, take effect now, not the 0.2 and 0.8 from before
    // it.
    EXPECT_NEAR(loudness(MixerGroupType::BGM), 1, 0.001f);
    EXPECT_NEAR(loudness(MixerGroupType::Ambient), 0.1f, 0.001f);
    volumes.SetBGMVolume(0);
    EXPECT_LT(loudness(MixerGroupType::Ambient), 0.001f) << "without music, places are silent too";
    volumes.SetBGMVolume(1); // it is kept
}
