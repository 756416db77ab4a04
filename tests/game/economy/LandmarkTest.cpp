/*
 * Checks landmarks from the save to what stands in the world: a test writes levels with
 * OpenLandMark, lets Init build from them, then compares the list, the skill effects and the saved
 * levels. The save therefore has to be filled before Init. The last test compares data tables
 * alone.
 */
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/data/tables/LandmarkData.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/world/LandmarkObject.h"
#include "tests/game/economy/EconomyTest.h"

namespace {

class LandmarkTest : public EconomyTest {
protected:
    static constexpr int kettle = 1, bell = 2, sundial = 3;
    LandmarkController& landmarks = Object::make("landmarks", &world).add<LandmarkController>();
};

} // namespace

TEST_F(LandmarkTest, SavedOnesStandAndWorkAndRiseToTheirLastLevel) {
    // A saved id that yields no landmark: Init has to pass over it, so the list below holds one
    // entry.
    player.OpenLandMark(999, 1);
    player.OpenLandMark(bell, 9);
    landmarks.Init();
    ASSERT_EQ(landmarks.GetAcquireLandmark().size(), 1u);
    EXPECT_TRUE(landmarks.IsHaveLandmark(bell));
    EXPECT_FLOAT_EQ(skills.GetSkillEffectValue(Effect::IncreaseGoldBoxReward), 2);
    EXPECT_EQ(skills.GetSkillEffectValue(Effect::IncreaseOfflineReward), 1) << "one that is not owned gives nothing";

    // The first call takes bell from 9 to 10, its last level; the second must change nothing.
    for (int i = 0; i < 2; i++) landmarks.GetLandmarkElement(bell)->LevelUp();
    EXPECT_EQ(player.GetLandMark(bell)->lv, 10);
    EXPECT_FLOAT_EQ(skills.GetSkillEffectValue(Effect::IncreaseGoldBoxReward), 2.1f);
    EXPECT_FALSE(landmarks.RewardCampLevel());
}

TEST_F(LandmarkTest, ACampLevelThatBroughtNoneIsMadeUpForOnceThereIsOne) {
    player.OpenLandMark(kettle, 1);
    landmarks.Init();
    struct Case {
        int campLevel, lastArea;
        bool isOwed;
    };
    // The save holds one landmark level, kettle at 1. Camp level 2 is one ahead of that, so a draw
    // is owed, but not before the opened areas offer one: area 4 does, area 1 doesn't.
    for (const Case& c : {Case{2, 1, false}, Case{2, 4, true}, Case{1, 2, false}}) {
        player.BaseCamp.envLevel = c.campLevel;
        areas._lastOpenId = c.lastArea;
        EXPECT_EQ(landmarks.IsDrawOwed(), c.isOwed);
    }
}

TEST_F(LandmarkTest, EachModelIsMadeOnceHoweverOftenTheWorldIsBuilt) {
    player.OpenLandMark(kettle, 1);
    player.OpenLandMark(bell, 1);
    landmarks.Init();
    DataObject::LocalLandmark friends;
    friends.LandmarkInventory.push_back({.link = sundial, .lv = 4});
    auto standing = [&] {
        return std::tuple(landmarks.IsHaveLandmark(kettle), landmarks.IsHaveLandmark(bell),
                          landmarks.IsHaveLandmark(sundial));
    };

    // The second round asks for the same models again; the count of children would pass three if
    // one were made anew.
    for (int round = 0; round < 2; round++) {
        landmarks.ReturnLandmark();
        landmarks.LoadFriendLandmark(friends);
        EXPECT_EQ(standing(), std::tuple(false, false, true));
        landmarks.ReturnLandmark();
        landmarks.LoadDecoLandmark();
        EXPECT_EQ(standing(), std::tuple(false, true, false));
        landmarks.ReturnLandmark();
        landmarks.LoadHomeLandmark();
        EXPECT_EQ(standing(), std::tuple(true, true, false));
    }
    EXPECT_EQ(landmarks.object().children().size(), 3u);
}

TEST_F(LandmarkTest, TheCampRisesUntilEachHasReachedItsLastLevel) {
    CSVDataManager& tables = CSVDataManager::Instance();
    int levels = 0;
    // A null row marks the end of a skill group, so levels becomes the sum of the levels of all
    // landmarks. A longer group needs as many more camp levels.
    for (const auto* landmark : tables.LandmarkDatas())
        for (int level = 1; tables.GetSkillLevelData(landmark->skill_group_id, level); level++) levels++;
    EXPECT_EQ(tables.EnvironmentLevelData().back()->level, levels);
}
