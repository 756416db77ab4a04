/*
 * Plays generated tones through an audio system opened in memory and measures the samples that
 * come back. The clips grow louder in proportion to the place in them, so the peak of a frame
 * tells which part is sounding, and several tests compare it with time() divided by the clip's
 * length. listen() runs app frames and draws the same span of samples for each, so that game time
 * and sound go on together. The sources hang below one root object, which goes when the test ends.
 */
#include "engine/audio/Audio.h"

#include "engine/app/App.h"
#include "engine/audio/Mixer.h"
#include "engine/content/Content.h"
#include "engine/object/Object.h"
#include "engine/time/Clocks.h"
#include "tests/TestFolder.h"
#include "tools/sound/Wave.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

namespace {

constexpr float frame = 1 / 60.f;

/// What is played here can be listened to.
class AudioTest : public testing::Test {
protected:
    std::filesystem::path folder = testFolder() / "audio";
    Object& root = Object::make("sounds");

    AudioTest() {
        std::filesystem::create_directories(folder);
        audio().openInMemory();
    }
    ~AudioTest() override {
        root.destroyNow();
        std::filesystem::remove_all(folder);
    }

    /// A tone that grows louder from its start to its end, so that its loudness tells the place.
    Asset<AudioClip> growingTone(const std::string& name, float seconds) {
        Wave wave(seconds);
        // The sine turns by 0.1 radians a sample, a full wave in about 63 samples, so a few
        // hundred samples hold several peaks and their maximum comes close to i / size.
        for (size_t i = 0; i < wave.size(); i++)
            wave.left[i] = wave.right[i] = std::sin(float(i) * 0.1f) * float(i) / float(wave.size());
        wave.save(folder / (name + ".ogg"));
        // Comes after the file is written, so that find() can meet the new name.
        content().addFolder(folder);
        return Asset<AudioClip>::find(name);
    }
    AudioSource& play(const Asset<AudioClip>& clip, float startOffset = 0, bool loop = false) {
        auto& source = Object::make("source", &root).add<AudioSource>();
        source.clip = clip;
        source.startOffset = startOffset;
        source.loop = loop;
        source.play();
        return source;
    }

    struct Heard {
        float left = 0, right = 0; ///< loudness at the end, where the clip has that share of its length behind it
        float jump = 0;            ///< the greatest step from one sample to the next; a click is one
    };
    /// Goes on for that long.
    Heard listen(float seconds) {
        Heard heard;
        // The half rounds to the nearest frame: 0.5 seconds are 30 frames, even if the division
        // gives 29.999.
        for (int i = int(seconds / frame + 0.5f); i > 0; i--) {
            runFrame(frame);
            // Starts over in each frame, so that only the last one's loudness is returned, while
            // the jump is the greatest of the whole call.
            heard.left = heard.right = 0;
            std::vector<float> samples = audio().hear(frame);
            // Samples lie in pairs, left before right.
            for (size_t s = 0; s < samples.size(); s += 2) {
                heard.left = std::max(heard.left, std::fabs(samples[s]));
                heard.right = std::max(heard.right, std::fabs(samples[s + 1]));
                // Only the left channel is watched for clicks. The sample before it is kept in the
                // fixture, so a step between two frames or two calls of listen() counts too.
                heard.jump = std::max(heard.jump, std::fabs(samples[s] - last_));
                last_ = samples[s];
            }
        }
        return heard;
    }

private:
    float last_ = 0;
};

} // namespace

TEST_F(AudioTest, TimesFollowTheClock) {
    auto clip = growingTone("short", 1);
    struct Case {
        float offset, delay, pitch;
        bool loop;
        float after, time;
        bool plays;
    };
    // Offset and elapsed time add up: 0.3 + 0.5 gives 0.8, and 0.3 + 1 wraps to 0.3 in a looping
    // clip of one second. A delay of 0.5 is not over after 0.4, so the time stays at the offset
    // though the source counts as playing. At pitch 2 the 0.25 seconds left after the delay cover
    // 0.5 of the clip. An offset of -1 acts as 0, and one of 7 lies past the end, so nothing
    // plays.
    for (const Case& c : std::initializer_list<Case>{{0, 0, 1, false, 0.5f, 0.5f, true},
                                                     {0, 0, 1, false, 1.1f, 0, false},
                                                     {0.3f, 0, 1, false, 0.5f, 0.8f, true},
                                                     {0.3f, 0, 1, true, 1, 0.3f, true},
                                                     {0.3f, 0.5f, 1, false, 0.4f, 0.3f, true},
                                                     {0, 0.5f, 2, false, 0.75f, 0.5f, true},
                                                     {-1, 0, 1, false, 0.5f, 0.5f, true},
                                                     {7, 0, 1, false, 0.1f, 0, false}}) {
        AudioSource& source = play(clip, c.offset, c.loop);
        source.pitch = c.pitch;
        // Plays again, now with the delay, after the helper has already begun without one.
        source.play(c.delay);
        listen(c.after + frame); // the first frame lets it begin
        EXPECT_NEAR(source.time(), c.time, 0.04f) << c.offset << " " << c.delay;
        EXPECT_EQ(source.isPlaying(), c.plays) << c.offset << " " << c.delay;
    }
}

TEST_F(AudioTest, PausesResumesAndStopsWithoutClicks) {
    for (const char* name : {"kept", "streamed"}) {
        // One clip lasts 2 seconds and the other 20, and both begin at second 1, so a short and a
        // long clip take the same steps.
        AudioSource& source = play(growingTone(name, name[0] == 'k' ? 2 : 20), 1);
        // The steps of the undisturbed tone are the measure for what follows: a click would stand
        // out above them.
        float jump = listen(0.5f).jump;
        source.pause();
        EXPECT_LE(listen(0.5f).jump, jump * 1.1f) << name;
        EXPECT_EQ(listen(frame).left, 0) << name;
        EXPECT_FALSE(source.isPlaying());
        source.resume();
        // The limit is wider here because the tone itself has grown: from second 1.5 to 1.7 its
        // steps rise by about 13 percent.
        EXPECT_LE(listen(0.2f).jump, jump * 1.3f) << name;
        // 1 + 0.5 + 0.2: the pause in between does not count.
        EXPECT_NEAR(source.time(), 1.7f, 0.04f);
        source.object().hide();
        listen(0.2f);
        EXPECT_EQ(listen(frame).left, 0) << "a hidden source is silent";
        source.resume();
        EXPECT_FALSE(source.isPlaying()) << "what was stopped is not resumed";
    }
}

TEST_F(AudioTest, MusicStreamsOnAndLoops) {
    AudioSource& music = play(growingTone("music", 8), 0, true);
    // Seven times 1.9 seconds are 13.3, so the 8-second clip passes its end once and stands near
    // 5.3 afterwards.
    for (int i = 0; i < 7; i++) {
        float heard = listen(1.9f).left;
        EXPECT_NEAR(heard, music.time() / 8, 0.02f) << i;
    }
    music.loop = false;
    // From about 5.3 this leads to 7.9, just before the end, where the tone is almost at full
    // loudness. The next 0.2 seconds cross the end, and without the loop it stops there.
    EXPECT_GT(listen(2.6f).left, 0.9f);
    listen(0.2f);
    EXPECT_EQ(listen(frame).left, 0);
    EXPECT_FALSE(music.isPlaying());
}

TEST_F(AudioTest, GroupLevelsMultiply) {
    Mixer& mixer = Object::make("Master", &root).add<Mixer>();
    mixer.object().add<MixerGroup>().level = "MasterVolume";
    Object::make("BGM", &mixer.object()).add<MixerGroup>().level = "BGMVolume";
    EXPECT_EQ(mixer.group("None"), nullptr);
    // No group has a level of this name, and that is an error rather than being ignored.
    EXPECT_THROW(mixer.setLevel("Volume", 0), Error);

    AudioSource& source = play(growingTone("music", 8), 4);
    source.group = mixer.group("BGM");
    struct Case {
        float master, music, volume, loudness;
    };
    // Levels are in decibels: -6.02 halves the loudness and -12.04 quarters it, so together they
    // leave 0.5 * 0.25 = 0.125. The source's own volume is a plain factor on top. At -80 the
    // factor is 0.0001, which passes for silence here.
    for (const Case& c : std::initializer_list<Case>{{0, 0, 1, 1},
                                                     {-6.02f, 0, 1, 0.5f},
                                                     {-6.02f, -12.04f, 1, 0.125f},
                                                     {0, -6.02f, 0.5f, 0.25f},
                                                     {-80, 0, 1, 0}}) {
        mixer.setLevel("MasterVolume", c.master);
        mixer.setLevel("BGMVolume", c.music);
        source.volume = c.volume;
        float heard = listen(0.2f).left;
        EXPECT_NEAR(heard, c.loudness * source.time() / 8, 0.01f) << c.master << " " << c.music;
    }
    mixer.setLevel("MasterVolume", 0);
    source.volume = 1;
    float heard = listen(0.2f).left;
    EXPECT_NEAR(heard, source.time() / 8, 0.01f) << "silent music goes on, and is heard where it is";
}

TEST_F(AudioTest, PlacesAreHeard) {
    auto& ears = Object::make("ears", &root).add<AudioListener>();
    ears.transform().setPose({100, 0, 0}, Quat::euler(0, 90, 0)); // looks along x, so that -z is on the right
    auto clip = growingTone("music", 8);
    struct Case {
        Vec3 place;
        float left, right;
    };
    float quarter = 0.25f;
    // Up to the minimum distance a source is at full loudness. To the side one ear gets all of it,
    // and 1.41 is the root of 2, which keeps the power of 1 in both ears. At 15, half way between
    // 10 and 20, a quarter is left, and beyond 20 nothing.
    for (const Case& c : std::initializer_list<Case>{{{101, 0, 0}, 1, 1},
                                                     {{100, 0, 10}, 1.41f, 0},
                                                     {{100, 0, -10}, 0, 1.41f},
                                                     {{115, 0, 0}, quarter, quarter},
                                                     {{121, 0, 0}, 0, 0}}) {
        AudioSource& source = play(clip, 2);
        source.spatialBlend = 1;
        source.minimumDistance = 10, source.maximumDistance = 20;
        source.transform().setPosition(c.place);
        Heard heard = listen(0.2f);
        // Dividing by the clip's own loudness at this place, time() / 8, leaves the gain for the
        // ear.
        EXPECT_NEAR(heard.left / source.time() * 8, c.left, 0.05f) << c.place.x;
        EXPECT_NEAR(heard.right / source.time() * 8, c.right, 0.05f) << c.place.x;
        // Otherwise the next case would hear this source as well.
        source.object().destroyNow();
    }
}

TEST_F(AudioTest, OfHundredsTheMostImportantAreHeard) {
    auto clip = growingTone("short", 1);
    // These fill the left ear only, so whatever is heard on the right comes from the other source.
    for (int i = 0; i < 300; i++) play(clip, 0, true).pan = -1;
    AudioSource& other = play(clip, 0.5f);
    other.pan = 1;
    other.priority = 127;
    EXPECT_LT(listen(0.2f).right, 0.001f);
    // The greater number wins: with 127 it loses to the 300 of default priority, with 129 it is
    // heard while already under way, near 0.8 of its clip.
    other.priority = 129;
    EXPECT_GT(listen(0.1f).right, 0.5f);
}

TEST_F(AudioTest, MissingAndBrokenFiles) {
    // An unknown name gives an asset of length 0 instead of an error.
    Asset<AudioClip> none = Asset<AudioClip>::find("sounds/none");
    EXPECT_EQ(lengthOf(none), 0);
    EXPECT_FALSE(play(none).isPlaying());

    // The stream is a temporary that closes at the end of the statement, so the bytes are on disk
    // before the folder is added. The error is expected from find(), not from addFolder(), which
    // stands outside the try.
    std::ofstream(folder / "broken.ogg") << "OggS, but no more";
    content().addFolder(folder);
    try {
        Asset<AudioClip>::find("broken");
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "broken.ogg: this is no Ogg Vorbis file");
    }
}
