/*
 * Runs path finding on a small sloping meadow, from building the walkable surface to the answer of
 * a request. The fixture opens a scene, builds the navigation data in full and offers helpers that
 * ask for a path, run one frame and hand the result back. The tests then add or move ground and
 * cuts, and compare lengths, end points and the error flag. After a change of ground they refresh
 * the navigation themselves, while a cut is noticed by running frames.
 */
#include "engine/nav/Navigation.h"

#include "engine/app/App.h"
#include "engine/nav/NavigationCut.h"
#include "engine/nav/PathFinder.h"
#include "engine/nav/WalkableGround.h"
#include "engine/object/Scenes.h"
#include "engine/render/MeshRenderer.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

/// A meadow of 24 x 12 units, which rises towards +x and is 3 high in its middle, and a walker on it.
class NavigationTest : public testing::Test {
protected:
    Object& scene = scenes().open("land");
    // It needs `scene`, so it must stay declared after it. The slope alone runs from -3 to 3 in
    // height; the constructor lifts it by 3, so that y = 3 + x / 4.
    Object& meadow = ground({24, 12}, 0.25f);
    PathFinder& walker = Object::make("walker", &scene).add<PathFinder>();

    NavigationTest() {
        meadow.transform().setPosition({0, 3, 0});
        refresh();
    }
    ~NavigationTest() override {
        scenes().close("land");
        navigation().clear();
    }

    Object& ground(Vec2 size, float slope = 0) {
        MeshData data{.indices = {0, 1, 2, 2, 1, 3}};
        // The corners come as (-x, -z), (-x, +z), (+x, -z), (+x, +z). The two triangles share the
        // edge 1-2 and are wound the same way, so both face up.
        for (float x : {-0.5f, 0.5f})
            for (float z : {-0.5f, 0.5f}) data.vertices.push_back({{x * size.x, x * size.x * slope, z * size.y}});
        Object& object = Object::make("ground", &scene);
        object.add<WalkableGround>();
        object.add<MeshRenderer>().setMesh(std::make_shared<Mesh>(data));
        return object;
    }
    void refresh() {
        navigation().refresh();
        // Without this the tiles would still be building over the coming frames, and a path could
        // be sought on half of the land.
        navigation().finish();
    }

    // The answer must be pending right after the request and be there one frame later.
    const Path& path(Vec3 from, Vec3 to) {
        walker.request(from, to);
        EXPECT_TRUE(walker.waiting());
        runFrame(0.02f);
        EXPECT_FALSE(walker.waiting());
        return walker.path();
    }
    float pathLength(Vec3 from, Vec3 to) {
        const auto& points = path(from, to).points;
        float sum = 0;
        // Starting at 1 makes a path of no or one point 0 long.
        for (size_t i = 1; i < points.size(); i++) sum += distance(points[i - 1], points[i]);
        return sum;
    }
};

} // namespace

TEST_F(NavigationTest, PathsLeadOverTheGroundFromAndToAnywhere) {
    // The start hangs above the meadow, whose height at x = -9 is 3 - 2.25 = 0.75, and the goal
    // lies far beyond the shore at z = 6.
    const Path& way = path({-9, 5, -2}, {9, 0, 30});
    ASSERT_GE(way.points.size(), 2u);
    EXPECT_LT(distance(way.points.front(), {-9, 0.75f, -2}), 0.3f) << "the land under the start";
    EXPECT_NEAR(way.points.back().z, 6, 0.7f) << "the shore nearest to the goal";
    for (Vec3 point : way.points) EXPECT_NEAR(point.y, 3 + point.x * 0.25f, 1e-3f);

    // The point is half a unit above the slope, which is 4 high at x = 4. Square to the slope it
    // would be only about 0.485, so the tolerance shows that the distance is taken straight down.
    auto near = navigation().nearest({4, 4.5f, 0});
    EXPECT_NEAR(near->distance, 0.5f, 1e-3f);
    EXPECT_NEAR(near->point.y, 4, 1e-3f);
}

TEST_F(NavigationTest, CutsFollowTheirObjectAndHideWithIt) {
    const Vec3 west{-8, 1, 0}, east{8, 5, 0};
    auto lengthOnceBuilt = [&] {
        runFrame(0.02f);
        EXPECT_TRUE(navigation().updating()) << "a tile a frame";
        // The limit of 20 frames keeps an update that does not end from hanging the test.
        for (int frames = 0; frames < 20 && navigation().updating(); frames++) runFrame(0.02f);
        return pathLength(west, east);
    };
    const float straight = pathLength(west, east);
    Object& wall = Object::make("wall", &scene);
    wall.add<NavigationCut>();
    wall.transform().setPosition({0, 3, 0});
    wall.transform().setLocalScale({1, 4, 9});
    EXPECT_GT(lengthOnceBuilt(), straight + 1) << "round the wall";
    // The quarter turn lays the long side along x, and at z = 3 it leaves the line between both
    // points free.
    wall.transform().setAngles({0, 90, 0});
    wall.transform().setPosition({0, 3, 3});
    EXPECT_NEAR(lengthOnceBuilt(), straight, 0.1f) << "along it";
    wall.transform().setAngles({});
    // For a cut one unit in size, 20 around z = 3 reaches from -7 to 13, past both shores at -6
    // and 6.
    wall.transform().setLocalScale({1, 4, 20});
    lengthOnceBuilt();
    EXPECT_TRUE(walker.path().error) << "it parts the land";
    wall.hide();
    EXPECT_NEAR(lengthOnceBuilt(), straight, 0.1f);
}

TEST_F(NavigationTest, AnswersNeverComeInsideTheCall) {
    int answers = 0;
    bool asking = false;
    walker.answered.add([&](const Path& answer) {
        EXPECT_FALSE(asking);
        EXPECT_TRUE(answer.error);
        answers++;
        asking = true;
        // An answer given inside this call would find `asking` set, and would ask again without
        // end.
        walker.request({}, {100, 0, 0}); // as a walker does who wanders on after a failure
        asking = false;
    });
    // This piece touches nothing, so the goal has ground under it but no way leads there.
    ground({6, 6}).transform().setPosition({100, 0, 0});
    refresh();
    walker.request({}, {100, 0, 0});
    for (int frame = 1; frame <= 3; frame++) {
        runFrame(0.02f);
        EXPECT_EQ(answers, frame);
    }
    // The third answer has asked once more; cancelling must drop that fourth request unanswered.
    walker.cancel();
    runFrame(0.02f);
    EXPECT_EQ(answers, 3);
}

TEST_F(NavigationTest, ARequestMayOutliveTheWalkerAndWaitItsTurn) {
    std::vector<Ref<PathFinder>> crowd;
    for (int i = 0; i < 30; i++) crowd.push_back(&Object::make("walker", &scene).add<PathFinder>());
    for (auto& one : crowd) one->request({-5, 0, 0}, {5, 0, 0});
    // Its request is still pending, and must not disturb the others when its turn comes.
    crowd.front()->object().destroyNow();
    crowd.back()->request({-5, 0, 0}, {-5, 0, 3});
    for (int i = 0; i < 10; i++) runFrame(0.02f);
    for (size_t i = 1; i < crowd.size(); i++) EXPECT_GE(crowd[i]->path().points.size(), 2u) << i;
    EXPECT_NEAR(crowd.back()->path().points.back().z, 3, 0.01f) << "the later request counts";
}

TEST_F(NavigationTest, SmallPiecesOfLandAreNoPrison) {
    Vec3 rock{0, 4.5f, 0}, otherRock{-6, 3, 0}, shore{9, 5, 3};
    // Both slabs float 1.5 above the slope: 4.5 over 3, and 3 over 1.5. Paths must still lead off
    // them, onto them and from one to the other.
    for (Vec3 top : {rock, otherRock}) ground({1.5f, 1.5f}).transform().setPosition(top);
    refresh();
    for (auto [from, to] : {std::pair(rock, shore), std::pair(shore, rock), std::pair(rock, otherRock)})
        EXPECT_FALSE(path(from, to).error);
}

TEST_F(NavigationTest, GroundJoinsWhereItTouches) {
    Object& far = ground({10, 10});
    far.transform().setPosition({30, 6, 0});
    Object& bridge = ground({14, 2});
    bridge.hide();
    // It spans x from 11.5 to 25.5 and so overlaps the meadow, which ends at 12 with a height of
    // 6, and the far ground, which begins at 25.
    bridge.transform().setPosition({18.5f, 6, 0});
    refresh();
    EXPECT_TRUE(path({}, {30, 6, 0}).error);
    bridge.show();
    navigation().refresh({{12, 0, -1}, {25, 9, 1}});
    navigation().finish();
    EXPECT_FALSE(path({}, {30, 6, 0}).error);
    bridge.transform().setPosition({18.5f, 30, 0});
    // The box is where the bridge was, not where it went, since the old place is what has to be
    // rebuilt.
    navigation().refresh({{12, 0, -1}, {25, 9, 1}});
    navigation().finish();
    EXPECT_TRUE(path({}, {30, 6, 0}).error) << "ground that left is gone";
}
