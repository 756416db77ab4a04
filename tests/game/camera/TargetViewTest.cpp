#include "engine/physics/SphereCollider.h"
#include "game/camera/CameraMoveController.h"
#include "game/economy/MoneyDataController.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/AstarAI.h"
#include "game/travelers/BaseActor.h"
#include "tests/game/camera/CameraTest.h"

namespace {

/// Two travelers on a friend's island, where a tap leads straight to them.
class TargetViewTest : public CameraTest {
protected:
    TargetViewTest() {
        world.add<LocalUserInfo>();
        world.add<MoneyDataController>();
        GamePlayManager& game = world.add<GamePlayManager>();
        game.SetPlayMode(GamePlayMode::VisitFriend);
        game.StartGame();
        view.normalTargetChangeTime = view.normalTargetStopChangeTime = 0.2f;
        frame();
    }
    ~TargetViewTest() override {
        // A game that is played looks for its server.
        if (WASServerClient::CheckInstance()) WASServerClient::Instance().object().destroyNow();
        if (ServerInfo::CheckInstance()) ServerInfo::Instance().object().destroyNow();
    }

    Object& traveler(Vec3 position) {
        Object& made = Object::make("traveler", &world);
        made.transform().setPosition(position);
        made.add<Pebblestone::Actor::BaseActor>();
        made.add<AstarAI>();
        made.add<SphereCollider>();
        return made;
    }
    Vec2 pixelOf(const Object& thing) const { return camera.toScreen(thing.transform().position()).xy(); }
    void tap(Vec2 down, Vec2 up) {
        touchAt(down, Touch::Phase::Began);
        frame();
        touchAt(up, Touch::Phase::Moved);
        frame();
        touchAt(up, Touch::Phase::Ended);
        frame();
    }

    TargetViewController& view = *cameras.targetViewController;
    Object &here = traveler({0, 0, 0}), &there = traveler({4, 0, 3});
};

} // namespace

TEST_F(TargetViewTest, ATapCountsWhereItBeganAndADragIsNone) {
    const Vec2 first = pixelOf(here), second = pixelOf(there), nobody{100, 100};
    for (auto [down, up] : {std::pair{first, second}, {first, nobody}, {nobody, first}}) {
        tap(down, up);
        EXPECT_FALSE(view.IsTargetView());
        cameras.ChangeCamera(CameraStateType::Normal, cameras.GetOriginDataByDefaultCamera());
    }
    touchAt(first, Touch::Phase::Began); // the land goes along, so that it ends on the same traveler
    frame();
    touchAt(first + Vec2{80, 0}, Touch::Phase::Moved);
    frame(2);
    touchAt(first + Vec2{80, 0}, Touch::Phase::Ended);
    frame();
    EXPECT_FALSE(view.IsTargetView());
    cameras.ChangeCamera(CameraStateType::Normal, cameras.GetOriginDataByDefaultCamera());
    frame();
    tap(first, first);
    EXPECT_EQ(view.targetData.target, &here);
}

TEST_F(TargetViewTest, FollowsATravelerAndReturnsToWhereItWas) {
    const Vec3 before = camera.transform().position();
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    here.transform().setPosition({2, 0, 1});
    frame(20);
    auto seenAt = [&](const Object& thing) { return distance(pixelOf(thing), middle); };
    EXPECT_EQ(cameras.CurrentCamera()->cameraStateType(), CameraStateType::TargetView);
    EXPECT_LT(seenAt(here), 2);

    view.StartTargetView(TargetViewTargetType::Traveler, there, {});
    frame(20);
    EXPECT_LT(seenAt(there), 2);
    there.destroyNow();
    frame(5);
    EXPECT_EQ(cameras.CurrentCamera()->cameraStateType(), CameraStateType::TargetView) << "where it was last";

    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    frame(5);
    view.StopTargetView();
    frame(20);
    EXPECT_EQ(cameras.CurrentCamera()->cameraStateType(), CameraStateType::Normal);
    EXPECT_LT(distance(camera.transform().position(), before), 0.01f);
}

TEST_F(TargetViewTest, ANewFlightEndsTheOneBefore) {
    CameraMoveController& flights = *cameras.cameraMoveController;
    bool hasArrived = false;
    flights.MoveCameraByFixingPosition({{0, 50, 0}, {80, 0, 0}, 30}, CameraViewType::Normal,
                                       [&] { hasArrived = true; });
    frame(3);
    flights.normalDuration = 0.1f;
    flights.NormalCameraMove({3, 0, -30});
    frame(200);
    EXPECT_FALSE(hasArrived);
    EXPECT_LT(distance(place(), {3, -30}), 0.01f);
    EXPECT_TRUE(cameras.CurrentCamera()->IsTouchMoveOn());
}
