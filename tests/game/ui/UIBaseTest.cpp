/*
 * Checks what a screen does around its own opening and closing: blurring and covering the world,
 * telling that it is new or has come, refusing to close for a while, and giving way when
 * everything is closed. The tests register small templates under the names of real screen types,
 * since the manager finds a template by that name, and then drive the manager with waits placed
 * before and after the ends of the animations. Helper screens count or expose what can't be seen
 * from outside.
 */
#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/popups/BlackScreenUI.h"
#include "tests/game/ui/PlayedUITest.h"

/// What screens do to the world and to the player.
using UIBaseTest = PlayedUITest;

TEST_F(UIBaseTest, TheWorldStaysBackUntilTheLastScreenThatWantsItHasGone) {
    auto& cameras = Asset<Template>::find("world-camera")->make<CameraManager>(&world);
    constexpr E_UIType first = E_UIType::DreamPictureUI, second = E_UIType::GalleryUI;
    for (E_UIType type : {first, second})
        testTemplate(enumName(type), "<object><UIBase outFocus='true' coversWorld='true'/></object>");

    // The second screen is opened as the first begins to close, so there is no moment at which
    // neither wants the world back.
    screens->Show({.uiType = first, .callBackCloseStart = [&](UIBase&) { screens->Show(second); }});
    wait(0.4);
    EXPECT_TRUE(cameras.blurFeature->enabled());
    // Blur comes at once, but the camera is covered only when the opening is over: not yet after
    // 0.4 seconds, but after 0.6.
    EXPECT_FALSE(cameras.mainCamera()->covered) << "it is still seen while the screen comes in";
    wait(0.2);
    EXPECT_TRUE(cameras.mainCamera()->covered);

    screens->Close(first);
    wait(0.6);
    EXPECT_TRUE(cameras.blurFeature->enabled());
    EXPECT_TRUE(cameras.mainCamera()->covered);
    screens->Close(second);
    // Read without a wait: the last screen gives the world back when its closing starts, so that
    // it can be seen behind the outgoing screen.
    EXPECT_FALSE(cameras.blurFeature->enabled());
    EXPECT_FALSE(cameras.mainCamera()->covered);
}

namespace {
// Counts in a static, because the screen is destroyed and made anew during the test.
struct NewScreen : UIBase {
    FIELDS(NewScreen)
    static inline int firstOpenings;
    void OnFirstOpen() override { firstOpenings++; }
};
COMPONENT(NewScreen)
} // namespace

TEST_F(UIBaseTest, AScreenIsNewOnce) {
    constexpr E_UIType type = E_UIType::DreamPictureUI;
    testTemplate(enumName(type), "<object><NewScreen/></object>");
    settings().remove(enumName(type));
    screens->Show(type);
    // Destroying the screen shows that the note of the first opening is kept outside the object.
    screens->CloseDestory(type);
    screens->Show(type);
    EXPECT_EQ(NewScreen::firstOpenings, 1);

    // Earlier versions noted it in the save.
    settings().remove(enumName(type));
    // With the settings entry gone, the entry in the store alone has to keep the screen from being
    // new, so the count stays at 1.
    store().set(enumName(type), 1);
    screens->Show(type);
    EXPECT_EQ(NewScreen::firstOpenings, 1);
}

TEST_F(UIBaseTest, TheWorldDoesNotShowBetweenTwoPages) {
    constexpr E_UIType first = E_UIType::ExplorationUI, second = E_UIType::TravelerExplorationUI;
    for (E_UIType type : {first, second})
        testTemplate(enumName(type),
                     "<object><UIBase uiOpenType='Popup' coversWorld='true'/><CanvasGroup/><UIShowTween/>"
                     "<Tween id='Show' kind='Fade' from='0' duration='0.18'/>"
                     "<Tween id='Hide' kind='Fade' from='current' to='0' duration='0.15'/></object>");
    // Takes one step and then watches 30 frames, half a second, which outlasts both fades of 0.18
    // and 0.15 seconds.
    auto change = [&](auto step, const char* way) {
        step();
        for (int frame = 0; frame < 30; frame++) {
            float seenThrough = 1;
            for (E_UIType type : {first, second})
                if (auto page = screens->GetUI(type); page && page->object().shown())
                    seenThrough *= 1 - page->get<CanvasGroup>()->alpha();
            EXPECT_LT(seenThrough, 0.01f) << way << ", frame " << frame;
            wait(1 / 60.0);
        }
    };
    screens->Show(first);
    wait(0.5);
    change([&] { screens->Show(second); }, "over it");
    change([&] { screens->Close(second); }, "back");
    // Both calls belong to the same step, so no frame lies between the closing and the opening.
    change([&] { screens->Close(first), screens->Show(second); }, "in its place");
}

// The lower popup is the one that gets covered. Several tests below use these two types and give
// them templates of their own.
static constexpr E_UIType lowerPopup = E_UIType::DecoGachaUI, upperPopup = E_UIType::CostumeShopUI;

static void makePopups() {
    for (E_UIType type : {lowerPopup, upperPopup})
        testTemplate(enumName(type), "<object><UIBase outFocus='true' uiOpenType='Popup'/></object>");
}

TEST_F(UIBaseTest, OnlyAnOpeningBlursTheWorld) {
    auto& cameras = Asset<Template>::find("world-camera")->make<CameraManager>(&world);
    makePopups();
    screens->Show(lowerPopup);
    screens->Show(upperPopup);
    screens->Close(upperPopup, false, false);
    EXPECT_TRUE(cameras.blurFeature->enabled()) << "the one below still wants it";
    // The blur is taken away by hand, and bringing a screen back with ShowUI must not restore it,
    // as Show would.
    cameras.ToggleBlur(false);
    screens->ShowUI(lowerPopup);
    EXPECT_FALSE(cameras.blurFeature->enabled());
}

TEST_F(UIBaseTest, AScreenHearsOnceThatItHasComeAlsoWhenAnotherCoversItOnItsWay) {
    makePopups();
    int times = 0;
    screens->Show({.uiType = lowerPopup, .callBackOpenEnd = [&](UIBase&) { times++; }});
    // In the first round the upper popup comes before the lower one has finished opening, so
    // nothing is heard until it closes again. In the second round the count is already 1 and being
    // covered and uncovered must not raise it.
    for (int expected : {0, 1}) {
        screens->Show(upperPopup);
        wait(0.5);
        EXPECT_EQ(times, expected);
        screens->Close(upperPopup);
        wait(0.5);
        EXPECT_EQ(times, 1);
    }
}

TEST_F(UIBaseTest, ARestartLeavesNothingOverTheScreens) {
    screens->VisibleUI(false);
    screens->ShowBlackScreen(true, {}, true);
    // Both are still running when everything is removed. The wait of 6 seconds outlasts the block
    // of 5, so a callback that had survived would be heard.
    screens->blackScreenUI->DoFade(true, note("faded"));
    screens->blackScreenUI->DoTransparentBlock(5, note("blocked"));
    screens->RemoveAll();
    EXPECT_TRUE(screens->uiCanvas->enabled() && screens->canvasGroup->touchable());
    EXPECT_FALSE(screens->blackScreenUI->object().shown());
    wait(6);
    EXPECT_EQ(heard, "");
    screens->ShowBlackScreen(true, {}, true);
    EXPECT_TRUE(screens->blackScreenUI->object().shown());
}

// The calls that close everything, as plain function pointers, so that the tests below can hold
// each of them to the same rules. A new way to close all belongs in this list.
static constexpr void (*waysToCloseAll[])(UIManager&) = {
    [](UIManager& screens) { screens.CloseAllPopUp(); }, [](UIManager& screens) { screens.CloseAll(); },
    [](UIManager& screens) { screens.CloseAndHideUIs({}, {}, false, false); },
    [](UIManager& screens) { screens.ChangeNormalMode(); }};

TEST_F(UIBaseTest, WhatMustBeAnsweredStaysWhenAllIsClosed) {
    constexpr E_UIType popup = E_UIType::CommonPopUpUI;
    makePopups();
    for (auto closeAll : waysToCloseAll) {
        for (bool isBlocking : {false, true}) {
            heard.clear();
            screens->Show(lowerPopup);
            screens->Show(popup, UI::UIParamCommonData{.buttonType = CommonPopupButtonType::OneButton,
                                                       .onConfirmAction = note("answered"),
                                                       .isBlocking = isBlocking});
            screens->Show(upperPopup);
            wait(0.3);
            closeAll(*screens);
            wait(0.3);
            EXPECT_FALSE(screens->IsOpen(lowerPopup) || screens->IsOpen(upperPopup));
            // Only the blocking popup outlives the call. It is answered when ClosePopupQueue
            // closes it afterwards, while the other has gone without its confirm action being run.
            EXPECT_EQ(screens->IsActivated(popup), isBlocking);
            screens->ClosePopupQueue();
            EXPECT_EQ(heard, isBlocking ? "answered" : "");
        }
    }
}

namespace {
/// Has a letter open, which goes first.
struct LetterScreen : UIBase {
    FIELDS(LetterScreen)
    bool hasLetter = true;
    void Close() override {
        // The first call only puts the letter away and leaves the screen open. The next one
        // reaches the base class, so whoever closes everything has to ask more than once.
        if (!std::exchange(hasLetter, false)) UIBase::Close();
    }
};
COMPONENT(LetterScreen)
} // namespace

TEST_F(UIBaseTest, AScreenWithMoreToCloseGoesWithTheOthers) {
    testTemplate(enumName(lowerPopup), "<object><LetterScreen uiOpenType='Popup'/></object>");
    for (auto closeAll : waysToCloseAll) {
        screens->Show(lowerPopup);
        // The screen may be the one from the round before, whose letter has already been put away.
        screens->GetUI<LetterScreen>(lowerPopup)->hasLetter = true;
        closeAll(*screens);
        EXPECT_FALSE(screens->IsOpen(lowerPopup) || screens->IsOpenPopup());
        wait(0.1);
        EXPECT_FALSE(screens->GetUI(lowerPopup)->object().shown());
    }
}

namespace {
// Makes the protected members of the base reachable for the test.
struct BlockedScreen : UIBase {
    FIELDS(BlockedScreen)
    using UIBase::_blockClose;
    using UIBase::_DoBlockClose;
};
COMPONENT(BlockedScreen)
} // namespace

TEST_F(UIBaseTest, ABlockLastsAsLongAsTheLongestAndEndsWithAReopening) {
    constexpr E_UIType type = E_UIType::AttendanceResultUI;
    testTemplate(enumName(type), "<object><BlockedScreen/></object>");
    screens->Show(type);
    BlockedScreen& screen = *screens->GetUI<BlockedScreen>(type);
    // After 0.5 seconds the short block has run out but the long one holds. After 1.1 seconds both
    // are over. Each callback is heard at its own end, which gives short before long.
    screen._DoBlockClose(1, note("long "));
    screen._DoBlockClose(0.2f, note("short "));
    wait(0.5);
    EXPECT_TRUE(screen._blockClose);
    wait(0.6);
    EXPECT_FALSE(screen._blockClose);

    screen._DoBlockClose(0.5f, note("stale "));
    screens->Close(type);
    screens->Show(type);
    screen._DoBlockClose(1, note("new "));
    // The stale block would have ended at 0.5 seconds. It neither frees the reopened screen nor
    // calls back, and the new block holds until 1 second has passed.
    wait(0.8);
    EXPECT_TRUE(screen._blockClose);
    wait(0.3);
    EXPECT_FALSE(screen._blockClose);
    EXPECT_EQ(heard, "short long new ");
}

namespace {
/// Has something to show that must come to its end.
struct MovingScreen : UIBase {
    FIELDS(MovingScreen)
    bool hasShown = false;
    // The flag is set only after the tween has ended, so it tells whether the movement was allowed
    // to finish.
    Routine show() {
        co_await play("Depart");
        hasShown = true;
    }
};
COMPONENT(MovingScreen)
} // namespace

TEST_F(UIBaseTest, WhatMovesOnAPopupIsOverBeforeAnotherCovers) {
    testTemplate(enumName(upperPopup), "<object><UIBase uiOpenType='Popup'/></object>");
    testTemplate(enumName(lowerPopup), R"(<object><MovingScreen uiOpenType="Popup"/>
        <Tween id="Depart" kind="Scale" to="2" duration="1"/></object>)");
    screens->Show(lowerPopup);
    Ref<MovingScreen> moving = screens->GetUI<MovingScreen>(lowerPopup);
    moving->show();
    // The upper popup has to wait for the tween of one second: it is not open after 0.5 seconds,
    // but it is after 1.1. The letter screen is opened as a menu and does not wait.
    screens->Show(upperPopup);
    screens->Show(E_UIType::LetterUI, UI::UIOpenType::Menu);
    wait(0.5);
    EXPECT_TRUE(screens->IsActivated(lowerPopup) && !screens->IsOpen(upperPopup));
    EXPECT_TRUE(screens->IsOpen(E_UIType::LetterUI)) << "it hides nothing";
    wait(0.6);
    EXPECT_TRUE(moving->hasShown && screens->IsActivated(upperPopup));
}
