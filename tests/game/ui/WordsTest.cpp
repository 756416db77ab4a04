/*
 * Tests how screens talk to the player and to the lobby: questions that a routine waits for,
 * blocks and wishes that last as long as their `Hold`, and labels that follow language and time. A
 * small screen asks a question, plays a tween and writes each step into its own `heard`, which
 * `told` reads and empties. The tests without that screen collect messages in the fixture's
 * `heard` instead.
 */
#include "game/ui/Words.h"

#include "engine/ui/Button.h"
#include "engine/ui/ScreenEvents.h"
#include "game/framework/MessageSender.h"
#include "game/framework/messages/MenuMessages.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/time/GameTimer.h"
#include "game/ui/E_MenuComponent.h"
#include "game/ui/params/CommonParams.h"
#include "tests/game/ui/PlayedUITest.h"

#include <fmt/format.h>

namespace {

/// Says the words, and writes down what came of them.
class WordyScreen : public UIBase {
public:
    FIELDS(WordyScreen)
    OPERATIONS(WordyScreen, OnClickDeal)

    void OnOpenStart(const UI::UIParam& param) override {
        UIBase::OnOpenStart(param);
        // Gives the hold to the screen, so the lobby stays hidden beyond this call.
        keep(hideLobby());
        Listen(&WordyScreen::onGold);
    }
    Routine OnClickDeal() {
        // Lives in the routine, so input is freed when the routine ends, and also when it is
        // dropped halfway.
        Hold busy = blockInput();
        heard += "asks ";
        // The routine rests here until the popup is gone. Any way of closing it other than the
        // confirm button counts as no.
        bool isSure = co_await ask("local_gold", Phrase("local_time_day", 3));
        heard += isSure ? "yes " : "no ";
        co_await play("Deal");
        heard += "dealt ";
    }
    void onGold(const Message::UpdateGold& gold) { heard += gold.value.toText() + " "; }

    std::string heard;
};
COMPONENT(WordyScreen)

class WordsTest : public PlayedUITest {
protected:
    WordsTest() {
        Localization::Instance().Init();
        for (E_UIType type : {wordy, other})
            testTemplate(enumName(type), R"(
                <object stretch="0">
                    <WordyScreen uiOpenType="Popup"/>
                    <button name="dealBtn" width="200" height="200" click="OnClickDeal">
                        <Graphic/> <Tween id="Deal" kind="Scale" to="1.1" duration="1"/>
                    </button>
                </object>)");
    }
    // The language belongs to a shared instance and would otherwise stay for the tests that
    // follow.
    ~WordsTest() override { speak(Language::English); }

    static void speak(int language) {
        Localization::Instance().ChangeLocalizationLanguage(language);
        wait(0.1);
    }
    Ref<WordyScreen> screen() const { return screens->GetUI<WordyScreen>(wordy); }
    // Empties what it returns, so each check sees only what came since the last one.
    std::string told() const { return std::exchange(screen()->heard, ""); }
    static void tapAt(Vec2 pixel) {
        // Press and release get frames of their own, and the longer wait afterwards gives popups
        // time to come or go.
        for (Touch::Phase phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
            input().feedTouch(0, phase, pixel);
            wait(0.05);
        }
        wait(0.4);
    }
    void tap(const char* name) const { tapAt(canvas->find(name)->transform().position().xy()); }

    static constexpr E_UIType wordy = E_UIType::GraphicTestUI, other = E_UIType::AdPointRewardUI;
};

} // namespace

TEST_F(WordsTest, AQuestionEndsOnceHoweverItsPopupGoesAndTheScreenIsFreeAfterwards) {
    struct {
        const char* how;
        std::function<void()> end;
        std::string heard;
    } const cases[] = {
        {"confirmed", [&] { tap("_confirmBtn"); }, "yes "},
        {"cancelled", [&] { tap("_cancelBtn"); }, "no "},
        {"by the back key", pressBack, "no "},
        {"closed by others", [&] { screens->Close(E_UIType::CommonPopUpUI), wait(0.4); }, "no "},
        {"pushed aside", [&] { tell("local_dia", "local_dia"), wait(0.1), pressBack(); }, "no "},
    };
    for (const auto& [how, end, expected] : cases) {
        SCOPED_TRACE(how);
        screens->Show(wordy);
        wait(0.1);
        tap("dealBtn");
        EXPECT_EQ(told(), "asks ");
        EXPECT_FALSE(screen()->object().shown()) << "the popup has hidden it";
        EXPECT_EQ(canvas->find("_detailTxt")->get<Text>()->text(), "3d");
        end();
        EXPECT_EQ(told(), expected);
        // Neither the back key nor a second tap may get through while the tween plays. A tap that
        // did would leave another "asks " before "dealt ".
        input().feedKey(Key::Back);
        tap("dealBtn");
        EXPECT_TRUE(screens->IsOpen(wordy)) << "it is busy while the tweens play";
        // The tween takes one second and has been running since the answer, so this is enough for
        // the rest of it.
        wait(1);
        EXPECT_EQ(told(), "dealt ");
        pressBack();
        EXPECT_FALSE(screens->IsOpen(wordy));
    }
}

TEST_F(WordsTest, AScreenThatHasClosedHearsNoMoreAndHoldsNothing) {
    screens->Show(wordy);
    MessageSender::Instance().UpdateGold(7);
    // Called directly and not waited for, so the screen can be closed while its question is still
    // open.
    screen()->OnClickDeal();
    screens->Close(wordy);
    wait(0.5);
    tap("_confirmBtn");
    MessageSender::Instance().UpdateGold(8);
    // The gold of 7 came while it was open. Neither the late answer nor the 8 may reach it after
    // closing.
    EXPECT_EQ(told(), "7 asks ");
    EXPECT_FALSE(screen()->IsBusy());
    // A message read as another kind throws instead of giving wrong fields.
    EXPECT_THROW(Message::UpdateHeart().as<Message::UpdateGold>(), Error);
}

TEST_F(WordsTest, WhatIsHeldReturnsWithItsLastHolder) {
    screens->Show(wordy);
    wait(0.1);
    Hold touches = blockTouches(), backKey = blockBackKey();
    // Takes each block a second time and gives it back at once. The first holders remain, so
    // touches and the back key stay blocked, and the older switch in the next line does not free
    // them either.
    for (auto block : {blockTouches, blockBackKey}) block().release();
    screens->SetBlockBackButton(false);
    tap("dealBtn");
    pressBack();
    EXPECT_EQ(told(), "");
    touches.release();
    backKey.release();
    tap("dealBtn");
    // The first back key answers the question. The second closes the screen, once the tween is
    // over.
    pressBack();
    wait(1);
    pressBack();
    EXPECT_EQ(told(), "asks no dealt ");
}

TEST_F(WordsTest, OfTheLobbyIsSeenWhatAllLeave) {
    MessageListeners lobby;
    lobby.Listen(eMESSAGE_CODE::MenuComponentUpdate, [&](const IMessage& message) {
        heard += fmt::format("{} ", int(message.as<Message::MenuComponentUpdate>().MenuComponentType));
    });
    lobby.Listen(eMESSAGE_CODE::UpdateQuestNoti, [&](const IMessage& message) {
        heard += message.as<Message::UpdateQuestNoti>().isUpdateQuestNoti ? "quest " : "no quest ";
    });
    // Clears what was heard, does the deed and returns only the messages that it caused.
    auto after = [&](const std::function<void()>& deed) {
        heard = "";
        deed();
        wait(0.1);
        return heard;
    };
    Hold first, second;
    after([] {});
    EXPECT_EQ(after([&] { first = hideLobby(); }), "0 no quest ");
    // The new hold is taken before the old one goes, so the quest notice never comes back in
    // between and only the menu parts are sent.
    EXPECT_EQ(after([&] { second = hideQuestNotice(), first.release(); }), "511 ");
    EXPECT_EQ(after([&] { second.release(); }), "quest ");
    EXPECT_EQ(after([&] { first = screens->lobby.take({.parts = 12}); }), "12 ") << "as a lesson does";
    EXPECT_EQ(after([&] { second = hideLobby(BannerAd::Stays); }), "512 no quest ");
    // The right side is made first, and only then does the assignment drop the old hold. What is
    // wanted stays the same throughout, so nothing is sent.
    EXPECT_EQ(after([&] { second = hideLobby(BannerAd::Stays); }), "") << "one screen gave way to another";
    // The other hold still hides more than this one did, so its release changes nothing.
    EXPECT_EQ(after([&] { first.release(); }), "");
    EXPECT_EQ(after([&] { second.release(); }), "511 quest ");
    EXPECT_EQ(after([&] { game.SetPlayMode(GamePlayMode::Empty); }), "0 no quest ");

    screens->Show(E_UIType::TopUI);
    // Made from left to right, so `closeUp` is the newer one and wins over `shop`.
    Hold shop = showTopBar(), closeUp = hideTopBar();
    EXPECT_EQ(screens->lobby.Wanted().topBar, false);
    Hold letter = showTopBar();
    EXPECT_EQ(screens->lobby.Wanted().topBar, true) << "the newest has its way";
    // With the two newer ones gone, the oldest wish counts again.
    letter.release(), closeUp.release();
    EXPECT_EQ(screens->lobby.Wanted().topBar, true);
    shop.release();
    EXPECT_EQ(screens->lobby.Wanted().topBar, false) << "the lobby's own is gone with the mode";
}

TEST_F(WordsTest, LabelsFollowTheLanguage) {
    // All four labels are filled before the language changes and are not touched again, so what
    // they read afterwards they have updated by themselves.
    auto label = [&] { return build("<label text='local_gold'/>").get<LocalFont>(); };
    Ref<LocalFont> nested = label(), plain = label(), name = label(), time = label();
    nested->show("local_deco_lack_material", Phrase("local_heart"));
    plain->showPlain("{0}/{1} {2}", 1200, BigInteger(4200), 0.1f);
    // Not a numbered place, so it has to stay as it is written.
    name->showPlain("{mo}");
    // With one unit, the 2.5 days are cut to 2.
    time->countDownTo(GameTimer::Instance().CurrentTime() + 2.5 * GameTimer::ONE_DAY, {.style = TimeStyle::OneUnit});
    EXPECT_EQ(nested->text(), "Hearts: not enough.");
    speak(Language::Japanese);
    EXPECT_EQ(nested->text(), "ハート：足りません。");
    EXPECT_EQ(plain->text(), "1,200/4.20A 0.1");
    EXPECT_EQ(name->text(), "{mo}");
    EXPECT_EQ(time->text(), "2日");
}

TEST_F(WordsTest, ACountdownEndsOnceAlsoIfItRanOutUnseen) {
    Ref<LocalFont> label = build("<label/>").get<LocalFont>();
    auto count = [&](double seconds) {
        label->countDownTo(GameTimer::Instance().CurrentTime() + seconds,
                           {.style = TimeStyle::Minutes, .ended = note("over ")});
    };
    // Skips the clock and then runs a few frames, in which the label can notice it.
    auto pass = [](double seconds) { clocks().skip(seconds), wait(0.05); };
    GameTimer::Instance().StartServerTime("2026-01-01T10:00:00Z");
    pass(0.5);
    count(65);
    EXPECT_EQ(label->text(), "01:05");
    pass(10);
    EXPECT_EQ(label->text(), "00:55");
    // Since the start 0.5 and 10 seconds were skipped, plus the short waits, so this sets the time
    // back by about 0.6 seconds. More than 55 seconds are left again, but the label must not climb
    // back to 00:56.
    GameTimer::Instance().StartServerTime("2026-01-01T10:00:10Z");
    pass(0);
    EXPECT_EQ(label->text(), "00:55") << "no second comes twice";
    label->object().hide();
    pass(100);
    // It ran out while hidden. The first showing reports the end, the second must not report it
    // again.
    for (int i = 0; i < 2; i++) {
        label->object().show();
        EXPECT_EQ(label->text(), "00:00");
        pass(1);
        label->object().hide();
    }
    EXPECT_EQ(heard, "over ");

    label->object().show();
    // Already over when it starts. The other text takes its place before the next frame, so no
    // second "over " may come.
    count(-1);
    label->show("local_gold");
    pass(1);
    EXPECT_EQ(heard + label->text(), "over Gold") << "it was given something else first";
}
