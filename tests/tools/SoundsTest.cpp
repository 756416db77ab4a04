/*
 * Decodes sound files back into a Wave and measures what a player would hear. One test encodes a
 * loop of its own and compares it with the original, above all where its end meets its start. The
 * others go through the built effects and tunes and check their loudness and peaks, so they need a
 * finished build and the right working directory.
 */
#include "engine/audio/VorbisReader.h"
#include "engine/content/Content.h"
#include "tests/TestFolder.h"
#include "tools/sound/Effect.h"

#include <cmath>
#include <gtest/gtest.h>
#include <numbers>

namespace fs = std::filesystem;

/// A sound as players have it.
static Wave decoded(const fs::path& file) {
    engine::VorbisReader reader(file);
    std::vector<engine::VorbisReader::Frame> frames(size_t(reader.length()));
    reader.read(frames.data(), frames.size());
    // A Wave is made from seconds, which may round to another number of frames; lengthen then asks
    // for the exact number that the loop below fills.
    Wave wave(double(frames.size()) / Wave::rate);
    wave.lengthen(frames.size());
    for (size_t i = 0; i < frames.size(); i++)
        wave.left[i] = float(frames[i][0]) / 32768, wave.right[i] = float(frames[i][1]) / 32768;
    return wave;
}

TEST(SoundsTest, ALoopGoesOnWhereItEnds) {
    // With a fading of 12 a strike falls to exp(-3), about 5 percent, before the next begins. With
    // 0 the factor stays 1.
    for (double fading : {0., 12.}) { // tones that hold, and four strikes a second, which are encoded in smaller pieces
        Wave wave(2);
        for (size_t i = 0; i < wave.size(); i++)
            for (double pitch : {221., 664.5, 2417.5, 6201.})
                wave.left[i] += float(0.15 * std::cos(2 * std::numbers::pi * pitch * double(i) / Wave::rate) *
                                      std::exp(-fading * double(i % (Wave::rate / 4)) / Wave::rate));
        wave.right = wave.left;
        wave.loop(2);
        const fs::path file = testFolder() / "loop.ogg";
        wave.save(file);
        const Wave heard = decoded(file);
        ASSERT_EQ(heard.size(), wave.size());

        /// Around a place of the file, which may begin a little before the loop: a share of the sound there.
        auto faultAround = [&](size_t middle, size_t early) {
            constexpr size_t reach = 256;
            double fault = 0, sound = 0;
            // A whole length is added because middle may be smaller than reach, and a size_t
            // cannot go below zero. The remainder takes it off again and lets the window run
            // across the seam.
            for (size_t i = middle + wave.size() - reach; i < middle + wave.size() + reach; i++) {
                const double written = double(wave.left[(i - early + wave.size()) % wave.size()]);
                fault += std::pow(double(heard.left[i % wave.size()]) - written, 2);
                sound += written * written;
            }
            return std::sqrt(fault / sound);
        };
        // The shift is sought in the middle of the file, away from the seam, and the same shift
        // has to fit at the seam too. A loop that lost or gained frames there would fail.
        size_t early = 0;
        for (size_t i = 0; i < 1024; i++)
            if (faultAround(wave.size() / 2, i) < faultAround(wave.size() / 2, early)) early = i;
        // Two seconds hold eight quarters of a second, and number 0 lies on the seam itself.
        for (size_t strike = 0; strike < 8; strike++)
            EXPECT_LT(faultAround(early + strike * Wave::rate / 4, early), 0.15) << strike << " of " << fading;

        engine::VorbisReader reader(file);
        std::vector<engine::VorbisReader::Frame> first(4000), again(4000);
        reader.read(first.data(), first.size());
        // Going back to the start has to give exactly the same frames as a fresh reader, with
        // nothing left over from what was decoded before.
        reader.seek(0);
        reader.read(again.data(), again.size());
        EXPECT_EQ(first, again);
    }
}

static void expectLoudness(const fs::path& file, double promised, double seconds) {
    constexpr double heard = 0.5; // decibels that nobody notices
    Wave wave = decoded(file);
    EXPECT_NEAR(wave.loudness(seconds), promised, heard) << file;
    // The highest 16-bit value is 32767 / 32768, about 0.99997, so a wave that was cut off at the
    // top reaches beyond this limit.
    EXPECT_LT(wave.peak(), 0.999f) << file << " is cut off";
}

TEST(SoundsTest, EffectsAreAsLoudAsTheirTextsPromise) {
    constexpr double moment = 0.2;
    for (const auto& text : fs::directory_iterator("content/sounds")) {
        if (text.path().extension() != ".txt") continue;
        // An effect named in content/sounds/x.txt is expected in the folder x of the build. One
        // that loops is measured with its own loop value, the others with 0.2.
        for (const Effect& effect : Effect::read(text.path()))
            expectLoudness("build/content/sounds" / text.path().stem() / (effect.name + ".ogg"), effect.loudness,
                           effect.loop > 0 ? effect.loop : moment);
    }
}

TEST(SoundsTest, NoTuneIsLouderThanAnother) {
    // A folder that does not exist throws and fails the test, but one without .ogg files passes.
    for (const auto& tune : fs::directory_iterator("build/content/music"))
        if (tune.path().extension() == ".ogg")
            expectLoudness(tune.path(), -21, double(engine::VorbisReader(tune.path()).length()) / Wave::rate);
}
