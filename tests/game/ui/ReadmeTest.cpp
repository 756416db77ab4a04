/*
 * Keeps the examples in the UI README equal to the code of the gallery, by looking for each fenced
 * block, character for character, in the joined gallery files.
 */
#include <fstream>
#include <gtest/gtest.h>
#include <regex>
#include <sstream>

static std::string textOf(const std::string& path) {
    std::ostringstream text;
    text << std::ifstream(path).rdbuf();
    return text.str();
}

/// A played script opens the same screen.
TEST(ScreensReadme, ShowsTheScreenOfTheGallery) {
    std::string page = textOf("game/ui/README.md"), screen;
    for (const char* file : {"templates/StoryBookUI.xml", "StoryBookUI.h", "StoryBookUI.cpp", "Screens.cpp"})
        screen += textOf(std::string("tests/gallery/") + file);
    // Only the part before this heading is compared. Without the heading, find returns npos and
    // resize throws.
    page.resize(page.find("## Words"));
    const std::regex example("```(?:xml|cpp)\n([^`]+)\n```");
    auto begin = std::sregex_iterator(page.begin(), page.end(), example);
    EXPECT_EQ(std::distance(begin, {}), 4);
    for (; begin != std::sregex_iterator(); ++begin)
        EXPECT_NE(screen.find(begin->str(1)), std::string::npos) << begin->str();
}
