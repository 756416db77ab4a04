/*
 * Checks the result popup from its opening to the crediting of its rewards, including the photo
 * screen opened from it and an early close. The player starts with 100 gold, so the 50 in each
 * result shows at once whether it was given never, once or twice. Waits step over the popup's
 * opening, before which its confirm button is not there. The last tests cover what a landmark's
 * result says.
 */
#include "game/rewards/screens/CommonResultUI.h"

#include "game/data/CSVDataManager.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/LandmarkElement.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/screens/CommonResultUI_LandMarkLevelUp.h"
#include "game/ui/popups/PowerUpUI.h"
#include "tests/game/ui/PlayedUITest.h"

using DefsValue::E_RewardType;

class CommonResultUITest : public PlayedUITest {
protected:
    static constexpr E_UIType type = E_UIType::CommonResultUI;

    /// With 50 gold that can fly, and 2 rainbow coins that can't.
    void show(TargetViewTargetType target, const std::string& description = "") {
        UI::UIParamCommonResultData result;
        result.targetType = target;
        result.description = description;
        result.rewardList = {DefsFunc::CreateRewardInfo(E_RewardType::Gold, 0, 50),
                             DefsFunc::CreateRewardInfo(E_RewardType::RainbowCoin, 0, 2)};
        screens->Show(type, result);
    }
    CommonResultUI& popup() const { return *screens->GetUI<CommonResultUI>(type); }
    // Hidden objects are skipped in the search, so one that exists but is not shown counts as not
    // seen.
    bool isSeen(const char* name) const { return bool(popup().object().find(name, Hidden::Skip)); }
};

TEST_F(CommonResultUITest, RewardsAreGivenOnceHoweverOftenItIsConfirmed) {
    screens->Show(E_UIType::TopUI);
    Ref<Text> counter = build("<money-pill/>").find("countTxt")->get<Text>();
    show(TargetViewTargetType::Traveler);
    // A back press this early must neither close the popup nor give anything: the counter still
    // reads 100 afterwards.
    pressBack();
    EXPECT_TRUE(screens->IsOpen(type) && !isSeen("confirmBtn"));
    wait(1.6);
    EXPECT_EQ(counter->text(), "100");
    // The second call must add nothing: 100 + 50 gives 150, not 200.
    popup().OnClickBtnConfirm(false);
    popup().OnClickBtnConfirm(false);
    wait(1.5);
    EXPECT_EQ(counter->text(), "150");
    EXPECT_EQ(money.GetTotalLocalGold(), 150);
    EXPECT_EQ(money.GetRainbowCoin(), 2);

    show(TargetViewTargetType::Travel); // whoever opens an area gives what it brings
    wait(2.1);
    pressBack();
    EXPECT_FALSE(screens->IsOpen(type));
    EXPECT_EQ(money.GetTotalLocalGold(), 150);
    EXPECT_EQ(money.GetRainbowCoin(), 2);
}

TEST_F(CommonResultUITest, WhoWaitsForItsEndWaitsForThePhotoToo) {
    testTemplate("PictureUI", "<object><UIBase uiOpenType='Popup'/></object>");
    show(TargetViewTargetType::Traveler);
    wait(2.1);
    popup().OnClickBtnPicture();
    wait(0.5);
    EXPECT_TRUE(screens->IsActivated(E_UIType::PictureUI) && screens->IsOpen(type) && !isSeen("traveler"));
    screens->Close(E_UIType::PictureUI);
    wait(0.5);
    EXPECT_TRUE(isSeen("traveler") && isSeen("confirmBtn"));
    // The gold is already credited here, although nothing in this test confirmed the popup.
    EXPECT_EQ(money.GetTotalLocalGold(), 150);
}

TEST_F(CommonResultUITest, ClosedEarlyByAnotherItLeavesNothingBehind) {
    screens->Show(E_UIType::MenuUI);
    show(TargetViewTargetType::Traveler);
    screens->Close(type);
    pressBack();
    EXPECT_TRUE(screens->IsOpen(E_UIType::CommonPopUpUI)) << "the back key works";
    // Long enough for anything the closed popup had still scheduled to show itself.
    wait(1.7);
    EXPECT_FALSE(screens->powerUpUI->IsFirstSlotOpen());
}

TEST_F(CommonResultUITest, HintsAtWhatOfALongDescriptionIsOutOfSight) {
    auto hints = [&] {
        return std::string(isSeen("_descTopShadowObj") ? "above " : "") + (isSeen("_descArrowObj") ? "below" : "");
    };
    show(TargetViewTargetType::Travel, "1\n2\n3\n4\n5\n6\n7\n8");
    EXPECT_EQ(hints(), "below");
    // Position 0 is the bottom end of the text, so there is nothing left below; at 0.5 both hints
    // are due.
    for (auto [place, wanted] : {std::pair(0.5f, "above below"), std::pair(0.f, "above ")}) {
        popup().object().find<ScrollView>()->setPosition({0, place});
        wait(0.1);
        EXPECT_EQ(hints(), wanted);
    }
    show(TargetViewTargetType::Travel, "1");
    EXPECT_EQ(hints(), "");
}

TEST_F(CommonResultUITest, ALandmarkTellsOfMoreGoldWhenItWasLevelledOrWon) {
    // This is a copy, so changing is_gatcha below leaves the manager's table alone. The test
    // relies on the landmark seeing that change after Init.
    CSVData::LandmarkData row = *CSVDataManager::Instance().GetLandmarkData(1);
    auto landmark = std::make_shared<LandmarkElement>();
    landmark->Init(row, 1);
    for (auto [isLevelUp, wasWon] : {std::pair(false, false), {true, false}, {false, true}}) {
        row.is_gatcha = wasWon;
        LandmarkController::ShowResult(landmark, nullptr, isLevelUp);
        wait(2.1);
        EXPECT_EQ(screens->powerUpUI->IsFirstSlotOpen(), isLevelUp || wasWon);
        EXPECT_TRUE(isSeen("_tfIncreaseValue"));
        wait(1.5);
    }
    // Climbs until the table has no row for the next level, so that the last result has no
    // increase to show.
    while (CSVDataManager::Instance().GetSkillLevelData(row.skill_group_id, landmark->Level() + 1))
        landmark->SetLevel(landmark->Level() + 1);
    LandmarkController::ShowResult(landmark, nullptr, true);
    EXPECT_FALSE(isSeen("_tfIncreaseValue")) << "there is no next level";
}

// Text without brackets stays as it is, and a single remark moves to a second line. With two
// remarks everything from the first bracket on is left out.
TEST(CommonResultUI_LandMarkLevelUp, OneRemarkInBracketsGetsItsOwnLine) {
    EXPECT_EQ(CommonResultUI_LandMarkLevelUp::SkillLines("gold"), "gold");
    EXPECT_EQ(CommonResultUI_LandMarkLevelUp::SkillLines("gold(daily)"), "gold\n(daily)");
    EXPECT_EQ(CommonResultUI_LandMarkLevelUp::SkillLines("gold(a)(b)"), "gold");
}
