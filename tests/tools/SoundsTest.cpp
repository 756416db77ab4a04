#include "engine/audio/VorbisReader.h"
#include "engine/content/Content.h"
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
    Wave wave(double(frames.size()) / Wave::rate);
    wave.lengthen(frames.size());
    for (size_t i = 0; i < frames.size(); i++)
        wave.left[i] = float(frames[i][0]) / 32768, wave.right[i] = float(frames[i][1]) / 32768;
    return wave;
}

TEST(SoundsTest, ALoopGoesOnWhereItEnds) {
    Wave wave(2);
    for (size_t i = 0; i < wave.size(); i++)
        for (double pitch : {221., 664.5, 2417.5, 6201.})
            wave.left[i] += float(0.15 * std::cos(2 * std::numbers::pi * pitch * double(i) / Wave::rate));
    wave.right = wave.left;
    wave.loop(2);
    const fs::path file = fs::temp_directory_path() / "loop-test.ogg";
    wave.save(file);
    const Wave heard = decoded(file);
    ASSERT_EQ(heard.size(), wave.size());
    auto faultAround = [&](size_t middle) {
        constexpr size_t reach = 256;
        double sum = 0;
        for (size_t i = 0; i < 2 * reach; i++) {
            const size_t at = (middle + wave.size() - reach + i) % wave.size();
            sum += std::pow(double(heard.left[at] - wave.left[at]), 2);
        }
        return std::sqrt(sum / (2 * reach));
    };
    EXPECT_LT(faultAround(0), 2 * faultAround(wave.size() / 2));

    engine::VorbisReader reader(file);
    std::vector<engine::VorbisReader::Frame> first(4000), again(4000);
    reader.read(first.data(), first.size());
    reader.seek(0);
    reader.read(again.data(), again.size());
    EXPECT_EQ(first, again);
    fs::remove(file);
}

static void expectLoudness(const fs::path& file, double promised, double seconds) {
    constexpr double heard = 0.5; // decibels that nobody notices
    Wave wave = decoded(file);
    EXPECT_NEAR(wave.loudness(seconds), promised, heard) << file;
    EXPECT_LT(wave.peak(), 0.999f) << file << " is cut off";
}

TEST(SoundsTest, EffectsAreAsLoudAsTheirTextsPromise) {
    constexpr double moment = 0.2;
    for (const auto& text : fs::directory_iterator("content/sounds")) {
        if (text.path().extension() != ".txt") continue;
        for (const Effect& effect : Effect::read(text.path()))
            expectLoudness("build/content/sounds" / text.path().stem() / (effect.name + ".ogg"), effect.loudness,
                           effect.loop > 0 ? effect.loop : moment);
    }
}

TEST(SoundsTest, NoTuneIsLouderThanAnother) {
    for (const auto& tune : fs::directory_iterator("build/content/music"))
        if (tune.path().extension() == ".ogg")
            expectLoudness(tune.path(), -21, double(engine::VorbisReader(tune.path()).length()) / Wave::rate);
}
