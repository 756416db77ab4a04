/*
 * Plays the game against the test server and checks how it reacts as the connection, the login and
 * the server's answers change. play() adds a GamePlayManager to the fixture's world and starts the
 * game; a test then cuts the network with setOnline() or queues a bad answer in server->mishaps
 * before the request that is to meet it. Effects show only after some frames, so play() and
 * shownOf() wait by themselves.
 */
#include "engine/device/Device.h"
#include "engine/object/Frames.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/net/ServerAPI.h"
#include "tests/game/net/ServerTest.h"

// What goes on with the connection while the game is played.

namespace {

/// Has the next game on it.
struct Phone : Device {
    // The count is static because setDevice() takes the phone itself away, so a test has to set it
    // to 0 first.
    bool startApp(const std::string&) override { return ++starts; }
    inline static int starts = 0;
};

class PlayOnlineTest : public ServerTest {
protected:
    // Puts a plain Device back, or later tests would go on with this Phone.
    ~PlayOnlineTest() override { setDevice(std::make_unique<Device>()); }

    GamePlayManager& play() {
        auto& game = world->add<GamePlayManager>();
        GamePlayManager::Instance()->StartGame();
        wait();
        return game;
    }
    /// Of its children, by their names.
    static std::string shownOf(const Object& markers) {
        wait();
        std::string names;
        // Names come in the order of the template, each followed by a space.
        for (Ref<Object> child : markers.children())
            if (child->shown()) names += child->name() + " ";
        return names;
    }
};

} // namespace

TEST_F(PlayOnlineTest, MarkersFollowTheConnectionAndWhatIsUnlocked) {
    Object& markers = testTemplate("markers", R"(<object>
        <object name="offline"><NetworkConnectComponent/></object>
        <object name="online"><NetworkConnectComponent _isNetworkActiveObjectOff="false"/></object>
        <object name="unlocked"><NetworkConnectComponent_Quest _clearQuestId="5"/></object>
        <object name="grey"><NetworkConnectComponent_TargetQuest _targetObj="button"/></object>
        <object name="button"/>
    </object>)")
                          ->make(world);
    EXPECT_EQ(shownOf(markers), "offline grey ") << "a network is not enough";
    play();
    EXPECT_EQ(shownOf(markers), "online ") << "it has logged in by itself";

    player->ClearTutorial(8);
    player->Quest.questId = 6;
    MessageSender::Instance().MenuNoticeQuestRewardComplete();
    // "unlocked" needs both quest 5 behind the player and no connection, so it stays hidden here
    // and shows at the next check.
    EXPECT_EQ(shownOf(markers), "online button ");

    const std::string session = client->SessionId();
    setOnline(false);
    EXPECT_EQ(shownOf(markers), "offline unlocked grey ");
    setOnline(true);
    EXPECT_EQ(shownOf(markers), "online button ");
    EXPECT_EQ(client->SessionId(), session) << "without another login";
}

TEST_F(PlayOnlineTest, ALoginThatHasFailedIsNotBegunAgainBehindItsPopup) {
    server->mishaps.add(WAS::ServerAPI::Login, "broken");
    play();
    // Five seconds of frames leave time for a second attempt, and only one bad answer is queued to
    // stop it.
    wait(300);
    EXPECT_EQ(popup(), text("local_network_unstable_desc"));
    EXPECT_FALSE(client->IsConnectNetwork()) << "a second one would have got through";
}

TEST_F(PlayOnlineTest, CouponsAreOnOnlyWhenTheServerSaysSo) {
    ASSERT_TRUE(login());
    GamePlayManager& game = play();
    EXPECT_TRUE(game.IsCouponOn);
    server->mishaps.add(WAS::ServerAPI::CHECK_COUPON_STATE, R"({"status":2})");
    // Coming back from a pause makes the game ask for the coupon state again, and that request
    // meets the queued answer.
    frames().pause(true);
    frames().pause(false);
    wait();
    EXPECT_FALSE(game.IsCouponOn);
}

TEST_F(PlayOnlineTest, ThePresentForTheNextGameIsNeitherLostNorDoubled) {
    setDevice(std::make_unique<Phone>());
    Phone::starts = 0;
    GamePlayManager& game = play();
    int thanks = 0;
    auto tapTwice = [&] {
        for (int times = 0; times < 2; times++) game.DoCrossPromotionEvent([&] { thanks++; });
        wait();
        return player->User.isEndGetFernhollow2Reward;
    };
    setOnline(false);
    EXPECT_FALSE(tapTwice());
    UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI); // its button was never pressed
    setOnline(true);
    // A request gets three attempts, so three spoilt replies make it fail as a whole.
    for (int posts = 0; posts < 3; posts++) server->mishaps.add(WAS::ServerAPI::INSERT_NEW_CHECK_MAIL, "half");
    EXPECT_FALSE(tapTwice());
    EXPECT_TRUE(tapTwice());
    EXPECT_EQ(Phone::starts, 1);
    tapTwice();
    // Both taps of a pair come before any answer, and the second counts for nothing while the
    // first is under way: one start. Once the reward is marked as taken each tap starts the app,
    // so 1 + 2 = 3.
    EXPECT_EQ(Phone::starts, 3);
    EXPECT_EQ(thanks, 1);

    Answer<Reply> mailbox = fetch(WAS::ServerAPI::MailBox_Get_Info, WAS::Object::BaseRequest());
    wait();
    const Json mails = mailbox.await_resume()["mails"];
    // One mail, although the post was repeated several times.
    EXPECT_EQ(mails.size(), 1u);
    EXPECT_EQ(mails[0]["quantity"].integer(), 100);
}
