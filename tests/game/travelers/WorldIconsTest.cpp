/*
 * Checks the icons that float over travelers. Messages and controller calls make slots appear in
 * the icon screen, and the tests then look at the number, target or screen area of those that can
 * be seen. Time passes either through icons.Execute(), where the exact moment matters, or through
 * wait(), where the whole world has to run.
 */
#include "game/framework/MessageSender.h"
#include "game/travelers/icons/SpecialTravelerUI.h"
#include "game/travelers/icons/WorldIconHeartSlot.h"
#include "game/travelers/icons/WorldIconUI.h"
#include "game/ui/params/TravelerParams.h"
#include "tests/game/travelers/RosterTest.h"

class WorldIconsTest : public RosterTest {
protected:
    // The members below are initialised first, so the icon screen and the message sender are ready
    // when the travelers start.
    WorldIconsTest() { startWith({2}); }
    // Searches anew at each call, so it has to be asked again after a change; an earlier list
    // keeps slots that have since gone.
    std::vector<Ref<WorldIconSlot>> shown() const { return icons.object().findAll<WorldIconSlot>(Hidden::Skip); }

    WorldIconUI& icons = Asset<Template>::find("world-icons")->make<WorldIconUI>(&UIManager::Instance().object());
    MessageSender& post = MessageSender::Instance();
};

// Three hearts appear and one is withdrawn, which leaves products 2 and 3; they differ in the last
// argument of the message. Each is tapped twice, yet the total is one heart's worth at 0.49 s and
// two at 0.5 s, so repeated taps add nothing.
TEST_F(WorldIconsTest, AHeartIsCollectedOnceByATapOrByItself) {
    Object& fox = travelers.GetActor(1)->object();
    const BigInteger one = money.GetBaseHeartProduct();
    for (int productId : {1, 2, 3}) post.TravelHeartAppear(productId, &fox, 1, productId == 3);
    post.TravelHeartDisappear(1, &fox);
    const auto hearts = shown();
    ASSERT_EQ(hearts.size(), 2u);
    for (int tap = 0; tap < 2; tap++)
        for (const auto& heart : hearts) heart->OnClickIcon();
    icons.Execute(0.49f);
    EXPECT_EQ(money.GetTotalLocalHeart(), one);
    icons.Execute(0.01f);
    EXPECT_EQ(money.GetTotalLocalHeart(), one * 2);
    EXPECT_TRUE(shown().empty());
}

TEST_F(WorldIconsTest, ThereIsOneLetterOverATravelerWhateverItWears) {
    record(1).hlv = 2;
    // Checked twice, because a second check must not put another letter on top of the first.
    for (int i = 0; i < 2; i++) travelers.CheckAllTravelerHappyLevelRewardIcon();
    EXPECT_EQ(shown().size(), 1u);
    travelers.ChangeTravelerByCostume(1, false);
    wait(0.1f);
    // Updates the icons without letting any time pass.
    icons.Execute(0);
    ASSERT_EQ(shown().size(), 1u);
    // The actor is asked for again after the costume change, so the letter has to belong to the
    // one that stands there now.
    EXPECT_EQ(shown()[0]->Target(), &travelers.GetActor(1)->object());
    for (bool isResting : {true, false}) { // it isn't there to hand it over
        ASSERT_TRUE(travelers.SetHidden(1, isResting));
        travelers.CheckAllTravelerHappyLevelRewardIcon();
        EXPECT_EQ(shown().size(), isResting ? 0u : 1u);
    }
}

TEST_F(WorldIconsTest, ATokenDoesNotHideThatTheWorkshopIsDone) {
    BaseActor& crafter = *travelers.GetActor(1);
    SpecialTravelerUI::Instance()->ShowSpecialTravelerUI(crafter);
    post.TravelTokenAppear(1, 1, &crafter.object(), 1, false);
    wait(0.1f);
    // Hidden parts are skipped and the result is used straight away, so the part has to be visible
    // when this is called.
    auto seen = [&](const char* part) { return icons.object().find(part, Hidden::Skip)->transform().screenArea(); };
    EXPECT_FALSE(seen("token").contains(seen("craftBubble").center()));
}

TEST_F(WorldIconsTest, WhatATravelerSaysIsReadBelowItsNameHoweverNearItIs) {
    static_cast<IGameController&>(*QuestController::Instance()).Init();
    BaseActor& fox = *travelers.GetActor(1);
    UIManager& screens = UIManager::Instance();
    screens.Show(E_UIType::TargetViewDetailUI, UI::UIParamTargetView{TargetViewPathInType::Picture, &fox});
    wait(0.1f);
    post.ActorDialogue(&fox, Phrase::plain("Where was I? Oh yes. Here."), 60, {});
    wait(0.5f);
    CameraManager& cameras = *CameraManager::Instance();
    // With its updates blocked, the camera stays where the next lines put it: unrotated, 5 units
    // in front of the traveler and slightly raised, close enough to push bubble and name together.
    cameras.BlockCameraUpdate(true);
    cameras.mainCamera()->transform().reset();
    cameras.mainCamera()->transform().setPosition(fox.transform().position() + Vec3{0, 0.6f, -5});
    wait(0.1f);
    auto seen = [&](const char* part) { return screens.object().find(part, Hidden::Skip)->transform().screenArea(); };
    // Screen y grows upwards: the top edge of the bubble has to stay under the bottom edge of the
    // level label.
    EXPECT_LT(seen("bubble").max().y, seen("targetViewUI_HappinessLevel").min.y);
}
