#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "tests/game/ui/PlayedUITest.h"

/// What screens do to the world and to the player.
using UIBaseTest = PlayedUITest;

TEST_F(UIBaseTest, TheWorldStaysBackUntilTheLastScreenThatWantsItHasGone) {
    auto& cameras = Asset<Template>::find("world-camera")->make<CameraManager>(&world);
    constexpr E_UIType first = E_UIType::DreamPictureUI, second = E_UIType::GalleryUI;
    for (E_UIType type : {first, second})
        testTemplate(enumName(type), "<object><UIBase outFocus='true' coversWorld='true'/></object>");

    screens->Show({.uiType = first, .callBackCloseStart = [&](UIBase&) { screens->Show(second); }});
    wait(0.4);
    EXPECT_TRUE(cameras.blurFeature->enabled());
    EXPECT_EQ(cameras.mainCamera()->far, 400) << "it is still seen while the screen comes in";
    wait(0.2);
    EXPECT_EQ(cameras.mainCamera()->far, 10);

    screens->Close(first);
    wait(0.6);
    EXPECT_TRUE(cameras.blurFeature->enabled());
    EXPECT_EQ(cameras.mainCamera()->far, 10);
    screens->Close(second);
    EXPECT_FALSE(cameras.blurFeature->enabled());
    EXPECT_EQ(cameras.mainCamera()->far, 400);
}

TEST_F(UIBaseTest, OnlyTheFirstLookAtThePuzzlesComesWithACoin) {
    constexpr E_UIType puzzles = E_UIType::PersonalPuzzleEventUI;
    testTemplate(enumName(puzzles), "<object><UIBase/></object>");
    settings().remove(enumName(puzzles));
    screens->Show(puzzles);
    EXPECT_EQ(money.GetRainbowCoin(), 1);
    money.UseRainbowCoin(1, true);
    screens->CloseDestory(puzzles);
    screens->Show(puzzles);
    EXPECT_EQ(money.GetRainbowCoin(), 0);
}
