/*
 * Covers random keys, nonces and their digest, the shortening of texts, and the corrections that
 * screens of different shapes need.
 */
#include "game/framework/Util.h"

#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

using Pebblestone::Util;

TEST(Util, RandomKeysHaveDifferentCharacters) {
    std::string key = Util::GetRandomStringKey(100);
    // 100 independent draws from 64 characters would give only about 51 different ones, so the
    // characters have to be dealt out evenly.
    EXPECT_EQ(std::set(key.begin(), key.end()).size(), 64);
    EXPECT_EQ(Util::GetRandomStringKey(5).size(), 5);
}

TEST(Util, ShowsTheDigestOfANonceThatNobodyGuesses) {
    std::string nonce = Util::GenerateRandomString(32);
    EXPECT_EQ(nonce.size(), 32);
    EXPECT_NE(nonce, Util::GenerateRandomString(32));
    EXPECT_EQ(Util::GenerateSHA256NonceFromRawNonce("abc"),
              "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
}

TEST(Util, ShortensOnlyWhatIsTooLong) {
    EXPECT_EQ(Util::SetAddreviationStr("Spiegelei!", 10), "Spiegelei!");
    // The limit counts letters and not bytes, of which each letter takes two here; the dots come
    // on top of it.
    EXPECT_EQ(Util::SetAddreviationStr("Кувшинка", 5), "Кувши...");
}

TEST(Util, MeasuresTallWideAndCutOutScreens) {
    struct {
        int width, height;
        Vec4 insets;
        Vec2 full, safe;
    } screens[] = {
        {1080, 1920, {}, {0, 0}, {0, 0}},
        {1080, 2340, {}, {78.75f, 140}, {0, 0}},
        {1080, 2340, {0, 60, 0, 117}, {78.75f, 140}, {0, 62}},
        {1536, 2048, {0, 0, 0, 90}, {0, 0}, {0, 0}},
    };
    Window& window = testWindow();
    Vec2 before = window.size();
    for (auto& screen : screens) {
        window.resize(screen.width, screen.height);
        window.setInsets(screen.insets);
        Util::SetSafeArea();
        EXPECT_EQ(Util::fullScreenAdj, screen.full);
        EXPECT_NEAR(Util::safeAreaAdj.y, screen.safe.y, 0.001f);
        // The flag follows the correction and not the inset: the last screen has an inset of 90
        // and still counts as having no notch.
        EXPECT_EQ(Util::isNotch, screen.safe.y > 0);
    }
    window.setInsets({});
    window.resize(int(before.x), int(before.y));
    // The results are static and the window is shared, so they are worked out once more for the
    // restored size.
    Util::SetSafeArea();
}
