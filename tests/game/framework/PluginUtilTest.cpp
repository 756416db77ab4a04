/*
 * Tries out how parts are attached, copied and put on layers. The fixture gives each test a root
 * with one part beneath it; what a test adds goes below the root too, so destroying the root
 * clears it all.
 */
#include "game/framework/PluginUtil.h"

#include "game/data/DefsLayer.h"

#include <gtest/gtest.h>

using Pebblestone::PluginUtil;

namespace {

class PluginUtilTest : public testing::Test {
protected:
    Object &root = Object::make("root"), &part = Object::make("part", &root);
    ~PluginUtilTest() override { root.destroyNow(); }
};

} // namespace

TEST_F(PluginUtilTest, PartsAreAsLargeAsTheyWereMadeWhateverHoldsThem) {
    Object& hand = Object::make("hand", &root);
    hand.transform().setLocalScale(2);
    part.transform().setLocalScale(5);
    part.transform().setPosition({1, 2, 3});

    part.hide();
    PluginUtil::AttachTransformSetWorldScaleInit(part, hand);
    EXPECT_EQ(part.parent(), &root) << "a hidden one stays";
    part.show();
    PluginUtil::AttachTransformSetWorldScaleInit(part, hand);
    // The old scale of 5 is dropped: 0.5 within a hand of scale 2 gives a size of 1 in the world.
    EXPECT_EQ(part.transform().localScale(), Vec3(0.5f, 0.5f, 0.5f));
    EXPECT_EQ(part.transform().position(), Vec3(1, 2, 3));

    Object& twin = PluginUtil::Instantiate(part, &hand);
    EXPECT_EQ(twin.transform().matrix().position(), hand.transform().position());
    // The copy sits at the hand's place with a scale of 1 and does not take over the 0.5 of the
    // part.
    EXPECT_EQ(twin.transform().localScale(), Vec3(1, 1, 1));
}

TEST_F(PluginUtilTest, LayersSkipHiddenPartsAndObstacles) {
    Object &hidden = Object::make("hidden", &root), &obstacle = Object::make("obstacle", &root);
    hidden.hide();
    obstacle.setLayer(layerNamed(DefsLayer::SelfBasedWalkableObstacles));
    PluginUtil::SetLayerMaskChild(root, DefsLayer::ModelView);
    int view = layerNamed(DefsLayer::ModelView);
    EXPECT_EQ(root.layer(), view);
    EXPECT_EQ(part.layer(), view);
    // Still the layer it was made with, although its parent has changed.
    EXPECT_EQ(hidden.layer(), 0);
    EXPECT_NE(obstacle.layer(), view);
}
