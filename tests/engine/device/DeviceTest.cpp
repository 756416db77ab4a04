/*
 * Checks what the device tells about its owner's language and country, how long its id lasts, and
 * which addresses it agrees to open.
 */
#include "engine/device/Device.h"

#include "engine/device/Log.h"
#include "engine/store/Store.h"
#include "engine/time/Clocks.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(DeviceTest, KnowsWhatItsOwnerSpeaks) {
    const struct {
        // Only the first locale of a list counts. Chinese gets its script from the country, and
        // without a country the answer is empty.
        const char *set, *language, *country;
    } cases[] = {{"de_AT,fr", "de", "AT"}, {"zh_TW", "zh-Hant", "TW"}, {"zh_CN", "zh-Hans", "CN"}, {"pt", "pt", ""}};
    for (auto& [set, language, country] : cases) {
        device().setLocale(set);
        EXPECT_EQ(device().language(), language);
        EXPECT_EQ(device().country(), country);
    }
    device().setLocale("");
}

TEST(DeviceTest, KeepsItsIdUntilTheGameIsInstalledAnew) {
    std::string id = device().id();
    EXPECT_EQ(device().id(), id);
    store().clear(); // somebody else plays now
    EXPECT_EQ(device().id(), id);
    // The id survives the clearing of the store but not that of the settings.
    settings().clear();
    EXPECT_NE(device().id(), id);
}

TEST(DeviceTest, OpensNothingButPagesMailsAndShops) {
    clocks().play(0); // in which it only tells
    std::string told;
    setLogListener([&](Level, const std::string& line) { told = line; });
    // The scheme decides, in capitals or not; the log line repeats the address as it was given.
    for (const char* address :
         {"https://fernhollow.example", "HTTP://a.example", "mailto:a@b.example", "market://details"}) {
        device().open(address);
        EXPECT_EQ(told, std::string("would open ") + address);
    }
    for (const char* address : {"file:///etc/passwd", "javascript:alert(1)", "/bin/sh", ""}) {
        device().open(address);
        EXPECT_EQ(told, std::string("will not open ") + address);
    }
    // The listener refers to a local variable, so it must be gone before the test returns.
    setLogListener(nullptr);
}
