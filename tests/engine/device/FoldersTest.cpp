#include "engine/device/Folders.h"

#include "engine/device/Gallery.h"
#include "engine/render/Picture.h"
#include "tests/TestFolder.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

TEST(FoldersTest, PhotosOutliveTheCache) {
    keepFilesIn(testFolder() / "device");
    std::ofstream(cacheFolder() / "shared.png") << "a copy";
    gallery().save(Picture(2, 2), "fire.png");
    emptyCache();
    EXPECT_TRUE(std::filesystem::is_empty(cacheFolder()));
    EXPECT_EQ(Picture::load(picturesFolder() / "fire.png").width(), 2);
    keepFilesIn("");
}
