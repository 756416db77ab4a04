/*
 * Plays the press sounds of real button prototypes through in-memory audio and measures how loud
 * the mix gets. A routine triggers the sound while the test steps the frames itself, gathers the
 * stereo samples of each step and rates the recording. The tests then compare these ratings:
 * repeated presses against a single tap, and several plays within one frame against one.
 */
#include "engine/audio/Audio.h"
#include "game/rewards/screens/UpgradeButton_Press.h"
#include "game/travelers/screens/MaterialItemSlot.h"
#include "game/ui/widgets/buttons/CustomButtonSound.h"
#include "tests/game/framework/sound/SoundTest.h"
#include "tools/sound/Wave.h"

namespace {

/// Listens to what the player would hear.
class HeldSoundTest : public SoundTest {
protected:
    HeldSoundTest() { audio().openInMemory(); }

    /// What sounds when the button is pressed.
    static CustomButtonSound& soundOf(const char* button) {
        const Object& prototype = Asset<Template>::find(button)->prototype();
        auto sounds = prototype.findAll<CustomButtonSound>();
        auto held = std::ranges::find_if(sounds, [](const Ref<CustomButtonSound>& sound) {
            return sound->get<UpgradeButton_Press>() || sound->get<MaterialItemSlot>();
        });
        // A sound that sits with one of the two components above wins; otherwise the first sound
        // of the button is taken, so the button needs at least one.
        return held == sounds.end() ? *sounds.at(0) : **held;
    }

    /// In LUFS, of the loudest moment while it is played again and again, or several times at once.
    double loudness(CustomButtonSound& sound, int times, int atOnce = 1) {
        constexpr float second = 1, step = 1 / 60.f;
        constexpr double moment = 0.2;
        // Ten plays at 0.1 seconds apart fill just about the one second that is recorded.
        _Press(sounds, &sound, times, atOnce);
        Wave heard(0);
        for (float time = 0; time < second; time += step) {
            runFrame(step, Drawing::Off);
            std::vector<float> samples = audio().hear(step);
            for (size_t i = 0; i < samples.size(); i += 2)
                heard.left.push_back(samples[i]), heard.right.push_back(samples[i + 1]);
        }
        // Another second passes unrecorded, which keeps the tail of a short sound out of the next
        // measurement.
        pass(1);
        return heard.loudness(moment);
    }

private:
    static Routine _Press(SoundManager&, CustomButtonSound* sound, int times, int atOnce) {
        co_await nextFrame();
        for (; times > 0; times--) {
            for (int i = 0; i < atOnce; i++) sound->PlaySound();
            co_await engineSeconds(0.1);
        }
    }
};

} // namespace

TEST_F(HeldSoundTest, WhatIsHeldIsNoLouderThanATap) {
    const double tap = loudness(soundOf("plain-button"), 1);
    EXPECT_GT(tap, -40) << "something is heard";
    for (const char* button : {"hold-button", "lobby-parts", "factory-level-button", "gift-slot"})
        EXPECT_LT(loudness(soundOf(button), 10), tap + 1) << button;
}

TEST_F(HeldSoundTest, EqualSoundsOfOneFrameDontAddUp) {
    CustomButtonSound& coins = soundOf("pay-button");
    const double once = loudness(coins, 1);
    // Three equal signals added up would be about 9.5 dB louder (20 · log10 3), far outside this
    // tolerance.
    EXPECT_NEAR(loudness(coins, 1, 3), once, 0.5);
}
