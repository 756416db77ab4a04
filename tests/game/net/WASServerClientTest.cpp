/*
 * Puts WASServerClient through bad answers, lost connections and logouts, and checks what the
 * asker hears, what the player is shown and in which order requests go out. ask() sends a request
 * whose callback adds its name and outcome to one string, so a comparison finds callbacks that are
 * missing, doubled or out of order. Answers are spoilt through server->mishaps before the request
 * is made, and nothing is heard until wait() has run.
 */
#include "game/net/DailyResetDataController.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/MailBoxGetItem.h"
#include "game/net/records/ShopInAppGetItem.h"
#include "tests/game/net/ServerTest.h"

namespace {

class WASServerClientTest : public ServerTest {
protected:
    /// Writes into `heard` what becomes of it.
    void ask(const std::string& name, const char* api = WAS::ServerAPI::USER_GET_INFO,
             Urgency urgency = Urgency::Unseen) {
        auto answered = [this, name](const Reply& reply) {
            // A failed reply that still has JSON was refused by the server; one without any counts
            // as lost.
            heard += name + (reply ? " " : reply.json.isNone() ? " lost " : " refused ");
            return false;
        };
        client->SendWasPacket(api, WAS::Object::BaseRequest(), answered, urgency);
    }
    std::string toast() const {
        auto open = UIManager::Instance().GetUI(E_UIType::SystemMessageUI);
        return open && open->IsActivated() ? open->object().find<Text>(Hidden::Skip)->text() : "";
    }

    std::string heard;
};

} // namespace

/// Whatever the server says or doesn't: whoever asked hears of it once, the player is told what there is to tell, the
/// save is as it was, and the next request goes out.
TEST_F(WASServerClientTest, EveryAnswerHasItsEnd) {
    auto error = [](const char* code) {
        return Localization::Instance().GetLocalTextFormat("local_server_error_desc", {code});
    };
    // The answers meet the attempts at USER_GET_INFO in turn, the renewals those at NEW_SESSION.
    // After one 20001 the session is renewed and the request repeated, which gives "asked "; after
    // two it is refused. A spoilt reply is tried again until the third attempt, so "half", "cut"
    // ends well and three of a kind are lost. An empty `heard` means that the callback is not
    // called.
    struct {
        std::vector<std::string> answers, renewals;
        std::string heard, told;
    } const cases[] = {
        {{}, {}, "asked ", ""},
        {{"400"}, {}, "asked refused ", error("400")},
        {{"503"}, {}, "", text("local_check_server_desc")},
        {{"5252"}, {}, "", text("local_network_unstable_desc")},
        {{"6666"},
         {},
         "asked refused ",
         text("local_withdrawal_social_user_notice") + "\n" + text("local_withdrawal_login_error_desc")},
        {{"8602"}, {}, "", text("local_social_error_help_friend_help_max")},
        {{"8603"}, {}, "", text("local_social_error_help_friend_already")},
        {{"8610"}, {}, "", text("local_social_error_help_friend_day_max")},
        {{"8700"}, {}, "", text("local_common_server_error_restart")},
        {{"20000"}, {}, "", text("local_server_error_duplicate")},
        {{"20001"}, {}, "asked ", ""},
        {{"20001", "20001"}, {}, "asked refused ", error("20001")},
        {{"20001"}, {"20001"}, "asked lost ", error("20001")},
        {{"20001"}, {"cut", "cut", "cut"}, "asked lost ", ""},
        {{"20001"}, {"20000"}, "", text("local_server_error_duplicate")},
        {{"empty"}, {}, "asked lost ", error("S_0055")},
        {{"half", "cut"}, {}, "asked ", ""},
        {{"half", "half", "half"}, {}, "asked lost ", ""},
        {{"garbage", "garbage", "garbage"}, {}, "asked lost ", ""},
        {{"cut", "cut", "cut"}, {}, "asked lost ", ""},
        {{"broken"}, {}, "asked lost ", ""},
        {{"silent", "silent", "silent"}, {}, "asked lost ", ""},
    };
    ASSERT_TRUE(login());
    const std::string save = player->GetLocalStringData();
    // Reached through the registered fields, as the cases with "silent" would otherwise take three
    // full time-outs.
    float& timeOut = *static_cast<float*>(WASServerClient::fields().find(&*client, "_timeOut").value);
    for (auto& [answers, renewals, wanted, told] : cases) {
        std::string name = testing::PrintToString(answers) + testing::PrintToString(renewals);
        for (const std::string& answer : answers) server->mishaps.add(WAS::ServerAPI::USER_GET_INFO, answer);
        for (const std::string& answer : renewals) server->mishaps.add(WAS::ServerAPI::NEW_SESSION, answer);
        heard.clear();
        float usual = std::exchange(timeOut, name.find("silent") == name.npos ? timeOut : 0.1f);
        ask("asked");
        // Put back at once, so that "next" goes out with the usual time.
        timeOut = usual;
        // Uses another API, so that it can't meet an answer meant for "asked".
        ask("next", WAS::ServerAPI::DECO_GET_INFO);
        wait(30);
        EXPECT_EQ(heard, wanted + "next ") << name;
        // The message may be in either place; joined, they also show one that was told in both.
        EXPECT_EQ(popup() + toast(), told) << name;
        EXPECT_EQ(player->GetLocalStringData(), save) << name;
        EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::LoadingUI)) << name;
        // Whatever is left open would count as the message of the next case.
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
        UIManager::Instance().CloseDestory(E_UIType::SystemMessageUI);
    }
}

TEST_F(WASServerClientTest, WhatIsAskedBeforeTheLoginIsLostAndNothingElse) {
    ask("early");
    wait();
    // No popup either: the asker alone hears of it.
    EXPECT_EQ(heard + popup(), "early lost ");
    EXPECT_TRUE(login());
}

TEST_F(WASServerClientTest, APresentWhoseReplyGetsLostArrivesOnce) {
    ASSERT_TRUE(login());
    WAS::Object::MailBoxGetItem request;
    Answer<Reply> mails = fetch(WAS::ServerAPI::MailBox_Get_Info, WAS::Object::BaseRequest());
    wait();
    // The number is the server's own, so the mailbox has to be read before a present can be taken.
    request.mail_idx = int(mails.await_resume()["new_mails"][0]["mail_idx"].integer());
    for (const char* answer : {"half", "half"}) server->mishaps.add(WAS::ServerAPI::MailBox_Get_Item, answer);
    Answer<Reply> present = fetch(WAS::ServerAPI::MailBox_Get_Item, request);
    wait();
    // The third attempt has to be answered as the first would have been, with the 20 that were
    // given, and not with an error for a mail already taken.
    EXPECT_EQ(present.await_resume()["update_mail"]["quantity"].text() + popup(), "20");
}

TEST_F(WASServerClientTest, WhatThePlayerWaitsForGoesFirstAndLogsGoLast) {
    ASSERT_TRUE(login());
    ask("first");
    ask("log", WAS::ServerAPI::LOG_GETITEM, Urgency::Log);
    for (const char* name : {"second", "third"}) ask(name);
    for (const char* name : {"awaited", "too"}) ask(name, WAS::ServerAPI::USER_GET_INFO, Urgency::Awaited);
    wait();
    // "first" was under way before the others came and keeps its place. Then urgency decides, and
    // among equals the order of asking; the log comes last although it was asked second.
    EXPECT_EQ(heard, "first awaited too second third log ");

    heard.clear();
    server->mishaps.add(WAS::ServerAPI::LOG_GETITEM, "cut"); // and once more it would arrive
    ask("log", WAS::ServerAPI::LOG_GETITEM, Urgency::Log);
    wait();
    // A single cut is enough to lose a log, while the other requests are tried again.
    EXPECT_EQ(heard, "log lost ");
}

/// The game may start over while something is asked, and in the answer itself.
TEST_F(WASServerClientTest, NobodyHearsOfWhatWasAskedBeforeALogout) {
    ASSERT_TRUE(login());
    ask("before");
    // One request is under way and one still queued at the logout, and neither may call back.
    ask("waiting");
    client->ServerLogout();
    EXPECT_FALSE(client->IsConnectNetwork());
    wait();
    EXPECT_EQ(heard, "");

    ASSERT_TRUE(login());
    // Logs out from within the answer, while the client is still dealing with it and "dropped"
    // waits behind it.
    auto logOut = [this](const Reply&) { return client->ServerLogout(), true; };
    client->SendWasPacket(WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest(), logOut, Urgency::Unseen);
    ask("dropped");
    wait();
    ASSERT_TRUE(login());
    ask("after");
    wait();
    EXPECT_EQ(heard, "after ");
}

TEST_F(WASServerClientTest, APingTellsWhetherTheServerIsThere) {
    auto ping = [this] {
        client->IsConnectNetworkCheckPing([this] { heard += "there "; }, [this] { heard += "failed "; });
        // Online the ping is still under way, so no second one is allowed yet; offline it is over
        // at once.
        EXPECT_EQ(client->IsCanCheckPing(), !online());
        wait();
        EXPECT_TRUE(client->IsCanCheckPing());
    };
    ping();
    EXPECT_EQ(heard, "there ");
    setOnline(false);
    ping();
    setOnline(true);
    // The network is back but nobody answers, which has to count as failed just as being offline
    // does.
    server.reset();
    // Closes the popup that the failed ping has left, so that the next one begins without it.
    UIManager::Instance().GetUI(E_UIType::CommonPopUpUI)->BackKey();
    ping();
    UIManager::Instance().GetUI(E_UIType::CommonPopUpUI)->BackKey();
    EXPECT_EQ(heard, "there failed failed ");
}

TEST_F(WASServerClientTest, AFeatureBeginsEachDayOnceAndTheServerHearsOfIt) {
    using enum DailyResetDataType;
    world->add<DailyResetDataController>();
    EXPECT_FALSE(DailyResetDataController::Begin(GachaBox)) << "nobody knows the day";
    ASSERT_TRUE(login());
    EXPECT_TRUE(DailyResetDataController::Begin(GachaBox));
    EXPECT_FALSE(DailyResetDataController::Begin(GachaBox));
    // IsDue() only asks and begins nothing, so this feature is still open when the server's copy
    // is read below.
    EXPECT_TRUE(DailyResetDataController::IsDue(MiniGamePlayLimit));
    wait();
    Answer<Reply> days = fetch(WAS::ServerAPI::DAILY_RESET_DATA_GET, WAS::Object::BaseRequest());
    wait();
    const std::string heard = days.await_resume()["daily_reset"]["ddata"].write();
    // False stands for a feature that has begun today, true for one that is still due.
    EXPECT_TRUE(heard.find(R"("GachaBox":false)") != heard.npos) << heard;
    EXPECT_TRUE(heard.find(R"("MiniGamePlayLimit":true)") != heard.npos) << heard;

    setOnline(false);
    // A day of 86400 seconds later the feature is due again, and that has to be known without the
    // server.
    clocks().skip(86400);
    EXPECT_TRUE(DailyResetDataController::Begin(GachaBox));
    setOnline(true);
}

TEST_F(WASServerClientTest, APurchaseTellsItsPriceOnlyWhenThatIsWhole) {
    player->Quest.questId = 12;
    auto paid = [](const char* price) {
        return WAS::Object::ShopInAppGetItem("5", "A-1", "0", "rubies", "Rubies", "EUR", price, "DE", 1, 3);
    };
    EXPECT_EQ(paid("1100").amount, 1100);
    // 4.99 is not a whole number, so 9999 goes in instead of a rounded 4 or 5.
    EXPECT_EQ(paid("4.99").amount, 9999);
    EXPECT_EQ(paid("4.99").storetype, 5);
    // Not among the arguments: the record takes it from the player's quest set above.
    EXPECT_EQ(paid("4.99").currentquestid, 12);
}
