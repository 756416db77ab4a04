/*
 * Checks where saves, pictures and cached files lie, by pointing the environment or keepFilesIn()
 * at a test folder. Environment variables hold for the whole process, so each test sets those it
 * depends on before it asks for a folder.
 */
#include "engine/device/Folders.h"

#include "engine/device/Gallery.h"
#include "engine/render/Picture.h"
#include "tests/TestFolder.h"

#include <SDL_stdinc.h>
#include <fstream>
#include <gtest/gtest.h>
#include <map>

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

TEST(FoldersTest, TheSaveLiesAtHomeUnlessAWholePathIsGiven) {
    const std::string home = testFolder() / "home";
    SDL_setenv("HOME", home.c_str(), true);
    // A relative path such as "data" is passed over like an empty one, and the folder below HOME
    // is taken.
    for (auto& [given, folder] : std::map<std::string, std::string>{
             {"", home + "/.local/share"}, {"data", home + "/.local/share"}, {home + "/disk", home + "/disk"}}) {
        SDL_setenv("XDG_DATA_HOME", given.c_str(), true);
        EXPECT_EQ(dataFolder(), folder + "/Fernhollow/") << given;
    }
    unsetenv("XDG_DATA_HOME");
}

TEST(FoldersTest, PicturesLieWhereTheDesktopKeepsThem) {
    const auto home = testFolder() / "home";
    std::filesystem::create_directories(home / ".config");
    setenv("HOME", home.c_str(), true);
    unsetenv("XDG_CONFIG_HOME");
    // Each call writes the file anew and closes it before picturesFolder() reads it, so the answer
    // follows the new line at once.
    const auto kept = [&](const std::string& line) {
        std::ofstream(home / ".config/user-dirs.dirs") << "# by the desktop\nXDG_MUSIC_DIR=\"$HOME/Musik\"\n" << line;
        return picturesFolder();
    };
    // $HOME inside the quotes is replaced; a path without it is taken as it is, and with no such
    // line "Pictures" is used.
    EXPECT_EQ(kept("XDG_PICTURES_DIR=\"$HOME/Bilder\"\n"), home / "Bilder/Fernhollow");
    EXPECT_EQ(kept("XDG_PICTURES_DIR=\"" + (home / "disk").string() + "\"\n"), home / "disk/Fernhollow");
    EXPECT_EQ(kept(""), home / "Pictures/Fernhollow");
}
