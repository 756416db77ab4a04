/*
 * Plays short scripts in a small made-up shop and compares what its rows wrote down, or the
 * complaint that came back. ScenarioTest builds the shop, and its play writes a script to a file,
 * runs it and keeps where it ended. Listener turns touches, typing, keys and pauses into text,
 * which the scripts themselves check with expect. FlawsTest stands apart: it builds one small
 * screen after another and checks what flawsOnScreens says of each.
 */
#include "engine/app/Scenario.h"

#include "engine/app/Flaws.h"
#include "engine/device/Input.h"
#include "engine/motion/Sequence.h"
#include "engine/net/Transfer.h"
#include "engine/object/Link.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tests/TestFolder.h"
#include "tests/engine/ReadTemplate.h"
#include "tests/engine/TestWindow.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

namespace {

/// Tells in a text what a person did to it.
class Listener : public Component {
public:
    FIELDS(Listener)

private:
    void onFrame() override {
        for (const Touch& touch : input().touches()) {
            // It goes by where the touch began, so a finger that slides away still belongs to this
            // row.
            if (!transform().screenArea().contains(touch.start)) continue;
            if (touch.phase == Touch::Phase::Began) tell("down");
            // In tenths of a second, rounded: a hold of 0.5 s gives 5 and a short tap 0.
            if (touch.phase == Touch::Phase::Ended)
                tell("up after " + std::to_string(std::lround((clocks().engine() - touch.startTime) * 10)));
        }
        // Typing and keys have no place on the screen, so every row writes them down, not just the
        // one that was touched.
        if (!input().typed().empty()) tell(input().typed());
        if (input().pressed(Key::Back)) tell("back");
        // Lets a script run into an error of the game itself, which "key enter" does below.
        if (input().pressed(Key::Enter)) throw Error("no enter here");
    }
    void onPause(bool paused) override { tell(paused ? "left" : "returned"); }
    void tell(const std::string& what) {
        Text& text = *object().find<Text>();
        // Entries are added behind a comma, so the text also shows their order.
        text.setText(text.text().empty() ? what : text.text() + ", " + what);
    }
};
COMPONENT(Listener)

class ScenarioTest : public testing::Test {
protected:
    Object& shop = Object::make("shop");

    ScenarioTest() {
        shop.add<Canvas>();
        Object& rows = Object::make("rows", &shop);
        // All three have the same name: "row" alone is ambiguous, while rows/0 to rows/2 pick one
        // by its position.
        for (int i = 0; i < 3; i++) {
            Object& row = element("row", &rows, float(i) * 200);
            Object::make("diary", &row).add<Text>();
            row.add<Listener>();
        }
        element("secret", &shop, 0).hide();
        // This one and the next lie at the same spot. The later one is on top and takes the
        // touches.
        element("below", &shop, -200);
        element("above", &shop, -200);
    }
    static Object& element(const char* name, Ref<Object> parent, float y) {
        Object& made = Object::make(name, parent);
        made.transform().setAnchoredPosition({0, y});
        // Gives the element an area that can be touched and can cover others.
        made.add<Image>();
        return made;
    }
    ~ScenarioTest() override { shop.destroyNow(); }

    /// What goes wrong, "" for nothing.
    std::string play(const std::string& script) {
        auto file = testFolder() / "ScenarioTest.play";
        std::ofstream(file) << script;
        try {
            Scenario scenario(file, testFolder());
            // Stands in for the saved game: User.name is answered with "User has name".
            scenario.saved = [](auto record, auto field) { return std::string(record) + " has " + std::string(field); };
            // Both are set only if the script ran without an error. After a complaint they still
            // hold what an earlier script left.
            end = scenario.play();
            next = scenario.nextLine();
            return "";
        } catch (const Error& error) {
            return error.what();
        }
    }
    Scenario::End end{};
    size_t next = 0;
};

} // namespace

TEST_F(ScenarioTest, TouchesTypesAndWaitsAsAPersonWould) {
    // Typing first taps its target, hence the "down, up after 0" before the words. The # in quotes
    // belongs to the text, while the one outside begins a comment.
    EXPECT_EQ(play(R"(
        tap rows/1
        expect text rows/1 "down, up after 0"
        expect text rows/0 ""      # the others felt nothing
        hold rows/0 0.5
        expect text rows/0 "down, up after 5"
        type rows/2 "Pim #1"
        key back
        expect text rows/2 "down, up after 0, Pim #1, back"
        expect saved User.name "User has name"
        expect open shop
        expect closed secret
    )"),
              "");
    EXPECT_EQ(end, Scenario::End::Done);
}

TEST_F(ScenarioTest, MovesTheClocksWhileTheGameIsAway) {
    double real = clocks().real();
    EXPECT_EQ(play("away 3600\nexpect text rows/0 \"left, returned\"\nclock +86400"), "");
    // Being away moves the clock as well, so both add up to 90000 s. The second of tolerance is
    // for the time the script itself takes.
    EXPECT_NEAR(clocks().real() - real, 3600 + 86400, 1);
}

TEST_F(ScenarioTest, TakesTheNetworkAway) {
    EXPECT_EQ(play("network off"), "");
    EXPECT_FALSE(online());
    // The network is shared by all tests, so it has to be back on at the end.
    EXPECT_EQ(play("network on"), "");
    EXPECT_TRUE(online());
}

TEST_F(ScenarioTest, StopsAtARestart) {
    // The last line is no command, yet there is no complaint, as the script stops before it.
    EXPECT_EQ(play("wait 0\nrestart\nnonsense"), "");
    EXPECT_EQ(end, Scenario::End::Restart);
    // Counted from 0, so 2 is the line after the restart. Complaints count from 1.
    EXPECT_EQ(next, 2u);
}

TEST_F(ScenarioTest, RepeatsLinesAlsoAroundARestart) {
    // The inner repeat gives two backs and the outer one adds an absence, all of it twice. Every
    // row hears keys and pauses, so any of them could be asked.
    EXPECT_EQ(play("repeat 2\nrepeat 2\nkey back\nend\naway 1\nend\n"
                   "expect text rows/0 \"back, back, left, returned, back, back, left, returned\""),
              "");
    EXPECT_EQ(play("repeat 3\nrestart\nend"), "");
    // Two rounds are still to come, so it goes on within the repeat and not behind its end.
    EXPECT_EQ(next, 1u);
    EXPECT_NE(play("repeat 2\nwait 1").find("has no end"), std::string::npos);
    EXPECT_NE(play("wait 1\nend").find(":2: there is no repeat"), std::string::npos);
}

TEST_F(ScenarioTest, AwaitsWhatComesWithinHalfAMinute) {
    // 20 seconds are within the 30 that await allows, so the script goes on as soon as the secret
    // is shown.
    Motion later = sequence().wait(20).call(&shop, [this] { shop.find("secret")->show(); });
    EXPECT_EQ(play("await open secret\nexpect open secret"), "");
    // The secret is open since the script above and nobody closes it, so this wait runs out.
    EXPECT_NE(play("await closed secret").find("half a minute for secret"), std::string::npos);
}

TEST_F(ScenarioTest, TheMonkeyNoticesAButtonThatDoesNothing) {
    testWindow();
    // A button without any action, so that pressing it changes nothing.
    shop.find("above")->add<Button>();
    // 20 are too few for a complaint, while 60 are enough.
    EXPECT_EQ(play("monkey 20"), "");
    EXPECT_NE(play("monkey 60").find("nothing answers"), std::string::npos);
}

TEST(FlawsTest, NamesWhatAPlayerShouldNotSee) {
    // Each element stands with a part of the complaint it should cause, or "" if there should be
    // none. Many come in pairs, one on each side of a limit. The size that counts is the one on
    // the screen: text at half scale is 12.0 units high, so unscaled it has 24.
    const std::pair<const char*, const char*> cases[] = {
        {R"(<text text="Fine" width="200"/>)", ""},
        {R"(<text text="gone?" width="200"/>)", "lacks its text"},
        {R"(<text text="Far too long" wrap="false" width="30"/>)", "leaves its box"},
        {R"(<text text="One two three four" width="60" height="30"/>)", "leaves its box"},
        {R"(<text text="Unforgettable" width="60" height="90"/>)", "leaves its box"},
        {R"(<text text="Far too long" wrap="false" width="30" shown="false"/>)", ""},
        {R"(<object><CanvasGroup alpha="0"/><image/></object>)", ""},
        {R"(<image/>)", "lacks its sprite"},
        {R"(<image color="#fff"/>)", ""},
        {R"(<text name="unfilled" width="200"/>)", "is not filled in"},
        {R"(<text text="Small print" width="200" fontSize="15"/>)", "is only 15.0 units high"},
        {R"(<object scale="0.5 0.5 1"><text text="Half" width="200"/></object>)", "is only 12.0 units high"},
        {R"(<text text="Shrunk too far" wrap="false" width="60" shrinkTo="8"/>)", "units high"},
        {R"(<text text="Shrunk" wrap="false" width="60" shrinkTo="8"/>)", ""},
        {R"(<graphic width="300" height="43"><Button/></graphic>)", "units to touch"},
        {R"(<panel width="300" height="300"><graphic width="30" height="30"><Button/></graphic></panel>)", ""},
    };
    // Only these words count as missing, so the same check passes over the other texts.
    const std::string missing[] = {"gone?"};
    testWindow();
    for (auto& [element, flaw] : cases) {
        Object& screen = readTemplate(std::string("<object><Canvas/>") + element + "</object>")->make();
        // Set from code, as a game would do it, with the {0} still in place. Only one of the cases
        // has this label.
        if (auto label = screen.find("unfilled")) label->get<Text>()->setText("{0} left");
        std::string said = flawsOnScreens(missing);
        // An empty expectation demands that nothing at all is said. Otherwise the words need only
        // be among what is said, as an element may have other flaws too.
        EXPECT_TRUE(*flaw ? said.find(flaw) != std::string::npos : said.empty()) << element << ": " << said;
        // The check looks at all screens, so a leftover one would add its flaws to the next case.
        screen.destroyNow();
    }
}

TEST_F(ScenarioTest, TellsWhatDoesNotHold) {
    const std::pair<const char*, const char*> cases[] = {
        {"tap secret", "shop/secret is hidden"},
        {"tap nothing", "there is no nothing"},
        {"tap below", "shop/above covers it"},
        {"tap row", "it could be"},
        {"tap rows/3", "there is no rows/3"},
        {"expect open secret", "secret is closed"},
        {"expect closed shop", "shop is open"},
        {"expect text rows/0 gold", "it is ''"},
        {"expect saved User.name Pim", "it is 'User has name'"},
        {"expect saved User Pim", "a record and its field"},
        {"tap above twice", "before 'twice'"},
        {"hold above", "expected seconds"},
        {"key any", "there is no key any"},
        {"key enter", "something failed"},
        {"jump", "there is no command jump"},
    };
    for (auto& [line, complaint] : cases) {
        // The wait comes first so that the faulty line is the second. That shows that the ":2:" of
        // the complaint is really counted.
        std::string said = play(std::string("wait 0.1\n") + line);
        EXPECT_NE(said.find(std::string(":2: ") + line), std::string::npos) << said;
        EXPECT_NE(said.find(complaint), std::string::npos) << said;
    }
}
