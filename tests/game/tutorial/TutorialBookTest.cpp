/*
 * Runs the tutorial overlay with small books written as markup, over a screen with two buttons.
 * teach() makes an overlay from the given pages and shows it; the deeds in them log their names
 * when they begin and hold the page until finish() ends them. What began is read from
 * TestDeed::begun, which buttons answered from heard, and what was saved from cleared(). Between
 * them the tests cover which page starts, what blocks touches, and when a page is given up without
 * being cleared.
 */
#include "engine/store/Store.h"
#include "engine/ui/ScreenEvents.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/Localization.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/actions/TutorialBasicAction.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/tutorial/screens/TutorialTipText.h"
#include "tests/game/scenery/WorldTest.h"

namespace {

/// Lasts until the test ends it.
class TestDeed : public Fernhollow::Tutorial::TutorialBasicAction {
public:
    FIELDS(TestDeed)
    inline static std::string begun;

private:
    // Logs the name and doesn't end the action, so the page stays at this deed until finish() is
    // called. The log is shared by all deeds, which makes the order across pages readable: "abc"
    // means a, then b, then c.
    void Perform() override { begun += name(); }
};
COMPONENT(TestDeed)

/// The overlay with a book that the test writes, over a screen with two buttons.
class TutorialBookTest : public WorldTest {
protected:
    static constexpr E_UIType overlayType = E_UIType::TutorialUI, otherType = E_UIType::OptionUI;

    TutorialBookTest() {
        Localization::Instance().Init();
        world.add<InventoryController>();
        world.add<MoneyDataController>();
        world.add<DecoObjectController>();
        world.add<TravelerController>();
        // The log is static and would otherwise still hold the names from the test before.
        TestDeed::begun.clear();
        // Only the left button has a tag, so lessons can point at it while the right one stands
        // for everything else on the screen. They lie 400 apart and don't overlap.
        testTemplate("two-buttons", R"(<object stretch="0"><UIBase uiOpenType="Ignore"/>
            <graphic name="left" tag="Tag_Left" x="-200" width="100" height="100"><Button/></graphic>
            <graphic name="right" x="200" width="100" height="100"><Button/></graphic></object>)");
        screens->UseTemplate(otherType, "two-buttons");
        screens->Show(otherType);
        // A click adds the button's name to heard.
        for (const char* name : {"left", "right"}) button(name).get<Button>()->click.add(note(name));
    }
    ~TutorialBookTest() override {
        screens->RemoveAll();
        // Progress and settings are emptied, so that nothing a page saved reaches the next test.
        settings().clear();
        store().clear();
    }

    static std::string deed(const std::string& name) { return "<object name='" + name + "'><TestDeed/></object>"; }
    // One lesson that may run over OptionUI and MailBoxUI; any other screen counts as being
    // elsewhere. The second step is written only if it has content, since a page is saved as
    // cleared after its first step.
    static std::string page(const std::string& fields, const std::string& steps, const std::string& then = "") {
        return "<lesson through='OptionUI;MailBoxUI' " + fields + "><lesson-step>" + steps + "</lesson-step>" +
               (then.empty() ? "" : "<lesson-step number='2'>" + then + "</lesson-step>") + "</lesson>";
    }
    void teach(const std::string& pages) {
        // Counts across all tests, so each overlay gets a template name of its own and can't be
        // mixed up with an earlier book.
        static int count = 0;
        const std::string name = "test-overlay-" + std::to_string(count++);
        testTemplate(name, R"(<object stretch="0">
            <TutorialUI takesBackKey="false" uIDepthType="High" uiOpenType="Ignore" hideTween="false" guideText="goalText"/>
            <object name="tutorialBlockBox" shown="false">
                <graphic name="blockMaskBgImg"/><graphic name="blockMaskBtn"><Button/></graphic>
            </object>
            <guide-text name="goalText" shown="false"/><guide-tip name="tipText" shown="false"/>
            <object><CanvasGroup touchable="false"/><guide-hand name="guideHand" shown="false"/></object>
            <object name="rewardBar" shown="false"><TutorialRewardBar rewardValueTxt="" rewardIconImg=""/></object>
            <object name="tutorialBook"><TutorialBook/>)" +
                               pages + "</object></object>");
        screens->UseTemplate(overlayType, name);
        screens->Show(overlayType);
        // Gives the book time to choose a page and begin its first action.
        wait(0.2f);
    }

    // Valid only while the overlay exists; the book removes it after its last page.
    TutorialUI& overlay() const { return *screens->tutorialUI; }
    auto& book() const { return *overlay().tutorialBook; }
    // The live list in the save and not a copy, so a test can also write to it.
    std::vector<int>& cleared() const { return player.Tutorial.ClearTutorials; }
    Object& button(const char* name) const { return *screens->GetUI(otherType)->object().find(name); }
    // Ends the deed whether or not it is the current one, then gives the book time to move on.
    void finish(const char* name) const {
        overlay().object().find(name)->get<TestDeed>()->EndAction();
        wait(0.2f);
    }
    // Sends a real touch to the middle of the button, so whatever lies above it or blocks it takes
    // effect. The pauses keep two taps in a row from being taken for a double tap.
    void tap(const char* name) const {
        for (Touch::Phase phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
            input().feedTouch(0, phase, button(name).transform().screenArea().center());
            wait(0.3f);
        }
    }

    // Initialised before the constructor's body, so the player is in the world before the
    // controllers are added.
    LocalUserInfo& player = world.add<LocalUserInfo>();
};

// Page 3 stands first in the book but needs page 2, so page 2 starts. Ending a completes its first
// step and saves it, though the page goes on to b. Then page 3 may start, and page 4 keeps waiting
// for 99, which is why the overlay stays open but inactive.
TEST_F(TutorialBookTest, TheFirstPageThatMayStartDoesAndIsSavedAfterItsFirstStep) {
    teach(page("id='3' after='2'", deed("c")) + page("id='2'", deed("a"), deed("b")) +
          page("id='4' after='99'", deed("x")));
    EXPECT_TRUE(book().IsTutorialOn(2) && screens->IsTutorialOn);
    EXPECT_FALSE(book().CheckStartTutorial(true)) << "one at a time";
    finish("a");
    EXPECT_EQ(cleared(), std::vector{2});
    EXPECT_TRUE(book().IsTutorialOn(2));
    finish("b");
    finish("c");
    EXPECT_EQ(TestDeed::begun, "abc");
    EXPECT_TRUE(screens->IsOpen(overlayType)) << "a page is left";
    EXPECT_FALSE(screens->IsActivated(overlayType) || screens->IsTutorialOn);
}

// Page 1 starts although 99 isn't cleared. It is also the only page, so the overlay goes when it
// ends, and the second teach() finds nothing left to show.
TEST_F(TutorialBookTest, TheOpeningPageAsksForNothingAndTheLastTakesTheOverlayAway) {
    const std::string pages = page("id='1' after='99'", deed("a"));
    teach(pages);
    finish("a");
    EXPECT_FALSE(screens->tutorialUI || screens->IsTutorialOn);
    teach(pages);
    EXPECT_FALSE(screens->GetUI(overlayType)) << "it is not even made";
}

TEST_F(TutorialBookTest, APageIsClearedUnseenWhenAllItsEndConditionsHold) {
    // A page without actions, which can be cleared only through its conditions.
    auto endingWith = [](int id, const std::string& conditions) {
        return "<object><TutorialPage tutorialActions='' tutorialId='" + std::to_string(id) + "'>" + conditions +
               "</TutorialPage></object>";
    };
    const std::string opened = "<endConditions conditionCheck='IsAlreadyOpenedUI' checkUI='OptionUI'/>";
    // Page 3 has one condition and it holds. Page 4 has none, which doesn't count as fulfilled;
    // page 5 has one that holds and one that doesn't; the screen of page 6 was not opened. So 3
    // alone is cleared, while page 2 is still running.
    teach(page("id='2'", deed("a")) + endingWith(3, opened) + endingWith(4, "") +
          endingWith(5, opened + "<endConditions conditionCheck='OpenTreasureBox'/>") +
          endingWith(6, "<endConditions conditionCheck='IsAlreadyOpenedUI' checkUI='CraftUI'/>"));
    EXPECT_EQ(cleared(), std::vector{3});
}

TEST_F(TutorialBookTest, AForcedPageTakesThePlaceOfOneThatBeginsAgainAfterIt) {
    teach(page("id='2'", deed("a") + deed("b")) + page("id='12'", deed("f")) + page("id='14' after='99'", deed("x")));
    finish("a");
    // Only 12 has an effect: 14 still waits for 99, 2 is already running, 77 isn't in the book,
    // and the second 12 changes nothing.
    for (int id : {14, 2, 77, 12, 12}) book().ForceStartTutorialPage(id);
    wait(0.2f);
    finish("f");
    // Page 2 had reached b when 12 took its place. After f it starts over with a, not where it was
    // interrupted.
    EXPECT_EQ(TestDeed::begun, "abfa");
    // Page 2 is at a again, so ending b completes no step and 2 stays out of the saved list.
    finish("b"); // as a screen would that was opened the first time
    EXPECT_EQ(cleared(), std::vector{12});
}

// The missing tag is passed over, so the hand points at the left button. The first tap on the
// right is blocked, the first on the left answers and completes the lesson, and deed a then blocks
// the last two. Hiding the overlay drops the page without clearing it, and the right button
// answers again.
TEST_F(TutorialBookTest, OnlyWhatTheHandPointsAtAnswersUntilTheOverlayHides) {
    teach(page("id='2'",
               "<lesson-tap at='Tag_Missing' on='OptionUI'/><lesson-tap at='Tag_Left' on='OptionUI'/>" + deed("a")));
    for (const char* name : {"right", "left", "left", "right"}) tap(name);
    EXPECT_EQ(heard, "left");
    screens->ShowAllUI({});
    tap("right");
    EXPECT_EQ(heard + TestDeed::begun, "lefta") << "being shown again disturbs nothing";
    screens->HideUI(overlayType, false);
    tap("right");
    EXPECT_EQ(heard, "leftright");
    EXPECT_TRUE(cleared().empty() && !book().IsTutorialOn());
}

// The message that the page waits for is sent after the overlay was hidden. If the wait were still
// listening, page 2 would be cleared. Page 3 then starts with neither the tip nor the hand of page
// 2 left over.
TEST_F(TutorialBookTest, WaitsAndGuidanceEndWithTheirPage) {
    teach(page("id='2'", "<lesson-point at='Tag_Left' on='OptionUI' line='101'>"
                         "<lesson-until check='OpenTreasureBox' reaches='1'/></lesson-point>") +
          page("id='3'", deed("a")));
    wait(1);
    screens->HideUI(overlayType, false);
    MessageSender::Instance().OpenTreasureBox();
    wait(1);
    EXPECT_TRUE(cleared().empty());
    book().ForceStartTutorialPage(3);
    wait(1);
    EXPECT_EQ(TestDeed::begun, "a");
    EXPECT_FALSE(overlay().tipText->object().active());
    EXPECT_TRUE(overlay().object().findAll<TutorialGuideHand>(Hidden::Skip).empty());
}

// CraftUI isn't among the screens of the lesson. While it is open, ending a doesn't begin b, the
// overlay is shrunk to nothing and the button on the other screen can be touched. Closing it
// brings the overlay back and begins b.
TEST_F(TutorialBookTest, ALessonWaitsAndStepsAsideWhileThePlayerIsElsewhere) {
    testTemplate("one-button", R"(<object stretch="0"><UIBase uiOpenType="Ignore"/>
        <graphic name="middle" width="100" height="100"><Button/></graphic></object>)");
    screens->UseTemplate(E_UIType::CraftUI, "one-button");
    teach(page("id='2'", deed("a") + deed("b")));
    screens->Show(E_UIType::CraftUI);
    finish("a");
    EXPECT_EQ(TestDeed::begun, "a");
    // Scaled to zero and not hidden, because hiding the overlay would end the page.
    EXPECT_EQ(overlay().transform().scale(), Vec3{});
    EXPECT_FALSE(screenEvents().isDeaf(*screens->GetUI(E_UIType::CraftUI)->object().find("middle")));
    screens->Close(E_UIType::CraftUI);
    wait(0.2f);
    EXPECT_EQ(TestDeed::begun, "ab");
    EXPECT_EQ(overlay().transform().scale(), (Vec3{1, 1, 1}));
    // A loading screen is not among the lesson's screens either, yet 20 seconds under it must not
    // lift the block, although the same time is enough to end a lesson that leads nowhere.
    testTemplate("waiting", "<object stretch='0'><UIBase takesBackKey='false' uiOpenType='Ignore'/></object>");
    screens->UseTemplate(E_UIType::LoadingUI, "waiting");
    screens->Show(E_UIType::LoadingUI);
    wait(20);
    EXPECT_TRUE(screenEvents().isDeaf(button("right"))) << "who waits for the server is still in the lesson";
}

// Each case leaves the player with no touch that gets through. After 20 seconds the page has to be
// off and the right button free.
TEST_F(TutorialBookTest, EveryBlockUnderWhichNoTouchLeadsOnEnds) {
    testTemplate("cover", R"(<object stretch="0"><UIBase uiOpenType="Ignore"/><graphic stretch="0"/></object>)");
    screens->UseTemplate(E_UIType::MailBoxUI, "cover");
    const std::string pointing = "<lesson-point at='Tag_Left' on='OptionUI'>" + deed("a") + "</lesson-point>";
    // What happens runs once the lesson has begun, so it changes something the page already relies
    // on.
    struct {
        const char* reason;
        std::string lesson;
        std::function<void()> happens;
    } const deadEnds[] = {{"nothing is pointed at", deed("a"), [] {}},
                          {"that has gone", pointing, [&] { button("left").hide(); }},
                          {"a screen of the lesson lies above", pointing, [&] { screens->Show(E_UIType::MailBoxUI); }}};
    for (auto& [reason, lesson, happens] : deadEnds) {
        SCOPED_TRACE(reason);
        teach(page("id='2'", lesson));
        happens();
        wait(20);
        EXPECT_FALSE(book().IsTutorialOn() || screenEvents().isDeaf(button("right")));
        // Taken away completely, so that the next teach() builds its own overlay. The page ended
        // uncleared, which lets every round use id 2.
        screens->CloseDestory(overlayType);
        button("left").show();
    }
}

// The page lasts as long as its target can be seen. Once the button is hidden, 10 seconds don't
// end it, and the 20 spent on a screen outside the lesson don't count; after another 20 back here,
// it lets go.
TEST_F(TutorialBookTest, ALessonThatPointsAtNothingLetsThePlayerGo) {
    teach(page("id='2'", "<lesson-point at='Tag_Left' on='OptionUI'><lesson-wait for='MailBoxUI'/></lesson-point>"));
    wait(20);
    EXPECT_TRUE(book().IsTutorialOn(2)) << "there is no hurry";
    button("left").hide();
    wait(10);
    tap("right");
    EXPECT_EQ(heard, "") << "it may come back";
    testTemplate("elsewhere", R"(<object stretch="0"><UIBase uiOpenType="Ignore"/></object>)");
    screens->UseTemplate(E_UIType::CraftUI, "elsewhere");
    screens->Show(E_UIType::CraftUI);
    wait(20);
    EXPECT_TRUE(book().IsTutorialOn(2)) << "nor is anybody called back from another screen";
    screens->Close(E_UIType::CraftUI);
    wait(20);
    tap("right");
    EXPECT_EQ(heard, "right");
    // Showing the overlay again must not restart a page that was given up, nor mark it as cleared.
    screens->ShowUI(overlayType);
    wait(1);
    EXPECT_TRUE(cleared().empty() && !book().IsTutorialOn()) << "it is tried again when the game starts";
}

TEST_F(TutorialBookTest, TheLobbyComesBackAfterAPageAndNeverWithoutOne) {
    // Neither page may start yet: 3 needs 2, and 4 needs 99. So the other screen must be left
    // alone.
    teach(page("id='3' after='2'", deed("a")) + page("id='4' after='99'", deed("x")));
    EXPECT_TRUE(screens->IsOpen(otherType)) << "there was nothing to teach";
    // Written straight into the save, which makes page 3 ready to start at the next ShowUI().
    cleared() = {2};
    screens->ShowUI(overlayType);
    finish("a");
    EXPECT_FALSE(screens->IsOpen(otherType));
    // The page has already ended, so closing the overlay now must not close the reopened screen a
    // second time.
    screens->Show(otherType);
    screens->Close(overlayType);
    wait(0.2f);
    EXPECT_TRUE(screens->IsOpen(otherType));
    screens->CloseDestory(overlayType);
    teach(page("id='5'", deed("b")));
    // A page that is ended by force is not followed by a return to the lobby, so the other screen
    // stays open.
    book().ForceEndTutorialPage(5);
    EXPECT_TRUE(screens->HideUI(overlayType, false) && screens->IsOpen(otherType)) << "the player has gone on alone";
}

// The first three actions lack their box or spot and must end by themselves. The last waits for a
// screen that isn't opened and gives up after 1 second, so the page is still uncleared just after
// teach() and cleared 1.2 seconds later.
TEST_F(TutorialBookTest, AnActionWhoseSpotOrBoxIsMissingLetsThePageGoOn) {
    teach(page("id='2'", R"(
        <object><TutorialTreasureBoxTouchAction afterTouchAction=""/></object>
        <object><TutorialMakeTreasureBox/></object>
        <object><TutorialSpotAction spotTag="Tag_Missing" spotTutorialStartActions="" spotTutorialEndActions=""/></object>
        <lesson-wait for="CraftUI" limit="1"/>)"));
    EXPECT_TRUE(cleared().empty());
    wait(1.2f);
    EXPECT_EQ(cleared(), std::vector{2});
}

} // namespace
