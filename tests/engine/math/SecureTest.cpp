/*
 * Checks SHA-256 against the well-known digest of "abc", and that two draws of random bytes
 * differ.
 */
#include "engine/math/Secure.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(SecureTest, HashesAsEverybodyDoes) {
    EXPECT_EQ(hexDigits(sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
}

TEST(SecureTest, GivesOtherBytesEachTime) {
    EXPECT_EQ(secureBytes(16).size(), 16u);
    EXPECT_NE(secureBytes(16), secureBytes(16));
}
