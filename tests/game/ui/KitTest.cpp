/*
 * Loads each template in three folders, so that a broken one fails under its own name and an empty
 * folder fails too.
 */
#include "engine/content/Content.h"
#include "engine/template/Template.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Kit, EveryTemplateOfScreensLoads) {
    for (const char* folder : {"templates/ui", "templates/screens", "templates/prefabs"}) {
        auto paths = content().list(folder);
        EXPECT_FALSE(paths.empty()) << folder;
        for (const std::string& path : paths) {
            // "templates/ui/x.xml" becomes "ui/x".
            std::string name = path.substr(strlen("templates/"), path.size() - strlen("templates/.xml"));
            EXPECT_NO_THROW(Template::load(name)) << name;
        }
    }
}
