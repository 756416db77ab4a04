/*
 * Checks how the share of the waiting time that is left decides the stage of a friend's plant:
 * Tall at 0.51, Grande from 0.49 to 0.11, Venti at 0.099 and below.
 */
#include "game/social/HealingPointElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/time/GameTimer.h"
#include "tests/game/data/DataTest.h"

class HealingPointElementTest : public DataTest {};

TEST_F(HealingPointElementTest, GrowsInThreeStages) {
    using enum HealingPointCooltimeState;
    double wait = CSVDataManager::Instance().constantData().social_healing_product_cooltime;
    const std::pair<double, HealingPointCooltimeState> cases[]{{1, Tall},      {0.51, Tall},   {0.49, Grande},
                                                               {0.11, Grande}, {0.099, Venti}, {0, Venti}};
    for (auto [left, stage] : cases) {
        // startTime lies ahead by the time left, so it holds the end of the growth and not its
        // beginning.
        HealingPointElement_Friend plant({.objectId = 3,
                                          .currentState = HealingPointState::InProduction,
                                          .startTime = GameTimer::Instance().CurrentTime() + left * wait});
        EXPECT_EQ(plant.GetHealingPointCooltimeState(), stage) << left;
    }
}
