/*
 * Checks how the skills of one type are folded into a single value, how an active skill pays and
 * then rests, and how a percent is written in texts. The fixture's skill(type, value) makes an
 * element and registers it at once, so a test may ignore what it returns.
 */
#include "game/data/tables/SkillLevelData.h"
#include "game/economy/SkillElement_Active.h"
#include "game/economy/SkillTexts.h"
#include "tests/game/economy/EconomyTest.h"

using SkillTest = EconomyTest;

TEST_F(SkillTest, EachTypeCombinesInItsWay) {
    struct Case {
        Effect type;
        float first, second, before, together, after;
    };
    // Decreases are summed and held at a floor: 1 - 0.5 - 0.9 gives 0.1, and 1 - 0.3 - 0.4 gives
    // 0.5. Build counts add up, 2 + 3 = 5. The offline reward multiplies, 1.5 * 2 = 3. GetGold
    // doesn't combine: 60 stands beside 600.
    for (const Case& c :
         {Case{Effect::DecreaseInviteTravelerFee, 0.5f, 0.9f, 1, 0.1f, 1},
          Case{Effect::DecreaseAllVipSkillCoolTime, 0.3f, 0.4f, 1, 0.5f, 1},
          Case{Effect::DecreaseDecoMakingTime, 0.25f, 0.25f, 1, 0.5f, 1},
          Case{Effect::IncreaseDecoBuildCount, 2, 3, 0, 5, 0}, Case{Effect::IncreaseOfflineReward, 0.5f, 1, 1, 3, 1},
          Case{Effect::GetGold, 600, 60, 0, 60, 1}, Case{Effect::ReduceExplorationTime, 0.5f, 0.25f, 1, 0.25f, 1}}) {
        SCOPED_TRACE(enumName(c.type));
        EXPECT_EQ(skills.GetSkillEffectValue(c.type), c.before);
        auto first = skill(c.type, c.first), second = skill(c.type, 0);
        // The element is registered already, so this adds it a second time; it must still count
        // once.
        skills.AddSkillEffect(first);
        second->effectValue = c.second;
        second->Update();
        EXPECT_FLOAT_EQ(skills.GetSkillEffectValue(c.type), c.together);
        skills.RemoveSkillElementsByType(first->skillOwner);
        EXPECT_EQ(skills.GetSkillEffectValue(c.type), c.after);
    }
}

TEST_F(SkillTest, AnActiveOnePaysOnceAPause) {
    constexpr int goldEachHour = 1;
    area(1, 1);
    skill(Effect::DecreaseAllVipSkillCoolTime, 0.7f);
    auto kettle = std::static_pointer_cast<SkillElement_Active>(SkillController::MakeSkillElement(goldEachHour));
    kettle->SetOwner(DefsValue::E_SkillOwner::LandMark, 1);
    kettle->effectValue = 600;
    player.OpenLandMark(1, 1);

    // The pause is an hour: 3590 seconds are too few, 3610 pay 600 seconds at 20 gold, and the
    // second use right after pays nothing. The shorter cool time from above doesn't help a
    // landmark, or 3590 would have been enough.
    for (auto [usedAgo, gold] : {std::pair{3590, 0}, {3610, 20 * 600}}) {
        kettle->Init(now() - usedAgo);
        kettle->UseSkill({});
        kettle->UseSkill({});
        EXPECT_EQ(money.GetTotalLocalGold(), gold);
    }
    EXPECT_NEAR(player.GetLandMark(1)->time, now(), 1);

    // For an actor the cut does apply: 1 - 0.7 is held at 0.5, and 3600 * 0.5 = 1800.
    kettle->SetOwner(DefsValue::E_SkillOwner::Actor, 10001);
    kettle->Init(now());
    EXPECT_NEAR(kettle->RemainTime(), 1800, 1) << "travelers rest half as long at the least";
}

TEST_F(SkillTest, TextsTellThePercentOfTheTable) {
    // Many of these have no exact float; 0.29 is stored slightly too low, so cutting off the
    // fraction could lose a percent.
    for (int percent = 1; percent <= 300; percent++)
        EXPECT_EQ(DefsFunc::GetSkillEffectValue(Effect::IncreaseOfflineReward, float(percent / 100.0)), percent);
}
