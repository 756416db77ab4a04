/*
 * Asks the physics by rays where colliders are, and by steps which of them meet. Objects live in a
 * scene that opens and closes with each test. The ray tests call no step(), as a change to a
 * transform, shape or layer has to count for the very next ray. Meetings are told to the listeners
 * of `entered` and `left` during step(), where Diary writes them down.
 */
#include "engine/physics/Physics.h"

#include "engine/object/Frames.h"
#include "engine/object/Scenes.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/render/MeshRenderer.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class PhysicsTest : public testing::Test {
protected:
    Object& scene = scenes().open("physics");
    ~PhysicsTest() override { scenes().close("physics"); }

    Object& place(Vec3 position) {
        Object& object = Object::make("thing", &scene);
        object.transform().setPosition(position);
        return object;
    }
    /// What a ray from high above hits.
    std::optional<RayHit> below(float x, float z, LayerMask layers = rayLayers) {
        // Reaches from y 100 down to -100 and is empty if nothing is hit. A distance of 98 thus
        // means a hit at y 2.
        return physics().castRay({{x, 100, z}, {0, -1, 0}}, 200, layers);
    }
};

/// Notes in words whom its collider meets.
struct Diary {
    std::string text;
    // The listeners hold `this`, so a diary must not be copied or moved, and must live as long as
    // steps may report to it.
    explicit Diary(Collider& collider) {
        collider.entered.add([this](Ref<Collider> other) { text += "+" + other->name(); });
        collider.left.add([this](Ref<Collider> other) { text += "-" + other->name(); });
    }
    // Empties the text, so that each reading has only what came since the last one.
    std::string read() { return std::exchange(text, ""); }
};

} // namespace

TEST_F(PhysicsTest, RaysSeeEveryShapeWhereItIsNow) {
    BoxCollider& box = place({}).add<BoxCollider>();
    box.setCenter({0, 1, 0});
    box.setSize({2, 2, 6});
    // The box reaches from y 0 to 2 and 3 to either side along z, so 2.9 is just within it.
    EXPECT_NEAR(below(0.9f, 2.9f)->point.y, 2, 0.01f);
    // Turning the parent by 90 degrees lays the long side along x: the old ray misses, and the one
    // with x and z exchanged hits.
    scene.transform().setAngles({0, 90, 0});
    EXPECT_FALSE(below(0.9f, 2.9f));
    EXPECT_NEAR(below(2.9f, 0.9f)->distance, 98, 0.01f);
    scene.transform().setAngles({});

    Object& animal = place({10, 0, 0});
    animal.add<CapsuleCollider>().setSize(1, 4);
    animal.get<Collider>()->setCenter({0, 1, 0});
    animal.transform().setLocalScale(2);
    // Half the height of 4 above the centre at 1 gives 3, and the scale of 2 makes it 6.
    EXPECT_NEAR(below(10, 0)->point.y, 6, 0.01f);
    // The scaled radius is 2, and 1.9 / 2 = 0.95 is how far the normal leans to the side.
    EXPECT_NEAR(below(11.9f, 0)->normal.x, 0.95f, 0.01f);
    EXPECT_NEAR(animal.get<Collider>()->bounds().max.y, 6, 0.01f);
    place({20, 0, 0}).add<SphereCollider>().setRadius(3);
    EXPECT_NEAR(below(20, 0)->point.y, 3, 0.01f);

    MeshData hill{.vertices = {{{-1, 0, -1}}, {{0, 0, 2}}, {{1, 0, -1}}}, .indices = {0, 1, 2}};
    Object& ground = place({30, 5, 0});
    ground.add<MeshRenderer>().setMesh(std::make_shared<Mesh>(hill));
    ground.add<MeshCollider>();
    ground.transform().setLocalScale(3);
    // The tip of the triangle is at z 2 and only the scale of 3 brings it to 6, so a ray at z 5
    // hits just the scaled mesh.
    EXPECT_NEAR(below(30, 5)->point.y, 5, 1e-4f);
    EXPECT_FALSE(physics().castRay({{30, 0, 0}, {0, 1, 0}}, 20)) << "the ground is not seen from below";
}

TEST_F(PhysicsTest, RaysSeeWhatWasChangedTheLineBefore) {
    Object &low = place({}), &high = place({0, 5, 0});
    low.add<BoxCollider>();
    high.add<BoxCollider>().setTrigger(true);
    EXPECT_EQ(below(0, 0)->collider, high.get<Collider>()) << "triggers are seen";
    EXPECT_EQ(physics().castRayThrough({{0, 9, 0}, {0, -1, 0}}, 20).size(), 2u);
    // From y 9 this ray ends at 4, after the box at 5 and before the one at 0.
    EXPECT_EQ(physics().castRayThrough({{0, 9, 0}, {0, -1, 0}}, 5).size(), 1u) << "the other is too far away";

    // The usual `rayLayers` leave this layer out; a ray has to name it to see it.
    high.setLayer(ignoreRaycastLayer);
    EXPECT_EQ(below(0, 0)->collider, low.get<Collider>());
    EXPECT_EQ(below(0, 0, layerBit(ignoreRaycastLayer))->collider, high.get<Collider>());
    high.setLayer(9);
    high.hide();
    EXPECT_EQ(below(0, 0)->collider, low.get<Collider>());
    high.show();
    EXPECT_EQ(below(0, 0)->collider, high.get<Collider>());
    // Moves the shape away while its object stays, which opens the way to the lower box.
    high.get<BoxCollider>()->setCenter({3, 0, 0});
    EXPECT_EQ(below(0, 0)->collider, low.get<Collider>());
    low.transform().setPosition({1, 0, 0});
    EXPECT_FALSE(below(0, 0));
}

TEST_F(PhysicsTest, BothSidesLearnOfOverlapsButNotOfHiding) {
    Object &chair = place({}), &table = place({3, 0, 0});
    chair.setName("chair"), table.setName("table");
    for (Object* object : {&chair, &table}) object->add<BoxCollider>().setTrigger(true);
    Diary chairSays(*chair.get<Collider>()), tableSays(*table.get<Collider>());
    // One step, then both diaries are read and thereby emptied, so each call stands for itself.
    auto expect = [&](const char* byChair, const char* byTable, const char* when) {
        physics().step();
        EXPECT_EQ(chairSays.read(), byChair) << when;
        EXPECT_EQ(tableSays.read(), byTable) << when;
    };
    expect("", "", "apart");
    // The boxes are 1 wide: this one ends at 2.49 and the table begins at 2.5. At 2.1 they overlap
    // by 0.1.
    chair.transform().setPosition({1.99f, 0, 0});
    chair.transform().setAngles({0, 0, 0});
    expect("", "", "side by side");
    chair.transform().setPosition({2.1f, 0, 0});
    EXPECT_EQ(chairSays.read(), "") << "not before the step";
    expect("+table", "+chair", "moved into the other");
    chair.setLayer(7);
    chair.transform().setPosition({2.2f, 0, 0});
    // A change of layer must not end the meeting and begin it again.
    expect("", "", "another layer, still inside");
    // Hiding tells nobody "left", yet the meeting is forgotten, so that showing the chair again is
    // told as a new one.
    chair.hide();
    expect("", "", "hidden");
    chair.show();
    expect("+table", "+chair", "shown again");
    chair.transform().setPosition({});
    expect("-table", "-chair", "moved out");
    chair.transform().setPosition({3, 0.5f, 0.5f});
    expect("+table", "+chair", "moved in from afar");
    chair.destroyNow();
    expect("", "", "destroyed");
}

TEST_F(PhysicsTest, AListenerMayEndWhatItMet) {
    Object &bird = place({}), &cloud = place({});
    bird.add<SphereCollider>();
    cloud.add<SphereCollider>().setTrigger(true);
    int met = 0;
    // Whoever hears first destroys the other, so the second listener must not be called any more,
    // although the meeting was found for both.
    for (Object* object : {&bird, &cloud})
        object->get<Collider>()->entered.add([&](Ref<Collider> other) { met++, other->object().destroyNow(); });
    physics().step();
    EXPECT_EQ(met, 1);
    physics().step();
    frames().bury();
}
