/*
 * Changes scenes and watches what becomes of requests that arrive while a change is under way. The
 * fixture makes three tiny scenes, each with a ContentsScene of its own type, and notes the
 * outcome of each request in a diary: + when it is done, - when it is refused or dropped. The
 * manager and open scenes outlive a test, so the destructor ends them.
 */
#include "game/framework/scene/SceneManager.h"

#include "engine/app/App.h"
#include "game/framework/scene/ContentsScene.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

using Scene::ContentsThemaType, Scene::SceneManager;

namespace {

class SceneManagerTest : public testing::Test {
protected:
    SceneManager& manager = SceneManager::Instance();
    std::string diary;

    SceneManagerTest() {
        for (const char* name : {"Loading", "Game", "Empty"})
            testTemplate(std::string("scenes/") + name,
                         std::string("<object><ContentsScene mType='") + name + "'/></object>");
    }
    void change(ContentsThemaType type) {
        manager.ChangeScene(type, [=, this](bool done) { diary += enumName(type) + (done ? "+ " : "- "); });
    }
    static void pass() {
        for (int i = 0; i < 20; i++) runFrame(0.1f, Drawing::Off);
    }
    ~SceneManagerTest() override {
        manager.object().destroyNow();
        for (const char* name : {"Loading", "Game", "Empty"}) scenes().close(name);
    }
};

} // namespace

TEST_F(SceneManagerTest, OneSceneTakesThePlaceOfTheOther) {
    EXPECT_EQ(manager.CurrentSceneType(), ContentsThemaType::MAX);
    change(ContentsThemaType::Loading);
    pass();
    EXPECT_EQ(manager.CurrentSceneType(), ContentsThemaType::Loading);
    change(ContentsThemaType::Game);
    pass();
    EXPECT_EQ(diary, "Loading+ Game+ ");
    EXPECT_EQ(manager.CurrentContentScene()->object().path(), "Game/object");
    EXPECT_FALSE(scenes().find("Loading"));
    EXPECT_EQ(manager.LoadingSceneProgress(), 0);
}

TEST_F(SceneManagerTest, OfThoseAskedForMeanwhileTheLastFollows) {
    change(ContentsThemaType::Loading);
    change(ContentsThemaType::Game);
    change(ContentsThemaType::Empty);
    change(ContentsThemaType::MAX);
    // A single request can wait: Empty pushes out Game, whose callback hears of it at once, and
    // MAX is turned down without disturbing Empty. Loading was already under way and is finished
    // first.
    EXPECT_EQ(diary, "Game- MAX- ");
    pass();
    EXPECT_EQ(diary, "Game- MAX- Loading+ Empty+ ");
    EXPECT_EQ(manager.CurrentSceneType(), ContentsThemaType::Empty);
}
