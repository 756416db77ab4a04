/*
 * Checks how NativeManager::CheckGDPRUser() weighs the phone's network against its language. Each
 * case installs a Phone with its own operator code and then sets the locale on it.
 */
#include "game/platform/NativeManager.h"

#include "engine/device/Device.h"

#include <gtest/gtest.h>

namespace {

struct Phone : engine::Device {
    explicit Phone(const char* network)
        : network(network) {}
    std::string networkOperator() const override { return network; }
    const char* network;
};

} // namespace

TEST(NativeManager, KnowsWhereTheLawOfEuropeCounts) {
    struct Case {
        const char* network;
        const char* locale;
        bool counts;
    };
    // A readable code can rule a player out: 45005 does so even with de_DE. An empty, short or
    // garbled code leaves it to the language, where "de" and "fr" count but "nl" does not. With
    // 26201 the language still matters, as en_DE fails.
    for (const Case& c : {Case{"26201", "de_DE", true}, Case{"26201", "en_DE", false}, Case{"", "fr_FR", true},
                          Case{"", "nl_NL", false}, Case{"", "de", true}, Case{"45005", "de_DE", false},
                          Case{"45", "de_DE", true}, Case{"45x05", "de_DE", true}}) {
        engine::setDevice(std::make_unique<Phone>(c.network));
        engine::device().setLocale(c.locale);
        EXPECT_EQ(NativeManager::CheckGDPRUser(), c.counts) << c.network << ' ' << c.locale;
    }
    // The device is global, so a plain one with no locale is put back for other tests.
    engine::setDevice(std::make_unique<engine::Device>());
    engine::device().setLocale("");
}
