/*
 * Checks how a quality is chosen for a device and what a choice changes. The first test puts model
 * names, memory sizes and system names through plain functions. The second goes through
 * GraphicManager and follows a choice into the settings, the renderer, a material and the camera,
 * then loads it again.
 */
#include "engine/render/Renderer.h"
#include "engine/store/Store.h"
#include "game/camera/GraphicManager.h"
#include "tests/game/camera/CameraTest.h"

TEST(GraphicOption, ADeviceGetsWhatItCanDraw) {
    using enum GraphicOptionFlag;
    // The pairs at 4096 and 4097, and at 4095 and 4096, mark where the answer changes: the listed
    // Samsung model needs more than 4096, other names need at least that. Without the space after
    // the maker, "samsungSM" counts as another name.
    const std::tuple<const char*, int, GraphicOptionFlag> devices[]{
        {"samsung SM-A505F", 8192, Low},    {"samsung SM-A908N", 2048, Medium},
        {"samsung SM-G998B", 2048, Medium}, {"samsung SM-G930F", 8192, Low},
        {"samsung SM-N960F", 4096, Low},    {"samsung SM-N960F", 4097, Medium},
        {"samsung Tab", 8192, Low},         {"samsungSM", 8192, Medium},
        {"Other 4", 4096, Medium},          {"", 4095, Low}};
    for (auto [model, megabytes, expected] : devices)
        EXPECT_EQ(GraphicOption::RecommendedFor(model, megabytes), expected) << model;
    EXPECT_TRUE(GraphicOption::IsTooOldForBokeh("Android OS 7 / API-24"));
    for (const char* system : {"Android OS 8 / API-26", "Android OS 7", "A system of 7 parts", ""})
        EXPECT_FALSE(GraphicOption::IsTooOldForBokeh(system)) << system;
}

using GraphicManagerTest = CameraTest;

TEST_F(GraphicManagerTest, AChoiceTakesEffectAndIsKept) {
    settings().clear();
    const MeshRenderer& sea = *Asset<Template>::find("sea")->make().find<MeshRenderer>();
    GraphicManager& graphics = GraphicManager::Instance();
    graphics.InfoInit();
    // The fallback is 1, so a 0 shows that InfoInit has stored the value.
    EXPECT_EQ(settings().integer("SpecialEffectsKey", 1), 0) << "off at the first start";

    graphics.QualityChanage(QualityType::High);
    EXPECT_EQ(renderer().quality.shadowTexels, highQuality.shadowTexels);
    graphics.QualityChanage(QualityType::Low);
    EXPECT_EQ(settings().integer("GraphicOptionKey"), 328);
    EXPECT_EQ(sea.material().surface, "still-sea");
    EXPECT_FALSE(camera.smoothing);
    graphics.ChangeSpecialEffect(true);
    EXPECT_TRUE(camera.smoothing);

    // InfoInit reads these as a later start would. The special effect is still on because
    // ChangeSpecialEffect stored it.
    settings().set("GraphicOptionKey", 4);
    settings().set("supportBokeh", 1);
    graphics.InfoInit();
    EXPECT_EQ(graphics.GetQualityType(), QualityType::High) << "like none of the three";
    EXPECT_TRUE(graphics.graphicOption().IsSpecialEffect);
    EXPECT_FALSE(cameras.PossibleBokeh());
    // The settings and the renderer outlast this world, so both are put back for the tests that
    // follow.
    settings().clear();
    renderer().quality = {};
}
