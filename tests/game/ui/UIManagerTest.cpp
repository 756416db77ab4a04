/*
 * Checks how the manager orders, covers, closes and reopens screens. Three screen types get a
 * template whose class appends a word to a string at each step of its life, and told() takes that
 * string and clears it, so a test compares only what has happened since its last look. Waits of
 * 0.05 and 0.1 seconds land inside the animations, and 0.5 seconds lies beyond them. The remaining
 * tests cover event screens, the top bar, missing templates and the templates in the content.
 */
#include "engine/ui/ScreenEvents.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/MessageSender.h"
#include "game/platform/AdManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/popups/BlackScreenUI.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

namespace {

/// Writes down what happens to it.
class NotedScreen : public UIBase {
public:
    FIELDS(NotedScreen)
    std::string heard;
    // Let a test act from inside the screen's own step or at the end of its closing, where
    // changing the list of screens is most delicate.
    Callback<void()> inStep, atCloseEnd;

    void OnOpenStart(const UI::UIParam& param) override {
        UIBase::OnOpenStart(param);
        // Registered at each opening, also when the screen is opened again without having closed.
        // A test below expects a message to be heard once all the same.
        Listen(eMESSAGE_CODE::ChangeGold, &NotedScreen::onGold);
        heard += "open" + numberIn(param);
    }
    void OnOpenEnd() override {
        UIBase::OnOpenEnd();
        heard += "opened ";
    }
    // Called when the popup above has closed. It gets the data the screen was opened with, so
    // \"open1\" is followed by \"back1\".
    void OnUpdateUI(const UI::UIData& data) override { heard += "back" + numberIn(data.uiDataParamObject); }
    void OnCloseEnd() override {
        atCloseEnd();
        UIBase::OnCloseEnd();
        heard += "closed ";
    }
    void Execute(float) override {
        steps++;
        inStep();
    }
    int steps = 0;

private:
    static std::string numberIn(const UI::UIParam& param) {
        auto number = param.as<UI::UIParamInt>();
        // Each word ends in a space, with the number before it if there is one: \"open1 \" for
        // UIParamInt{1}, \"open \" without it.
        return (number ? std::to_string(number->value) : "") + " ";
    }
    void onGold() { heard += "gold "; }
};
COMPONENT(NotedScreen)

// Types that have no template of their own.
constexpr E_UIType a = E_UIType::StoryBookUI, b = E_UIType::NeglectModeUI, c = E_UIType::PlayRewardUI;

} // namespace

class UIManagerTest : public UITest {
protected:
    UIManagerTest() {
        // Only the inner object is scaled, while the outer one with the class stays at full size.
        // Showing takes 0.2 seconds and hiding 0.1.
        for (E_UIType type : {a, b, c})
            testTemplate(enumName(type), R"(
                <object stretch="0">
                    <NotedScreen uiOpenType="Popup"/>
                    <object>
                        <UIShowTween/>
                        <Tween id="Show" kind="Scale" from="0" duration="0.2"/>
                        <Tween id="Hide" kind="Scale" to="0" duration="0.1"/>
                    </object>
                </object>)");
    }

    Ref<NotedScreen> screen(E_UIType type) { return screens->GetUI<NotedScreen>(type); }
    std::string told(E_UIType type) { return std::exchange(screen(type)->heard, ""); }
};

TEST_F(UIManagerTest, APopupCoversTheOneBelowUntilItCloses) {
    screens->Show(a, UI::UIParamInt{1});
    wait(0.5);
    screens->Show(b);
    wait(0.5);
    // A covered popup is hidden but still counts as open. IsActivated is true only for one that is
    // not covered.
    EXPECT_FALSE(screen(a)->object().shown());
    EXPECT_TRUE(screens->IsOpen(a));
    EXPECT_EQ(screen(b)->PrevUI, screen(a));
    EXPECT_EQ(told(a), "open1 opened ");

    screen(b)->Close();
    // The lower popup is back as soon as the closing begins. The upper one writes \"closed\" only
    // when its hiding is over.
    EXPECT_TRUE(screens->IsActivated(a));
    EXPECT_FALSE(screens->IsOpen(b));
    EXPECT_EQ(told(a), "back1 ");
    wait(0.5);
    EXPECT_EQ(told(b), "open opened closed ");
    EXPECT_FALSE(screen(b)->object().shown());
}

TEST_F(UIManagerTest, APopupOpenedAnewStaysVisibleAndFinishesOnce) {
    screens->Show(b);
    screens->Show(a, UI::UIParamInt{1});
    wait(0.1);
    // The second Show comes halfway through the opening. Both openings are noted, but the end only
    // once, and the popup must not take itself for the one it covers: closing it leads back to b.
    screens->Show(a, UI::UIParamInt{2});
    wait(0.5);
    EXPECT_TRUE(screens->IsActivated(a) && screen(a)->object().shown());
    EXPECT_EQ(told(a), "open1 open2 opened ");
    screen(a)->Close();
    wait(0.5);
    EXPECT_TRUE(screens->IsActivated(b));
    EXPECT_FALSE(screens->IsOpen(a));
}

TEST_F(UIManagerTest, OpeningAndClosingCancelEachOther) {
    screens->Show(a);
    wait(0.1);
    screens->Close(a);
    wait(0.05);
    // The closing is taken back before its 0.1 seconds are over, so \"closed\" is never written.
    screens->Show(a);
    wait(0.5);
    EXPECT_EQ(told(a), "open open opened ");
    EXPECT_TRUE(screen(a)->object().shown());
    screens->Close(a);
    // Closing twice must not end twice. Halfway through the hiding, a tap in the middle of the
    // screen already goes past the popup.
    screens->Close(a);
    wait(0.05);
    EXPECT_TRUE(screenEvents().hit({360, 640})->isBelow(screen(a)->object()))
        << "a second tap reaches what lies behind";
    wait(0.5);
    EXPECT_EQ(told(a), "closed ");
}

TEST_F(UIManagerTest, WhoeverHearsThatAScreenHasClosedMayOpenItAgain) {
    // The screen is opened again from within the callback of its own closing, so whatever the
    // manager still does after that callback must not hide it or drop its new data.
    screens->Show({.uiType = a, .callBackCloseEnd = Callback<void(UIBase&)>([this](UIBase&) {
                                    screens->Show(a, UI::UIParamInt{2});
                                })});
    screens->Close(a);
    wait(0.5);
    EXPECT_TRUE(screens->IsActivated(a) && screen(a)->object().active());
    EXPECT_EQ(screen(a)->BaseData().uiDataParamObject.as<UI::UIParamInt>()->value, 2);
}

TEST_F(UIManagerTest, HearsMessagesOncePerOpeningAndNoneWhenClosed) {
    screens->Show(a);
    screens->Show(a);
    // Throws away the two openings, so that only what the messages cause is left to compare.
    told(a);
    MessageSender::Instance().ChangeGold();
    screens->Close(a);
    MessageSender::Instance().ChangeGold();
    EXPECT_EQ(told(a), "gold ");
}

TEST_F(UIManagerTest, AScreenMayCloseItselfAndOthersInItsOwnStep) {
    for (E_UIType type : {a, b, c}) screens->Show(type, UI::UIOpenType::Menu);
    wait(0.5);
    // One screen closes itself and destroys its neighbour while the manager is going through the
    // steps. The third has to get all its five steps regardless, none left out and none doubled.
    screen(a)->inStep = [this] {
        screens->Close(a, true);
        screens->CloseDestory(b);
    };
    int before = screen(c)->steps;
    wait(0.1);
    EXPECT_FALSE(screens->IsOpen(a) || screens->IsOpen(b));
    EXPECT_FALSE(screen(a)->object().shown());
    EXPECT_EQ(screen(c)->steps, before + 5);
}

TEST_F(UIManagerTest, DrawsByBandThenPriorityThenAge) {
    // Reads the order of the canvas children from back to front, one letter for each of the three
    // screens.
    auto drawn = [&] {
        std::string order;
        for (Object* child : canvas->children())
            for (auto [type, name] : {std::pair{a, 'a'}, {b, 'b'}, {c, 'c'}})
                if (child == &screen(type)->object()) order += name;
        return order;
    };
    for (E_UIType type : {a, b, c}) screens->Show(type, UI::UIOpenType::Menu);
    EXPECT_EQ(drawn(), "abc");
    // Showing a screen again makes it the youngest, so it moves to the front of its equals.
    screens->Show(a);
    EXPECT_EQ(drawn(), "bca");
    // Changed ranks are looked at after the next Show. Priority 2 keeps b in front of c, although
    // c is younger. The Middle band then lifts a above b, and forceTop lifts c above both.
    screen(b)->priority = 2;
    screens->Show(c);
    EXPECT_EQ(drawn(), "acb");
    screen(a)->uIDepthType = UIDepthType::Middle;
    screens->Show(b);
    EXPECT_EQ(drawn(), "cba");
    screen(c)->forceTop = true;
    screens->Show(a);
    EXPECT_EQ(drawn(), "bac");
    EXPECT_EQ(canvas->children().back(), &screens->blackScreenUI->object());
}

TEST_F(UIManagerTest, AGameWaitsForThePopupsThatLieOverIt) {
    screens->Show(a);
    screens->Show(b, UI::UIOpenType::Menu);
    // A popup that was opened before the screen lies under it and does not count.
    EXPECT_FALSE(screens->IsPopupOver(*screen(b)));
    screens->Show(c);
    EXPECT_TRUE(screens->IsPopupOver(*screen(b)));
    screen(c)->Close();
    EXPECT_FALSE(screens->IsPopupOver(*screen(b)));
}

TEST_F(UIManagerTest, TheBackKeyClosesFromTheTopThenAsksToLeave) {
    screens->Show(E_UIType::MenuUI);
    screens->Show(a, UI::UIOpenType::Menu);
    screens->Show(b);
    pressBack();
    EXPECT_TRUE(screens->IsOpen(a) && !screens->IsOpen(b));
    pressBack();
    EXPECT_FALSE(screens->IsOpen(a));
    // With only the menu left, the key brings up the question, and pressed once more it closes the
    // question instead of leaving.
    pressBack();
    EXPECT_TRUE(screens->IsActivated(E_UIType::CommonPopUpUI));
    pressBack();
    EXPECT_FALSE(screens->IsOpen(E_UIType::CommonPopUpUI));
}

TEST_F(UIManagerTest, AScreenThatIsGoingOutStaysAboveWhatItCovered) {
    screens->Show(a, UI::UIOpenType::Menu);
    screens->Show(b, UI::UIOpenType::Menu);
    screens->Close(b);
    // Opening another screen sorts the canvas while b is still going out. It must not slip behind
    // a, or it would vanish before its animation ends.
    screens->Show(E_UIType::SystemMessageUI, UI::SystemMessageUIData{"saved"});
    EXPECT_GT(screen(b)->object().siblingIndex(), screen(a)->object().siblingIndex());
}

TEST_F(UIManagerTest, APopupMayDestroyItselfAsItCloses) {
    screens->Show(a);
    screens->Show(b);
    Ref<NotedScreen> first = screen(b);
    first->atCloseEnd = [&] { screens->CloseDestory(*first); };
    screens->ClosePopupQueue();
    wait(0.5);
    // A Ref turns false when its object is destroyed.
    EXPECT_FALSE(first);
    EXPECT_TRUE(screens->IsActivated(a));

    screens->Show(b);
    screens->CloseDestory(b);
    screens->Show(c);
    EXPECT_EQ(screen(c)->PrevUI, screen(a)) << "what was destroyed covers nothing";
    screens->CloseAll();
    wait(0.5);
    EXPECT_FALSE(screens->IsOpenPopup() || screen(a)->object().shown() || screen(c)->object().shown());
}

TEST_F(UIManagerTest, AllMakeWayForOneScreenAndComeBack) {
    screens->Show(E_UIType::MenuUI);
    screens->Show(a, UI::UIOpenType::Menu);
    screens->Show(b, UI::UIOpenType::Menu);
    // The call leaves only b in sight, and a is switched off before its opening is over.
    // ChangeNormalMode brings back the others and closes b.
    screens->ChangeAllCloseUI(b);
    wait(0.5);
    EXPECT_FALSE(screens->IsActivated(E_UIType::MenuUI) || screen(a)->object().shown());
    EXPECT_TRUE(screen(b)->object().shown());
    screens->ChangeNormalMode();
    EXPECT_TRUE(screens->IsActivated(E_UIType::MenuUI) && screen(a)->object().shown());
    EXPECT_FALSE(screens->IsOpen(b));

    told(a);
    screens->Show(a);
    wait(0.5);
    EXPECT_EQ(told(a), "open opened ") << "it was switched off while it was coming in";
}

TEST_F(UIManagerTest, EachEventHasItsOwnScreen) {
    for (std::string id : {"1", "2"})
        testTemplate("event-" + id,
                     "<object><EventBaseUI uiEventId='" + id + "'/><text name='eventMoneyTxt'/></object>");
    // An event screen has no template until a path has been added, so opening it throws.
    EXPECT_THROW(screens->Show(E_UIType::EventUI), Error);
    EventBaseUI::AddEventUIPath(1, "event-1");
    screens->Show(E_UIType::EventUI);
    Ref<UIBase> first = screens->GetUI(E_UIType::EventUI);
    // Adding the same path again keeps the screen that is there. A different path destroys it, and
    // the next Show builds the one for the new event.
    EventBaseUI::AddEventUIPath(1, "event-1");
    EXPECT_TRUE(first);
    EventBaseUI::AddEventUIPath(2, "event-2");
    EXPECT_FALSE(first);
    screens->Show(E_UIType::EventUI);
    EXPECT_TRUE(screens->IsActivated(E_UIType::EventUI));
}

TEST_F(UIManagerTest, TheTopBarOpensUnderItsOwnTypeWhileAnAdIsShown) {
    canvas->add<LocalUserInfo>();
    canvas->add<MoneyDataController>();
    // The flag belongs to a manager that outlives the test, so the old value is kept and put back
    // at the end.
    bool wasOn = std::exchange(AdManager::Instance().isBannerOn, true);
    screens->Show(E_UIType::TopUI);
    EXPECT_TRUE(screens->IsOpen(E_UIType::TopUI) && screens->topUI);
    EXPECT_FALSE(screens->IsOpen(E_UIType::TopUI_Banner));
    AdManager::Instance().isBannerOn = wasOn;
}

TEST_F(UIManagerTest, AMissingTemplateIsAnErrorAndOpensNothing) {
    try {
        screens->Show(E_UIType::AdPointRewardUI);
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "UI를 로드할 수 없습니다 : AdPointRewardUI");
    }
    EXPECT_FALSE(screens->IsOpen(E_UIType::AdPointRewardUI));
}

TEST_F(UIManagerTest, EveryTemplateOfAScreenHasItsClassOnTop) {
    std::set<std::string> types;
    for (int type = 0; type < int(E_UIType::MAX); type++) types.insert(enumName(E_UIType(type)));
    for (const CSVData::EventData* event : CSVDataManager::Instance().EventData()) types.insert(event->event_prefab);
    int found = 0;
    for (const std::string& path : content().list("templates")) {
        std::string name = content().file(path)->stem();
        // A template is checked if it is named after a screen type or an event, or if its name
        // contains UI. Others are parts and need no screen class.
        if (!types.contains(name) && name.find("UI") == std::string::npos) continue;
        found++;
        EXPECT_TRUE(Asset<Template>::find(name)->prototype().get<UIBase>()) << path;
    }
    // Keeps the test from passing without having looked at anything, for instance if the folder
    // were listed as empty.
    EXPECT_GT(found, 90);
}
