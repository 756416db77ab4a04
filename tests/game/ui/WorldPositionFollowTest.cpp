/*
 * Puts marks over points of the 3D world and checks where they land on the screen, how large they
 * are and whether they are seen. The camera is fixed at the origin, so the expected places follow
 * from its angle and the distance alone. Marks that can be tapped are also kept clear of bars and
 * buttons, and the amounts earned are followed through the messages that call for them.
 */
#include "game/ui/effects/WorldPositionFollow.h"

#include "game/camera/CameraManager.h"
#include "game/camera/PlaceCameraData.h"
#include "game/framework/MessageSender.h"
#include "game/rewards/flights/MoneyAcquireSlot.h"
#include "game/ui/GlobalFactor.h"
#include "game/ui/effects/BaseWorldPositionUI.h"
#include "tests/game/ui/PlayedUITest.h"

namespace {

/// Marks one point of the world.
class Signposts : public BaseWorldPositionUI {
public:
    FIELDS(Signposts)
    Ref<WorldPositionFollow> sign;

private:
    // The slot is borrowed from the pool here and given back in `_Remove`. In between it is the
    // one that `sign` points to.
    void _Init() override { sign = &_GetGraphicSlot<WorldPositionFollow>(); }
    void _InitEvent() override {}
    void _Remove() override { _ReturnGraphicSlot(*sign); }
    void _RemoveEvent() override {}
};
COMPONENT(Signposts)

} // namespace

/// A camera at the origin that looks along z, at a place that is usually seen with 30 degrees.
class WorldPositionFollowTest : public PlayedUITest {
protected:
    WorldPositionFollowTest() {
        auto& cameras = Asset<Template>::find("world-camera")->make<CameraManager>(&world);
        cameras.UpdateCameraDataByOpenPlace(&world.add<PlaceCameraData>());
        // Keeps the manager from moving the camera, or the place and angle set below would not
        // last.
        cameras.BlockCameraUpdate(true);
        camera = cameras.mainCamera();
        camera->transform().reset();
        camera->fieldOfView = 30;
    }

    Ref<Camera> camera;
};

TEST_F(WorldPositionFollowTest, AMarkShrinksFromAfarAndFadesFromNear) {
    GlobalFactor::Instance().DefalutCameraAlphaValue = 65;
    Object& layer = build(R"(<object>
        <Signposts/>
        <object name="_graphicContainer"/>
        <object name="_graphicPool">
            <UIObjectPool/>
            <object name="_originObject"><WorldPositionFollow/><CanvasGroup/></object>
        </object>
    </object>)");
    // The sign is taken from the pool within these frames, so it can be read only afterwards.
    wait(0.1);
    Ref<WorldPositionFollow> sign = layer.get<Signposts>()->sign;
    EXPECT_EQ(sign->object().parent(), layer.child("_graphicContainer"));
    const struct {
        float depth, fov, scale, alpha;
    } views[] = {{19, 60, 0.5f, 0},  {20, 60, 0.5f, 1}, {34, 30, 1, 0},
                 {35, 40, 0.75f, 1}, {80, 20, 1, 0},    {80, 21, 1, 1}};
    // The scale is 30 degrees by the current angle, but never above 1: 30/60 is 0.5, 30/40 is
    // 0.75, and 30/20 stays 1. The alpha turns between neighbours in the table, such as a depth of
    // 19 and 20 at 60 degrees, or 20 and 21 degrees at a depth of 80.
    for (auto [depth, fov, scale, alpha] : views) {
        SCOPED_TRACE(testing::Message() << depth << " ahead with " << fov);
        camera->fieldOfView = fov;
        sign->SetTargetPosition({1, 2, depth});
        // Long enough for a fade to finish, as the alpha is compared exactly.
        wait(0.4);
        EXPECT_LT(distance(sign->transform().position().xy(), camera->toScreen({1, 2, depth}).xy()), 0.1f);
        EXPECT_FLOAT_EQ(sign->transform().localScale().x, scale);
        EXPECT_EQ(sign->get<CanvasGroup>()->alpha(), alpha);
    }
    // This point lies on the camera's axis, so a plain projection would put it in the middle of
    // the screen although it is behind.
    sign->SetTargetPosition({0, 0, -30});
    wait(0.1);
    EXPECT_FALSE(canvas->transform().covers(sign->transform().position().xy())) << "it lies behind the camera";
}

TEST_F(WorldPositionFollowTest, WhatWaitsForATapStaysClearOfTheBarsAndButtons) {
    Object& layer = build(R"(<object stretch="0 250 0 188">
        <TapArea><buttons value="events"/></TapArea>
        <object name="events" anchor="0 0.5" pivot="0 0.5" x="18" width="84" height="200"/>
        <graphic name="heart" width="80" height="80"><WorldPositionFollow _scaleOffset="0"/><Button/></graphic>
    </object>)");
    wait(0.1);
    WorldPositionFollow& heart = *layer.find<WorldPositionFollow>();
    const Area free = layer.transform().screenArea();
    // Places the heart by hand without running frames, and returns the area it then covers in
    // pixels.
    auto areaOver = [&](float height, float side = 0) {
        heart.SetTargetPosition({side, height, 30});
        heart.Execute(0);
        heart._UpdatePosition();
        return heart.transform().screenArea();
    };
    // Half the height that is seen 30 ahead: the angle of 30 degrees is halved, and 30 × tan 15°
    // is about 8.04.
    const float edge = 30 * std::tan(15 * degrees);
    EXPECT_NEAR(areaOver(0).center().y, camera->pixels().y / 2, 0.1f);
    // The point is still on the screen, but under the bar. The heart stops with its rim at the
    // free area's border.
    EXPECT_NEAR(areaOver(0.99f * edge).max().y, free.max().y, 0.1f);
    EXPECT_NEAR(areaOver(-0.99f * edge).min.y, free.min.y, 0.1f);
    // Once the point is far outside, the heart is no longer held back. Otherwise it would stick to
    // the border for things nobody sees.
    EXPECT_GT(areaOver(2 * edge).min.y, camera->pixels().y) << "it leaves together with what it follows";

    // The same for the width, by the shape of the screen: this is just inside the left border,
    // where the button stands. A step is a hundredth of half the height.
    const float left = -0.99f * edge * camera->pixels().x / camera->pixels().y, step = edge / 100;
    const Area events = layer.child("events")->transform().screenArea();
    Area before = areaOver(-0.6f * edge, left);
    EXPECT_NEAR(before.min.x, free.min.x, 0.1f) << "no button stands beside it";
    // Climbs past the button along the left border. At each step the heart must be wholly to the
    // right of it, below it or above it.
    for (float height = -0.6f * edge; height < 0.6f * edge; height += step) {
        const Area now = areaOver(height, left);
        EXPECT_TRUE(now.min.x > events.max().x || now.max().y < events.min.y || now.min.y > events.max().y) << height;
        // It has to slide round the button: one small step of the point may move it less than 20
        // pixels.
        EXPECT_LT(distance(now.min, before.min), 20) << "it jumps at " << height;
        before = now;
    }
}

TEST_F(WorldPositionFollowTest, BannersInTheMiddleLiftWhatFloatsOverThemAndMoveNothingAside) {
    Object& layer = build(R"(<object stretch="0 250 0 188">
        <TapArea><buttons value="banners"/></TapArea>
        <object name="banners" anchor="0.5 0" pivot="0.5 0" y="112" width="250" height="140"/>
        <graphic name="heart" width="80" height="80"><WorldPositionFollow _scaleOffset="0"/><Button/></graphic>
    </object>)");
    wait(0.1);
    WorldPositionFollow& heart = *layer.find<WorldPositionFollow>();
    const Area banners = layer.child("banners")->transform().screenArea();
    const float edge = 30 * std::tan(15 * degrees);
    // Passes over the banners from left to right at one height.
    for (float side = -0.35f * edge; side < 0.35f * edge; side += edge / 100) {
        const Vec3 guest{side, -0.4f * edge, 30};
        heart.SetTargetPosition(guest);
        heart.Execute(0);
        const Area now = heart.transform().screenArea();
        // Sideways it stays exactly over its guest, so it can avoid the banners only by rising, or
        // by being past their ends.
        EXPECT_NEAR(now.center().x, camera->toScreen(guest).x, 0.1f);
        EXPECT_TRUE(now.min.y > banners.max().y || now.min.x > banners.max().x || now.max().x < banners.min.x) << side;
    }
}

TEST_F(WorldPositionFollowTest, AmountsRiseOverTheWorldAndDoNotPileUpBehindAHiddenLobby) {
    screens->Show(E_UIType::MenuUI);
    wait(0.1);
    auto earn = [] {
        // Straight ahead of the camera, so the amount has to appear in the middle of the screen.
        MessageSender::Instance().MoneyAcquireEffect(DefsValue::E_MoneyType::Gold, 1200, {0, 0, 5}, white);
    };
    earn();
    // Skips the hidden ones, so this is the slot that is in use now.
    Ref<MoneyAcquireSlot> amount = canvas->find<MoneyAcquireSlot>(Hidden::Skip);
    EXPECT_EQ(amount->object().find<Text>()->text(), "1.20A");
    EXPECT_LT(distance(amount->transform().position(), screens->OriginHalfScreen()), 0.1f);
    wait(1.3);
    EXPECT_FALSE(amount->object().shown());

    // Hidden slots count too, so any slot made from here on would show in the number.
    size_t made = canvas->findAll<MoneyAcquireSlot>().size();
    screens->HideUI(E_UIType::MenuUI, false);
    // With the lobby hidden, five more earnings must not add a single slot.
    for (int i = 0; i < 5; i++) earn(), wait(0.1);
    EXPECT_EQ(canvas->findAll<MoneyAcquireSlot>().size(), made);
}
