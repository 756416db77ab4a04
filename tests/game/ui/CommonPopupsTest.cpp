/*
 * Drives the shared popup, the short message line and the loading indicator through the screen
 * manager, with back key, finger and waits. Actions made by note append their words to heard, so
 * one string tells which callbacks ran and in what order. What a test leaves open matters to its
 * next step, because a new popup may replace the old one, wait behind it or be dropped.
 */
#include "engine/app/Person.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScreenEvents.h"
#include "engine/ui/Text.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/popups/PowerUpUI.h"
#include "tests/game/ui/UITest.h"

class CommonPopupsTest : public UITest {
protected:
    static constexpr E_UIType popup = E_UIType::CommonPopUpUI, toast = E_UIType::SystemMessageUI;

    // The text shown is also the word heard on confirming, while cancelling is heard as "no ".
    void ask(const char* what, bool isOnce = false, CommonPopupButtonType buttons = CommonPopupButtonType::OneButton) {
        screens->Show(popup, UI::UIParamCommonData{.descStr = Phrase::plain(what),
                                                   .buttonType = buttons,
                                                   .onConfirmAction = note(what),
                                                   .onCancelAction = note("no "),
                                                   .isOnceOpen = isOnce});
    }
};

TEST_F(CommonPopupsTest, TheBackKeyPressesTheOnlyButtonAndElseCancels) {
    using enum CommonPopupButtonType;
    for (CommonPopupButtonType buttons : {OneButton, TwoButtonType1, TwoButtonType2, NoButton}) {
        ask("yes ", false, buttons);
        pressBack();
        EXPECT_FALSE(screens->IsOpen(popup));
    }
    // OneButton confirms; the other three kinds cancel, even NoButton, so a popup without buttons
    // can still be left.
    EXPECT_EQ(heard, "yes no no no ");
}

TEST_F(CommonPopupsTest, WhatTakesSomethingAwayStaysRedWhenAFingerHasSlidOffIt) {
    screens->Show(popup, UI::UIParamCommonData{.buttonType = CommonPopupButtonType::TwoButtonType2, .isLoss = true});
    wait(0.5);
    for (auto [name, style] : {std::pair("_confirmBtn", "button-loss"), std::pair("_cancelBtn", "button")}) {
        const Object& button = *screens->GetUI(popup)->object().find(name);
        const Vec2 place = button.transform().screenArea().center();
        // The finger lifts 300 units below the button, so this is no press: the popup stays open
        // and the button must be back in its own style.
        person::touch(place, place + Vec2{0, 300}, 0.2f);
        EXPECT_EQ(button.get<Panel>()->style(), style);
    }
    EXPECT_TRUE(screens->IsOpen(popup));
}

TEST_F(CommonPopupsTest, NoNewsOfMoreGoldLieOverTheirWords) {
    screens->OpenPowerUP("Money_gold", "local_powerup_gold", Phrase::plain("+1"), false);
    EXPECT_TRUE(screens->powerUpUI->IsFirstSlotOpen());
    ask("");
    wait(0.5);
    EXPECT_FALSE(screens->powerUpUI->IsFirstSlotOpen());
}

// The network error takes the place of "replaced ", whose actions never run, and "dropped " is
// refused while it is up. Popups with isOnceOpen queue instead, and the second "ban " merges with
// the first, so three back presses answer retry, ban and repair.
TEST_F(CommonPopupsTest, NothingThatMustBeAnsweredIsReplacedOrLost) {
    ask("replaced ");
    screens->ShowNetworkErrorPop(note("retry "));
    ask("dropped ");
    ask("ban ", true);
    ask("ban ", true);
    ask("repair ", true);
    for (int i = 0; i < 3; i++) pressBack();
    EXPECT_EQ(heard, "retry ban repair ");
    EXPECT_FALSE(screens->IsOpen(popup));
}

TEST_F(CommonPopupsTest, OneThatMustBeAnsweredComesUpAgainWhenAnotherIsWanted) {
    ask("ban ", true);
    screens->Show(E_UIType::DecoLoadingUI, UI::UIOpenType::Popup);
    wait(0.5);
    // The request for "other " brings the covered "ban " back to the front and is itself lost.
    ask("other ");
    EXPECT_TRUE(screens->IsActivated(popup));
    pressBack();
    EXPECT_EQ(heard, "ban ");
}

TEST_F(CommonPopupsTest, OneNetworkPopupAtATimeHoweverItEnds) {
    screens->ShowNetworkErrorPop(note("first "));
    screens->ShowNetworkUnstablePop(note("dropped "));
    pressBack();
    screens->ShowNetworkErrorPop(note("second "));
    // Closing by code runs no action, so "second " is never heard, but it must still free the
    // place for "third ".
    screens->Close(popup);
    screens->ShowNetworkErrorPop(note("third "));
    pressBack();
    EXPECT_EQ(heard, "first third ");
}

TEST_F(CommonPopupsTest, OnTheTitleTheBackKeyTakesBackOnlyItsOwnQuestion) {
    canvas->add<LocalUserInfo>();
    screens->Show(E_UIType::TitleUI);
    pressBack();
    EXPECT_TRUE(screens->IsOpen(popup));
    pressBack();
    EXPECT_FALSE(screens->IsOpen(popup));
    screens->ShowNetworkErrorPop(note("retry "));
    pressBack();
    EXPECT_TRUE(screens->IsActivated(popup));
    EXPECT_EQ(heard, "");
}

TEST_F(CommonPopupsTest, ASecondLineHasTheTimeThatIsLeftAndAThirdItsOwn) {
    const Ref<Object> behind = screenEvents().hit({360, 640});
    screens->Show(toast, UI::SystemMessageUIData{Phrase::plain("a"), note("a ")});
    wait(1);
    screens->Show(toast, UI::SystemMessageUIData{Phrase::plain("b"), note("b ")});
    EXPECT_EQ(screens->GetUI(toast)->object().find<Text>()->text(), "b");
    wait(1.6);
    // At 2.6 seconds after "a" the line is gone, though "b" came at 1 second: a replaced text
    // keeps the running time. "c" is still there after 2 seconds, so a fresh line starts a full
    // time. Just "b " is heard, as "a" was replaced and "c" closed by code.
    EXPECT_FALSE(screens->IsOpen(toast));
    screens->Show(toast, UI::SystemMessageUIData{Phrase::plain("c"), note("c ")});
    wait(2);
    EXPECT_TRUE(screens->IsOpen(toast));
    screens->Close(toast);
    EXPECT_EQ(screenEvents().hit({360, 640}), behind) << "it lets touches through while it goes, too";
    wait(0.5);
    EXPECT_EQ(heard, "b ");
}

TEST_F(CommonPopupsTest, ALineCoversNoTitle) {
    Object& title =
        testTemplate("title", "<text text='Shop' anchor='0.5 1' y='-100' width='90' height='40'/>")->make(canvas);
    for (bool isInTheWay : {false, true}) {
        title.setShown(isInTheWay);
        screens->Show(toast, UI::SystemMessageUIData{"saved"});
        wait(0.5);
        const Area line = screens->GetUI(toast)->object().find("message")->transform().screenArea();
        EXPECT_EQ(line.contains(title.transform().screenArea().center()), !isInTheWay);
        screens->Close(toast);
        wait(0.5);
    }
}

TEST_F(CommonPopupsTest, EachWaitHasItsOwnSecondBeforeItIsSeen) {
    auto isSeen = [&] { return screens->GetUI(E_UIType::LoadingUI)->object().find("loadingGroupObj")->active(); };
    for (int i = 0; i < 2; i++) {
        screens->ShowLoadingIndicator(false);
        screens->ShowLoadingIndicator(true);
        wait(0.7);
        // Switching off and on restarts the delay: the second check comes 1.4 seconds after the
        // first request but 0.7 after the latest. Another 0.4 makes 1.1, and the indicator is
        // seen.
        EXPECT_FALSE(isSeen());
    }
    wait(0.4);
    EXPECT_TRUE(isSeen());
}
