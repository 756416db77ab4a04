#include "engine/ui/Button.h"
#include "game/state/records/CloudRecords.h"
#include "tests/game/net/ServerTest.h"

using DataObject::CloudDataHelper;

namespace {

class ServerLoginTest : public ServerTest {
protected:
    void upload() {
        bool isSaved = false;
        client->UpdateUserInfo([&](bool saved) { isSaved = saved; });
        wait();
        EXPECT_TRUE(isSaved);
    }
    /// As if the save had last been played elsewhere.
    void playElsewhere(const char* gold, int quest) {
        player->User.gold = gold;
        player->Quest.questId = quest;
        upload();
        server->mishaps.add("login", R"({"user":{"udata":{"User":{"uuid":"elsewhere","deviceModel":"Moss"}}}})");
    }
    void choose(const char* button) {
        auto choice = UIManager::Instance().GetUI(E_UIType::LoadServerDataPopupUI);
        ASSERT_TRUE(choice && choice->IsActivated());
        choice->object().find(button)->get<Button>()->click();
        wait(10);
        UIManager::Instance().GetUI(E_UIType::CommonPopUpUI)->object().find("_confirmBtn")->get<Button>()->click();
        wait();
    }
};

} // namespace

TEST_F(ServerLoginTest, ANewPlayerKeepsWhatIsOnTheDevice) {
    player->User.gold = "777";
    player->UserMoney.freeDia = "12";
    ASSERT_TRUE(login());
    EXPECT_NE(player->User.guid, "");
    EXPECT_EQ(player->User.gold, "777");
    EXPECT_EQ(player->UserMoney.freeDia, "12");
}

TEST_F(ServerLoginTest, OfTwoSavesThePlayerChoosesEither) {
    for (bool takesServer : {true, false}) {
        ASSERT_TRUE(login());
        playElsewhere("5000", 9);
        client->ServerLogout();
        player->User.gold = "300";
        player->Quest.questId = 4;

        EXPECT_FALSE(login()) << "not before the choice";
        choose(takesServer ? "cloudBtn" : "localBtn");
        EXPECT_TRUE(client->IsConnectNetwork());
        EXPECT_EQ(player->User.gold, takesServer ? "5000" : "300");
        EXPECT_EQ(player->Quest.questId, takesServer ? 9 : 4);
        upload();
        client->ServerLogout();
        EXPECT_TRUE(login()) << "nobody asks again";
        client->ServerLogout();
    }
}

TEST_F(ServerLoginTest, OnlyASaveThatIsBehindOrFromElsewhereIsAskedAbout) {
    auto save = [](int quest, int travelers, const char* device) {
        CloudDataHelper made;
        made.Quest.questId = quest;
        made.User.uuid = device;
        for (int i = 0; i < travelers; i++) made.Traveler.Travelers.push_back({.id = i});
        return made;
    };
    auto local = save(5, 2, "this");
    EXPECT_FALSE(WASServerClient::CheckDataDifference(local, save(5, 2, "this")));
    EXPECT_FALSE(WASServerClient::CheckDataDifference(local, save(6, 3, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(4, 2, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(5, 1, "this")));
    EXPECT_TRUE(WASServerClient::CheckDataDifference(local, save(5, 2, "other")));
}

TEST_F(ServerLoginTest, OneLoginAtATime) {
    int logins = 0;
    for (int times = 0; times < 3; times++) client->coServerLogin([&] { logins++; }, false);
    wait();
    EXPECT_EQ(logins, 3);
    std::string guid = player->User.guid;
    client->ServerLogout();
    ASSERT_TRUE(login());
    EXPECT_EQ(player->User.guid, guid) << "still the same player";
}
