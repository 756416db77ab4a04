/*
 * Pins the short form of amounts: whole numbers below 1000, two decimals and letters from there
 * on.
 */
#include "game/framework/NumericalFormatter.h"

#include <gtest/gtest.h>

using Pebblestone::NumericalFormatter;

TEST(NumericalFormatter, CutsDigitsAndCountsThousandsInLetters) {
    // The letters count factors of 1000: Z is the 26th or 10^78, AA the 27th, ZZ the 702nd or
    // 10^2106. Digits are cut, so 999999 does not become 1000.00A.
    const std::pair<BigInteger, const char*> shown[] = {
        {0, "0"},
        {999, "999"},
        {1000, "1.00A"},
        {12345, "12.34A"},
        {999999, "999.99A"},
        {1000000, "1.00B"},
        {BigInteger(10).power(78), "1.00Z"},
        {BigInteger(10).power(81), "1.00AA"},
        {BigInteger(10).power(2108), "100.00ZZ"},
        {BigInteger(10).power(2109), "1.00AAA"},
        {-12345, "-12.34A"},
    };
    for (auto& [amount, text] : shown) EXPECT_EQ(NumericalFormatter::Format(amount), text);
}

TEST(NumericalFormatter, CutsSmallFractionsAndRoundsLargeOnes) {
    // From 1000 on the amount is rounded to a whole number first: 1999.6 counts as 2000.
    const std::pair<double, const char*> shown[] = {
        {0.5, "0"}, {999.99, "999"}, {1000.4, "1.00A"}, {1999.6, "2.00A"}, {-7, "-7"}};
    for (auto& [amount, text] : shown) EXPECT_EQ(NumericalFormatter::Format(amount), text);
}
