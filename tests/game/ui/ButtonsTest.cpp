/*
 * Checks the game's buttons by touching them like a player: clicks, press size, looks that follow
 * the state, holding to buy repeatedly, prices, and buttons that arrive or leave with an
 * animation. Tests build a widget from markup, press at the middle of the screen and compare the
 * notes in heard, or the size, style and sprite. Several of them go through a chain of steps in
 * which each starts from the state the last one left.
 */
#include "engine/object/Frames.h"
#include "engine/ui/Panel.h"
#include "game/rewards/screens/UpgradeButton_Press.h"
#include "game/ui/widgets/buttons/ButtonEX.h"
#include "game/ui/widgets/buttons/ButtonState.h"
#include "game/ui/widgets/buttons/CommonButtonOpenAni.h"
#include "game/ui/widgets/buttons/DynamicBackButtonPanel.h"
#include "tests/game/ui/WidgetsTest.h"

using DefsValue::E_MoneyType;
using ButtonsTest = WidgetsTest;

/// As "#ff0000 lobby/key".
static std::string lookOf(const Object& object) {
    // The object must have an Image. Seven characters keep the hash sign and six digits, and drop
    // what follows them.
    Ref<Image> image = object.get<Image>();
    return image->color().toText().substr(0, 7) + " " + image->sprite().toText();
}

// Three quick taps count once. After 0.4 s without a touch the next tap is a click again.
TEST_F(ButtonsTest, ADoubleTapIsOneClick) {
    make<ButtonEX>("<plain-button/>").click.add(note("c"));
    for (int i = 0; i < 3; i++) tap(middle);
    EXPECT_EQ(heard, "c");
    wait(0.4f);
    tap(middle);
    EXPECT_EQ(heard, "cc");
}

TEST_F(ButtonsTest, RubiesLossesAndAdsAreCostly) {
    for (const char* price : {"<pay-button style='button-ruby'/>", "<big-button style='button-loss'/>", "<ad-button/>"})
        EXPECT_TRUE(make<ButtonEX>(price).isCostly()) << price;
    for (const char* step : {"<pay-button/>", "<big-button style='button-quiet'/>", "<plain-button/>"})
        EXPECT_FALSE(make<ButtonEX>(step).isCostly()) << step;
}

// A press shrinks the button to 96 percent of its own size, here from 0.5 to 0.48. Being hidden
// drops the press; being switched off while held doesn't. The last call relies on the button still
// being off, so it doesn't shrink at all.
TEST_F(ButtonsTest, AButtonGivesWayAndRisesToItsOwnSize) {
    auto& button = make<ButtonEX>("<plain-button scale='0.5'/>");
    auto sizeAfter = [&](std::function<void()> meanwhile) {
        down(middle);
        wait(0.2f);
        meanwhile();
        wait(0.2f);
        float size = button.transform().localScale().x;
        up(middle);
        wait(0.2f);
        EXPECT_EQ(button.transform().localScale().x, 0.5f);
        return size;
    };
    EXPECT_EQ(sizeAfter([] {}), 0.48f);
    EXPECT_EQ(sizeAfter([&] { button.object().hide(), button.object().show(); }), 0.5f);
    EXPECT_EQ(sizeAfter([&] { button.SetInteractable(false); }), 0.48f);
    EXPECT_EQ(sizeAfter([] {}), 0.5f) << "it can't be used";
}

TEST_F(ButtonsTest, PartsOfAButtonFollowItsState) {
    auto& button = make<ButtonEX>(R"(<plain-button><image name="part" color="#0000ff" sprite="lobby/key" shown="false">
        <ButtonState><pressedState color="#ff0000"/><disabledState color="#00ff00" sprite="lobby/lock"/></ButtonState>
    </image></plain-button>)");
    Object& part = *screen.find("part");
    button.SetInteractable(false);
    // The part was hidden when the button was switched off, so it has to have the right look as
    // soon as it is shown.
    part.show();
    EXPECT_EQ(lookOf(part), "#00ff00 lobby/lock") << "it was told while it was hidden";
    button.SetInteractable(true);
    wait(0.2f);
    EXPECT_EQ(lookOf(part), "#0000ff lobby/key");
    // Replaces the normal sprite. The pressed state names only a colour, so the press below shows
    // its red with the new star.
    part.get<ButtonState>()->SetSpriteImage(ButtonState::ButtonStateType::Normal, Asset<Sprite>::find("lobby/star"));
    down(middle);
    wait(0.2f);
    EXPECT_EQ(lookOf(part), "#ff0000 lobby/star");
}

// For a tab, being unusable means being selected, so the part takes its selected look. A
// ButtonState in the same button keeps its normal sprite then and doesn't show the lock. The
// pressed state gives no colour, which comes out as white.
TEST_F(ButtonsTest, TheCurrentTabIsTheOneThatCannotBeUsed) {
    auto& tab = make<ButtonEX>(R"(<plain-button>
        <image name="ofTab"><TabButtonState>
            <selectedState color="#ff0000" sprite="lobby/key"/><pressedState sprite="lobby/star"/><normalState color="#0000ff"/>
        </TabButtonState></image>
        <image name="ofButton" sprite="lobby/key"><ButtonState><disabledState sprite="lobby/lock"/></ButtonState></image>
    </plain-button>)");
    Object& part = *screen.find("ofTab");
    EXPECT_EQ(lookOf(part), "#0000ff lobby/key");
    down(middle);
    EXPECT_EQ(lookOf(part), "#ffffff lobby/star");
    tab.SetInteractable(false);
    EXPECT_EQ(lookOf(part), "#ff0000 lobby/key");
    EXPECT_EQ(lookOf(*screen.find("ofButton")), "#ffffff lobby/key");
}

// An explanation stays for about 3 seconds. Hiding the page removes it at once, and the second tap
// gets its full time: it is still there after 2.8 s and gone after 3.1 s.
TEST_F(ButtonsTest, ExplanationsGoAfterAWhileOrWithTheirScreen) {
    Object& page = build("<object><book-hint/></object>");
    auto seen = [&] { return page.find("_showObject")->active(); };
    frame();
    tap(middle);
    wait(2.8f);
    EXPECT_TRUE(seen());
    page.hide();
    page.show();
    EXPECT_FALSE(seen());
    tap(middle);
    wait(2.8f);
    EXPECT_TRUE(seen()) << "the time began anew";
    wait(0.3f);
    EXPECT_FALSE(seen());
}

// Upgrades

TEST_F(ButtonsTest, AHeldButtonBuysFasterAndFasterWhileThePlayerCanPay) {
    auto& button = make<UpgradeButton_Press>("<hold-button/>");
    double now = 0, last = 0;
    std::vector<double> pauses;
    button.Init(E_MoneyType::Gold, [&] {
        // Notes the time since the last purchase; the first comes at 0 because both clocks are
        // reset before each hold.
        pauses.push_back(now - std::exchange(last, now));
        money->UseGold(10, false);
        // The button goes by the gold on display, so this has to follow the spending or the hold
        // would not stop.
        money->SetDisplayGold(money->GetTotalLocalGold());
    });
    button.GetButtonState()->SetValue(10);
    game.EndGame(); // the test gives the button its time
    auto expectHold = [&](std::vector<double> expected) {
        pauses.clear();
        now = last = 0;
        down(middle);
        // Steps of 1 ms for 5 seconds, fine enough for the tolerance of 5 ms below.
        for (; now < 5; now += 0.001) button.Execute(0.001f);
        up(middle);
        // Stops here on a wrong count, because the loop below reads both lists with the same
        // index.
        ASSERT_EQ(pauses.size(), expected.size());
        for (size_t i = 0; i < pauses.size(); i++) EXPECT_NEAR(pauses[i], expected[i], 0.005) << i;
    };
    // Pauses shrink by 0.02 s from 0.2 s down to 0.08 s and stay there. Ten purchases at 10 each
    // use up the gold, long before the 5 seconds are over.
    expectHold({0, 0.2, 0.18, 0.16, 0.14, 0.12, 0.1, 0.08, 0.08, 0.08});
    EXPECT_FALSE(button.IsUpgradeAble());
    expectHold({});
    money->AddGold(30, false);
    money->SetDisplayGold(30);
    // 30 gold pays for three, and a new hold starts slowly again.
    expectHold({0, 0.2, 0.18});
}

// Two purchases fit before the interruption, at once and after 0.2 s. With the finger still down,
// another second must add none, and size and colour must be back to normal.
TEST_F(ButtonsTest, AHoldEndsWithWhateverComesBetween) {
    auto& button = make<UpgradeButton_Press>("<hold-button/>");
    button.Init(E_MoneyType::Gold, note("+"));
    const std::map<std::string, std::function<void()>> ends{
        {"the finger slides off",
         [&] {
             move({10, 10});
         }},
        {"it is switched off", [&] { button.SetInteractive(false), button.SetInteractive(true); }},
        {"it is hidden", [&] { button.object().hide(), button.object().show(); }},
        {"the game goes to the background", [] { frames().pause(true), frames().pause(false); }}};
    for (auto& [what, happen] : ends) {
        heard = "";
        down(middle);
        frame(14);
        happen();
        wait(1);
        EXPECT_EQ(heard, "++") << what;
        EXPECT_EQ(button.transform().localScale().x, 1) << what;
        EXPECT_EQ(button.get<Graphic>()->color(), white) << what;
        // Lifted away from the button, so the release can't count as a tap for the next round.
        up({10, 10});
    }
}

// Taps made before page 8 is cleared don't count towards the five: nine of them bring nothing, and
// afterwards it still takes four and one more. Once the tip was shown, the setting keeps it from
// coming again.
TEST_F(ButtonsTest, TheFifthTapOnAnAreaTeachesToHoldOnce) {
    auto& button = make<UpgradeButton_Press>("<hold-button upgradeButtonType='AreaUpgrade'/>");
    button.Init(E_MoneyType::Gold, {});
    MessageListeners lobby;
    lobby.Listen(eMESSAGE_CODE::TipTextShow, [&](const IMessage&) { heard += "tip"; });
    auto taps = [&](int count) {
        heard = "";
        while (count-- > 0) tap(middle);
        return heard;
    };
    EXPECT_EQ(taps(9), "") << "areas are not open yet";
    LocalUserInfo::Instance()->ClearTutorial(8);
    EXPECT_EQ(taps(4), "");
    EXPECT_EQ(taps(1), "tip");
    EXPECT_EQ(taps(9), "");
    EXPECT_EQ(settings().integer("TipTextTypeAreaUpgrade"), 99);
}

TEST_F(ButtonsTest, APriceShowsWhetherItCanBePaid) {
    auto& button = make<UpgradeButton_Press>("<hold-button/>");
    BaseUpgradeButtonState& price = *button.GetButtonState();
    // Released first, so that the callback of the case before is gone. A material id of 0 means
    // that none is needed; otherwise three of it are.
    auto takes = [&](E_MoneyType moneyType, int material = 0) {
        button.Release();
        button.Init(moneyType, material, material ? 3 : 0, note(" bought"));
    };
    struct Case {
        std::function<void()> change;
        const char* seen;
    };
    // The cases build on each other, so their order matters. Gold on display alone decides about
    // the 4200, shown as 4.20A; 600 free and 600 bought rubies together pay 1,200. After Release()
    // the button keeps its look but buys nothing, and at the maximum level even a price of 1
    // leaves it off.
    for (const Case& c : std::initializer_list<Case>{
             {[&] { takes(E_MoneyType::Gold), price.SetValue(BigInteger(100)); }, "100 button bought"},
             {[&] { price.SetValue(BigInteger(4200)); }, "4.20A button-off"},
             {[&] { money->SetDisplayGold(4200); }, "4.20A button bought"},
             {[&] { takes(E_MoneyType::Gold, 10013); }, "0 button-off"},
             {[&] { takes(E_MoneyType::Ruby), price.SetValue(1200); }, "1,200 button-off"},
             {[&] { money->AddFreeRuby(600, true), money->AddInappRuby(600, true); }, "1,200 button-ruby bought"},
             {[&] { button.Release(); }, "1,200 button-ruby"},
             {[&] { takes(E_MoneyType::Gold), price.SetMaxLevel(true); }, "MAX button-off"},
             {[&] { price.SetValue(1); }, "1 button-off"}}) {
        c.change();
        wait(0.7f); // so that the tap is meant for this price
        // Text and style are noted before the tap, and " bought" follows only if the tap went
        // through.
        heard = screen.find("amountTxt")->get<Text>()->text() + " " + button.get<Panel>()->style();
        tap(middle);
        EXPECT_EQ(heard, c.seen);
    }
}

// Buttons that come and go

TEST_F(ButtonsTest, ABackButtonWorksOnceItHasArrived) {
    auto& panel = make<DynamicBackButtonPanel>(R"(<object anchors="0 0 1 0" width="0" height="0">
        <DynamicBackButtonPanel backButtonImgSprite="lobby/go_back;lobby/go_left" backButtonImg="icon"
                                backButtonPanelCanvasGroup="backButton" offSetX="66" offSetY="28"/>
        <side-button name="backButton" icon="lobby/star" anchor="0 0"><CanvasGroup/></side-button></object>)");
    const Vec2 place{66, 70};
    panel.SetButtonListener(note("back"));
    wait(0.4f);
    tap(place);
    EXPECT_EQ(heard, "");
    wait(0.4f);
    tap(place);
    EXPECT_EQ(heard, "back");
    EXPECT_EQ(placeOf("backButton").position().xy(), place);

    panel.Init(note("back"));
    EXPECT_FALSE(panel.object().shown());
    // Chooses the second of the two sprites given in the markup.
    panel.SetArrow(true);
    panel.DoShowBackButton();
    EXPECT_EQ(screen.find<Image>()->sprite().toText(), "lobby/go_left");
    panel.DoHideBackButton();
    wait(0.4f);
    panel.DoShowBackButton();
    wait(1);
    EXPECT_TRUE(panel.object().shown()) << "it was called back on its way out";
    panel.DoHideBackButton();
    wait(0.6f);
    EXPECT_FALSE(panel.object().shown());
}

// The presentation is remembered under the screen and the button's name as soon as it starts, so
// one that is interrupted isn't repeated either. It is fully visible after 2 s and gone by 6.6 s,
// and a second call shows nothing.
TEST_F(ButtonsTest, ANewButtonIsPresentedOnce) {
    auto& show = make<CommonButtonOpenAni>("<new-button-show screen='MenuUI' what='mail' icon='lobby/bell'/>");
    show.Init("local_dia");
    EXPECT_FALSE(show.object().shown());
    show.DoOpenAni();
    EXPECT_EQ(settings().integer("MenuUI_mail"), 1);
    wait(2);
    EXPECT_TRUE(show.object().shown());
    EXPECT_EQ(show.get<CanvasGroup>()->alpha(), 1);
    // The background follows the width of the text, with 100 added for the margins.
    EXPECT_NEAR(placeOf("backTextBg").size().x, screen.find<Text>()->wantedSize().x + 100, 0.01f);
    wait(4.6f);
    EXPECT_FALSE(show.object().shown());
    show.DoOpenAni();
    EXPECT_FALSE(show.object().shown());
}
