#include "engine/content/Content.h"
#include "engine/template/Template.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Kit, EveryTemplateLoads) {
    auto paths = content().list("templates/ui");
    ASSERT_FALSE(paths.empty());
    for (const std::string& path : paths) {
        std::string name = path.substr(strlen("templates/"), path.size() - strlen("templates/.xml"));
        EXPECT_NO_THROW(Template::load(name)) << name;
    }
}
