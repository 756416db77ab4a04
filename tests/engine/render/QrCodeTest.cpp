#include "engine/render/QrCode.h"

#include "engine/fields/Error.h"

#include <gtest/gtest.h>

using namespace engine;

/// The dark and light squares of three corners, by which cameras find the code, say which way is up.
TEST(QrCodeTest, StandsUpright) {
    Picture code = qrCode("https://fernhollow.example/visit?guest=Pim", 256);
    ASSERT_EQ(code.width(), 256);
    auto corner = [&](bool right, bool top) {
        std::string squares; // from the border inwards, at the height of the middle of the corner's mark
        int left = 0, dot = 0;
        while (code.at(left, 255 - left).r > 0) left++;
        while (code.at(left + dot, 255 - left - dot).r == 0) dot++;
        for (int i = 0; i < 8; i++) {
            int x = left + dot * i + dot / 2, y = left + dot * 3 + dot / 2;
            squares += code.at(right ? 255 - x : x, top ? 255 - y : y).r == 0 ? '#' : '.';
        }
        return squares;
    };
    EXPECT_EQ(corner(false, true), "#.###.#.");
    EXPECT_EQ(corner(true, true), "#.###.#.");
    EXPECT_EQ(corner(false, false), "#.###.#.");
    EXPECT_NE(corner(true, false), "#.###.#.");
    EXPECT_THROW(qrCode(std::string(5000, 'x'), 256), Error);
}
