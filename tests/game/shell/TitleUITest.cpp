/*
 * Checks that the title screen offers to move an island only with a server: after login the button
 * works on the bright background, after logout and the state message it rests on the pale one.
 */
#include "engine/app/Element.h"
#include "engine/ui/Button.h"
#include "game/framework/MessageSender.h"
#include "tests/game/net/ServerTest.h"

using TitleUITest = ServerTest;

TEST_F(TitleUITest, OffersToMoveAnIslandWhileTheServerIsThere) {
    auto offer = [&] {
        bool works = world->find("moveGoBtn")->get<Button>()->interactable();
        return std::string(works ? "works" : "rests") + (isShown("movecodeCanBg") ? " bright" : "") +
               (isShown("movecodeNotBg") ? " pale" : "");
    };
    ASSERT_TRUE(login());
    UIManager::Instance().Show(E_UIType::TitleUI);
    EXPECT_EQ(offer(), "works bright");
    client->ServerLogout();
    MessageSender::Instance().ServerStateChange(false);
    EXPECT_EQ(offer(), "rests pale");
}
