/*
 * Lends objects from a pool and returns them, at once or after a delay, and destroys either side
 * to see that the other copes. The game clock is shared with other tests, so the destructor sets
 * its scale back to 1.
 */
#include "engine/app/App.h"
#include "game/data/DefsLayer.h"
#include "game/framework/pool/InstancePoolManager.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

namespace {

class PoolTest : public testing::Test {
protected:
    InstancePoolManager& pools = InstancePoolManager::Instance();
    Asset<Template> spark = testTemplate("spark", "<object><BaseObject/><object name='glow'/></object>");

    Ref<BaseObject> spawn() { return pools.Spawn<BaseObject>(spark); }
    static void pass(float seconds) {
        // Adding 0.5 rounds to the nearest number of frames, so 0.8 seconds are 8 of them whatever
        // the float error.
        for (int i = 0; i < int(seconds * 10 + 0.5f); i++) runFrame(0.1f, Drawing::Off);
    }
    ~PoolTest() override { clocks().setGameScale(1); }
};

} // namespace

TEST_F(PoolTest, LendsWhatWasParkedLongestAndGrowsWhenNoneIsLeft) {
    EXPECT_FALSE(spawn()) << "nobody registered it";
    pools.RegistPool(spark, 2, 1);
    pools.RegistPool(spark, 9, 9);
    Ref<BaseObject> a = spawn(), b = spawn();
    spawn();
    // Two from the first registration and one more when they ran out; the second registration,
    // with 9, changed nothing.
    EXPECT_EQ(a->object().parent()->children().size(), 3);
    b->Despawn();
    b->Despawn();
    a->Despawn();
    EXPECT_FALSE(a->object().active());
    EXPECT_EQ(spawn(), b);
    EXPECT_EQ(spawn(), a);
    EXPECT_NE(spawn(), b) << "parked twice, yet only once there";
    EXPECT_EQ(a->object().child("glow")->layer(), layerNamed(DefsLayer::Effect));
}

TEST_F(PoolTest, TheLastDelayCountsInGameTime) {
    pools.RegistPool(spark, 1, 1);
    Ref<BaseObject> effect = spawn();
    effect->Despawn(0.5f);
    effect->Despawn(2);
    clocks().setGameScale(0.5f);
    // At half speed 3.5 seconds are 1.75 in the game, short of the 2 asked for; the next 0.8 bring
    // it to 2.15.
    pass(3.5f);
    EXPECT_TRUE(effect->object().active());
    pass(0.8f);
    EXPECT_FALSE(effect->object().active());

    spawn()->Despawn(0.5f);
    effect->Despawn();
    EXPECT_EQ(spawn(), effect);
    pass(2);
    EXPECT_TRUE(effect->object().active()) << "the delay ended with the earlier return";
}

TEST_F(PoolTest, OutlivesWhatItLentAndIsOutlivedByIt) {
    pools.RegistPool(spark, 1, 1);
    Object& hand = Object::make("hand");
    Ref<BaseObject> lost = spawn(), kept = spawn();
    lost->object().setParent(&hand);
    hand.destroyNow();
    pools.DespawnAll();
    EXPECT_EQ(spawn(), kept);
    // Moved out first, so that it does not end together with the pool.
    kept->object().setParent(nullptr);
    pools.object().destroyNow();
    kept->Despawn();
    pass(0.1f);
    EXPECT_FALSE(kept) << "without a pool to return to it ends";
}
