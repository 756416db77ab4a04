/*
 * Follows requests to the server through success, overlap, a cleared client and a lost server. In
 * each case the waiting side must get an answer, and the loading screen must not stay behind. The
 * steps build on one login, and the server is removed last because nothing can succeed after that.
 */
#include "engine/store/StoreFile.h"
#include "game/net/ServerAPI.h"
#include "game/ui/Words.h"
#include "tests/game/net/ServerTest.h"

using AskServerTest = ServerTest;

TEST_F(AskServerTest, WhoWaitsForTheServerIsAlwaysLetGo) {
    ASSERT_TRUE(login());
    auto request = [](Refusal refusal) {
        return askServer(WAS::ServerAPI::USER_GET_INFO, WAS::Object::BaseRequest(), refusal);
    };
    Answer<Reply> good = request(Refusal::Told);
    Answer<bool> isThere = serverAnswers();
    EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::LoadingUI));
    EXPECT_FALSE(good.over() || isThere.over());
    // While one check is under way, a second is refused at once instead of waiting beside it.
    Answer<bool> tappedTwice = serverAnswers();
    EXPECT_TRUE(tappedTwice.over() && !tappedTwice.await_resume());
    wait();
    EXPECT_TRUE(good.await_resume() && isThere.await_resume());

    auto isSaved = std::make_shared<bool>();
    client->UpdateUserInfo([isSaved](bool saved) { *isSaved = saved; });
    saveStores();
    // Asked while the save is still running. When the save ends first, the loading screen must
    // stay up for this request.
    Answer<Reply> next = request(Refusal::Told);
    while (!*isSaved) wait(1);
    EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::LoadingUI)) << "or a second tap would ask again";
    EXPECT_FALSE(next.over());
    wait();
    EXPECT_TRUE(next.await_resume());
    EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::LoadingUI));

    Answer<Reply> dropped = request(Refusal::Told);
    client->Clear();
    wait();
    EXPECT_TRUE(dropped.over() && !dropped.await_resume());

    server.reset();
    // Both kinds of refusal end the wait with a failure, but only Told shows the player a message.
    for (Refusal refusal : {Refusal::Untold, Refusal::Told}) {
        Answer<Reply> lost = request(refusal);
        wait();
        EXPECT_TRUE(lost.over() && !lost.await_resume());
        EXPECT_EQ(popup(), refusal == Refusal::Told ? text("local_need_network_desc") : "");
        EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::LoadingUI));
    }
    confirm();
    Answer<bool> isGone = serverAnswers();
    wait();
    EXPECT_FALSE(isGone.over()) << "the player has yet to read it";
    confirm();
    EXPECT_TRUE(isGone.over() && !isGone.await_resume());
}
