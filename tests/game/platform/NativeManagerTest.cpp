#include "game/platform/NativeManager.h"

#include "engine/device/Device.h"

#include <gtest/gtest.h>

namespace {

struct Phone : engine::Device {
    explicit Phone(int network)
        : network(network) {}
    int mobileCountryCode() const override { return network; }
    int network;
};

} // namespace

TEST(NativeManager, KnowsWhereTheLawOfEuropeCounts) {
    struct Case {
        int network;
        const char* locale;
        bool counts;
    };
    for (const Case& c : {Case{262, "de_DE", true}, Case{262, "en_DE", false}, Case{0, "fr_FR", true},
                          Case{0, "nl_NL", false}, Case{0, "de", true}, Case{450, "de_DE", false}}) {
        setenv("SDL_PREFERRED_LOCALES", c.locale, true);
        engine::setDevice(std::make_unique<Phone>(c.network));
        EXPECT_EQ(NativeManager::CheckGDPRUser(), c.counts) << c.network << ' ' << c.locale;
    }
    unsetenv("SDL_PREFERRED_LOCALES");
    engine::setDevice(std::make_unique<engine::Device>());
}
