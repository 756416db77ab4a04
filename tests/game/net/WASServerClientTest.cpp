#include "engine/net/Transfer.h"
#include "game/net/DailyResetDataController.h"
#include "game/net/ServerAPI.h"
#include "tests/game/net/ServerTest.h"

namespace {

class WASServerClientTest : public ServerTest {
protected:
    /// Writes into `heard` what becomes of it.
    void ask(const std::string& name, const char* api = WAS::ServerAPI::USER_GET_INFO) {
        client->SendWasPacket(
            api, WAS::Object::BaseRequest(), [this, name](const Json&) { heard += name + " "; },
            [this, name](const Json* reply) {
                heard += name + (reply ? " refused " : " lost ");
                return false;
            });
    }
    std::string toast() const {
        auto open = UIManager::Instance().GetUI(E_UIType::SystemMessageUI);
        return open && open->IsActivated() ? open->object().find<Text>(Hidden::Skip)->text() : "";
    }

    std::string heard;
};

} // namespace

/// Whatever the server says or doesn't: whoever asked hears of it once, the player is told what concerns him, and the
/// next request goes out.
TEST_F(WASServerClientTest, EveryAnswerHasItsEnd) {
    struct {
        std::vector<std::string> answers;
        const char *heard, *told;
    } const cases[] = {
        {{}, "asked ", ""},
        {{"400"}, "asked refused ", "The server doesn't know what to do with it. (400)"},
        {{"503"},
         "",
         "We are working on the game, and everybody has gone for a walk. Please come back a little later."},
        {{"5252"}, "", "Something fell overboard on the way. Let's try again."},
        {{"6666"},
         "asked refused ",
         "This camp is empty. Whoever lived here has moved on.\nThis device starts over with a new one."},
        {{"8602"}, "", "This plant has had all the help it needs."},
        {{"8603"}, "", "You have helped here already."},
        {{"8610"}, "", "That was enough help for today. Your paws need a rest."},
        {{"8700"}, "", "These points were counted before. Try again with the next harvest."},
        {{"20000"}, "", "Your camp was opened on another device, so this one takes a break."},
        {{"20001"}, "asked ", ""},
        {{"20001", "20001"}, "asked refused ", "The server doesn't know what to do with it. (20001)"},
        {{"empty"}, "asked lost ", "The server doesn't know what to do with it. (S_0055)"},
        {{"half", "cut"}, "asked ", ""},
        {{"half", "half", "half"}, "asked lost ", ""},
        {{"cut", "cut", "cut"}, "asked lost ", ""},
        {{"broken"}, "asked lost ", ""},
        {{"silent"}, "asked ", ""},
    };
    ASSERT_TRUE(login());
    for (auto& [answers, wanted, told] : cases) {
        std::string name = answers.empty() ? "well" : answers.front();
        for (const std::string& answer : answers) server->mishaps.add(WAS::ServerAPI::USER_GET_INFO, answer);
        heard.clear();
        UIManager::Instance().ShowLoadingIndicator(true);
        ask("asked");
        ask("next", WAS::ServerAPI::DECO_GET_INFO);
        wait(20);
        EXPECT_EQ(heard, std::string(wanted) + "next ") << name;
        EXPECT_EQ(popup() + toast(), told) << name;
        EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::LoadingUI)) << name;
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
        UIManager::Instance().CloseDestory(E_UIType::SystemMessageUI);
    }
}

TEST_F(WASServerClientTest, RequestsGoOneByOneInTheirOrder) {
    ASSERT_TRUE(login());
    for (const char* name : {"first", "second", "third"}) ask(name);
    client->SendWasPacket(
        WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest(), [this](const Json&) { heard += "urgent "; }, {},
        true);
    wait();
    EXPECT_EQ(heard, "first urgent second third ");
}

/// The game may start over while something is asked, and in the answer itself.
TEST_F(WASServerClientTest, NobodyHearsOfWhatWasAskedBeforeALogout) {
    ASSERT_TRUE(login());
    ask("before");
    ask("waiting");
    client->ServerLogout();
    EXPECT_FALSE(client->IsConnectNetwork());
    wait();
    EXPECT_EQ(heard, "");

    ASSERT_TRUE(login());
    client->SendWasPacket(WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest(), [this](const Json&) {
        client->ServerLogout();
        ask("after");
    });
    ask("dropped");
    wait();
    EXPECT_EQ(heard, "after ") << "a new session was found for it";
}

TEST_F(WASServerClientTest, APingTellsWhetherTheServerIsThere) {
    auto ping = [this] {
        client->IsConnectNetworkCheckPing([this] { heard += "there "; }, [this] { heard += "failed "; });
        EXPECT_EQ(client->IsCanCheckPing(), !online());
        wait();
        EXPECT_TRUE(client->IsCanCheckPing());
    };
    ping();
    EXPECT_EQ(heard, "there ");
    setOnline(false);
    ping();
    setOnline(true);
    server.reset();
    UIManager::Instance().GetUI(E_UIType::CommonPopUpUI)->BackKey();
    ping();
    UIManager::Instance().GetUI(E_UIType::CommonPopUpUI)->BackKey();
    EXPECT_EQ(heard, "there failed failed ");
}

TEST_F(WASServerClientTest, TheServerRemembersWhatHasBegunToday) {
    auto& resets = world->add<DailyResetDataController>();
    ASSERT_TRUE(login());
    resets.GetDailyResetData();
    wait();
    EXPECT_TRUE(resets.dailyResetData->GachaBox);
    player->User.isBuyOneDayPackage = true;
    resets.ChangeDailyResetData(DailyResetDataType::GachaBox);
    resets.ChangeDailyResetData(DailyResetDataType::CheckOneDayPackage);
    wait();
    resets.dailyResetData.reset();
    resets.GetDailyResetData();
    wait();
    EXPECT_FALSE(resets.dailyResetData->GachaBox);
    EXPECT_TRUE(resets.dailyResetData->CheckShop);
    EXPECT_TRUE(player->User.isBuyOneDayPackage);

    clocks().skip(86400);
    resets.GetDailyResetData();
    wait();
    EXPECT_TRUE(resets.dailyResetData->GachaBox);
    EXPECT_FALSE(player->User.isBuyOneDayPackage);
}
