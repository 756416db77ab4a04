/*
 * Tests the chain of windows that greets the player in the lobby, by watching whether its last
 * popup opens. The chain must hold back during a tutorial or while something covers the lobby, go
 * on by itself later, and run only once. The fixture adds the controllers to one world object.
 */
#include "game/lobby/Greetings.h"

#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/items/InventoryController.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/words/Holds.h"
#include "tests/game/TestTemplate.h"
#include "tests/game/ui/UITest.h"

class GreetingsTest : public UITest {
protected:
    GreetingsTest() {
        world->add<Main>().isTutorialSkip = true;
        world->add<LocalUserInfo>().Tutorial.ClearTutorials = {8, 15};
        world->add<InventoryController>();
        world->add<TravelAreaController>();
        world->add<TravelerController>();
        world->add<AttendanceController>();
        world->add<MoneyDataController>();
        world->add<GamePlayManager>();
        world->add<Greetings>();
    }
    // Takes the controllers down at once, while the screens of the base fixture still exist.
    ~GreetingsTest() override { world->destroyNow(); }

    Ref<Object> world = &Object::make("world");
};

TEST_F(GreetingsTest, ComeInTurnOnceAndCoverNothing) {
    constexpr E_UIType last = E_UIType::CrossPromotionPopupUI;
    testTemplate("last-popup", "<object><UIBase/></object>");
    screens->UseTemplate(last, "last-popup");
    screens->Show(E_UIType::MenuUI);
    auto opensLast = [&] {
        // Closes the popup first, so the answer tells of this call and not of an earlier one.
        screens->Close(last);
        Greetings::ShowFirstOpenUI();
        return screens->IsOpen(last);
    };
    screens->IsTutorialOn = true;
    EXPECT_FALSE(opensLast());
    screens->IsTutorialOn = false;
    Hold lobby = hideLobby();
    EXPECT_FALSE(opensLast()) << "what the player has opened is not covered";
    lobby.release();
    // Nothing calls ShowFirstOpenUI again here: the call made while the lobby was hidden has to
    // resume once the hold is released.
    wait(0.1);
    EXPECT_TRUE(screens->IsOpen(last)) << "it goes on afterwards, and without banners is not kept waiting for theirs";
    EXPECT_FALSE(opensLast());
}
