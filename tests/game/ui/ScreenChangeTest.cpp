/*
 * Checks what happens when the window changes its shape: how the canvas is scaled, when the player
 * is asked to rebuild the world, and what is undone if everything is removed meanwhile. The tests
 * go through resize(), which changes the window, waits a moment and reports whether the question
 * is up. Most of them show MenuUI first, because without it a change is not asked about.
 */
#include "engine/device/Window.h"
#include "game/camera/TouchManager.h"
#include "game/framework/Util.h"
#include "game/ui/popups/BlackScreenUI.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

class ScreenChangeTest : public UITest {
protected:
    // The window outlives the test, so the next one gets the usual shape back.
    ~ScreenChangeTest() override { window().resize(720, 1280); }

    /// Whether the player is then asked to build the world anew.
    bool resize(int width, int height) {
        window().resize(width, height);
        wait(0.1);
        return screens->isChangeScreen() && screens->IsActivated(E_UIType::CommonPopUpUI);
    }
};

TEST_F(ScreenChangeTest, TheReferenceAlwaysFitsIn) {
    screens->Show(E_UIType::MenuUI);
    // The canvas keeps at least 720 by 1280 units. At 540 by 1200 the width decides: 540 / 720 =
    // 0.75, and 1200 / 0.75 = 1600. At 768 by 1024 the height decides: 1024 / 1280 = 0.8, and 768
    // / 0.8 = 960.
    const struct {
        int width, height;
        Vec2 units;
    } shapes[] = {{540, 1200, {720, 1600}}, {768, 1024, {960, 1280}}, {540, 960, {720, 1280}}};
    for (auto [width, height, units] : shapes) {
        EXPECT_TRUE(resize(width, height));
        EXPECT_LT(distance(screens->CanvasSize(), units), 0.01f) << width;
        EXPECT_LT(distance(screens->OriginHalfScreen().xy(), Vec2{float(width), float(height)} * 0.5f), 0.01f) << width;
    }
}

TEST_F(ScreenChangeTest, AsksOnlyInTheLobbyForARealChangeAndNotWhileThePlayerWrites) {
    EXPECT_FALSE(resize(720, 960));
    resize(720, 1280);
    screens->Show(E_UIType::MenuUI);
    // Sixty pixels more in height are too little to count as a change, while the eighty further
    // down do count.
    EXPECT_FALSE(resize(720, 1340));
    testTemplate("NickNameUI", "<object><UIBase losesWork='true'/></object>");
    screens->Show(E_UIType::NickNameUI);
    EXPECT_FALSE(resize(720, 1360));
    screens->Close(E_UIType::NickNameUI);
    // The window already has this size, so the question comes from the change that was held back
    // while the other screen was open.
    EXPECT_TRUE(resize(720, 1360));
}

TEST_F(ScreenChangeTest, WhatThePlayerGoesOnWithFitsThePhoneUnfoldedAndFolded) {
    screens->Show(E_UIType::MenuUI);
    testTemplate("DecoPresetSaveUI", "<object><UIBase losesWork='true'/>"
                                     "<SafeAreaPositionController setToSafeAreaRect='true'/></object>");
    screens->Show(E_UIType::DecoPresetSaveUI);
    auto screen = screens->GetUI(E_UIType::DecoPresetSaveUI);
    for (auto [width, height] : {std::pair(540, 1200), {768, 1024}, {540, 1200}}) {
        EXPECT_FALSE(resize(width, height));
        EXPECT_LT(distance(screen->transform().size(), screens->CanvasSize()), 0.01f) << width;
    }
    window().setInsets({0, 60, 0, 0}); // which the phone may tell later
    wait(0.1);
    EXPECT_LT(screen->transform().size().y, screens->CanvasSize().y - 1);
    window().setInsets({});
}

TEST_F(ScreenChangeTest, TheLobbyIsBuiltForTheShapeThatItFinds) {
    window().resize(1280, 720);
    Pebblestone::Util::SetSafeArea(); // as the graphics do while the game loads
    // The shape at loading was wide, but the first one met in use is taken without a question.
    EXPECT_FALSE(resize(720, 1280));
    EXPECT_FLOAT_EQ(Pebblestone::Util::ScreenScale, 1);
}

TEST_F(ScreenChangeTest, StartingOverMeanwhileGivesAllBackToThePlayer) {
    auto& touches = canvas->add<TouchManager>();
    screens->Show(E_UIType::MenuUI);
    ASSERT_TRUE(resize(720, 960));
    EXPECT_FALSE(touches.enabled());
    screens->blackScreenUI->BlockUI(true);
    screens->RemoveAll();
    wait(0.5);
    EXPECT_FALSE(screens->isChangeScreen() || screens->blackScreenUI->object().shown());
    EXPECT_TRUE(touches.enabled());
    screens->Show(E_UIType::MenuUI);
    // The back key has to work again after the restart, here by bringing up its popup over the
    // menu.
    pressBack();
    EXPECT_TRUE(screens->IsOpen(E_UIType::CommonPopUpUI));
}
