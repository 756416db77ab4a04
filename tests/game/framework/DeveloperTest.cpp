/*
 * Works the developer tools as a user does, by writing into text fields and calling the cheat
 * behind the button. The fixture builds the developer scene and hangs a money controller under it,
 * and the checks read the balances or the message list. The last test does without the fixture, as
 * it expects the tools to vanish.
 */
#include "engine/app/MainThread.h"
#include "engine/template/Template.h"
#include "game/developer/Cheat.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/developer/DebugLogger.h"
#include "game/framework/loop/Main.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

namespace {

class DeveloperTest : public testing::Test {
protected:
    Window& window = testWindow(); ///< that the screens fit into
    Object& root = Asset<Template>::find("scenes/developer")->make();
    // Hangs under root and so must be declared after it. Destroying root in the destructor removes
    // it as well.
    MoneyDataController& money = Object::make("money", &root).add<MoneyDataController>();
    Cheat& cheat = *Cheat::Instance();

    void write(const char* field, const std::string& text) { root.find(field)->get<TextField>()->setText(text); }
    ~DeveloperTest() override { root.destroyNow(); }
};

} // namespace

TEST_F(DeveloperTest, GivesAndTakesWhatIsWritten) {
    money.AddGold(300, false);
    write("GoldInput", "-500");
    cheat.AddMoney();
    // Taking 500 from 300 stops at 0 instead of leaving a debt.
    EXPECT_EQ(money.GetTotalLocalGold(), 0);
    write("HeartInput", "123456789012345678901234567890");
    cheat.AddHeart();
    EXPECT_EQ(money.GetTotalLocalHeart().toText(), "123456789012345678901234567890");

    money.AddInappRuby(20, false);
    // Nothing, a word and a number that is too large must change nothing, so 20 rubies and the
    // valid 7 make 27.
    for (const char* text : {"", "twelve", "99999999999", "7"}) {
        write("RubyInput", text);
        cheat.AddRuby();
    }
    EXPECT_EQ(money.GetTotalRuby(), 27);
    write("RubyInput", "-10");
    cheat.AddRuby();
    EXPECT_EQ(money.GetTotalRuby(), 17);
}

TEST_F(DeveloperTest, KeepsTheLastMessagesThatMatter) {
    log(Level::Info, "nothing");
    for (int i = 1; i <= 11; i++) log(Level::Warning, std::to_string(i));
    // Messages reach the list with the main thread's work, so it has to run before they are read.
    // The list keeps ten, newest first: the info is missing and the first warning has dropped out.
    runMainThreadWork();
    const auto& lines = root.find("messages")->children();
    EXPECT_EQ(lines.front()->get<Text>()->text(), "[Warning] 11");
    EXPECT_EQ(lines.back()->get<Text>()->text(), "[Warning] 2");
}

TEST(Developer, ToolsAreMissingInBuildsForPlayers) {
    Object& root = Object::make("root");
    root.add<Main>();
    Object& tools = Object::make("tools", &root);
    tools.add<DebugLogger>();
    // Adding the logger under a root with Main removes the whole tools object, not just the
    // component.
    EXPECT_TRUE(root.children().empty());
    root.destroyNow();
}
