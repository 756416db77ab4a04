#include "engine/content/Asset.h"
#include "engine/content/Content.h"
#include "engine/object/Scenes.h"
#include "engine/time/Clocks.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

namespace {

/// All tests see the game's own fonts and styles. What one leaves behind is gone before the next, should that run in
/// the same process.
struct EachTest : testing::EmptyTestEventListener {
    EachTest() {
        engine::content().addFolder("content");
        engine::content().addFolder("build/content");
        game = engine::content();
    }
    void OnTestEnd(const testing::TestInfo&) override {
        engine::Scenes& scenes = engine::scenes();
        for (const auto& scene : std::vector(scenes.all())) scenes.close(scene->name());
        scenes.lasting().destroyChildren(); // as it never closes
        engine::content() = game;
        std::filesystem::remove_all(testFolder() / "content");
        engine::releaseUnusedAssets();
        if (engine::clocks().played()) engine::clocks().play(double(time(nullptr)));
    }
    engine::Content game;
};

const bool isListening = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new EachTest);
    return true;
}();

} // namespace
