/*
 * A whole world is opened place by place here, visited as a friend's, decorated, dragged across
 * and walked over. One group of tests compares textual descriptions of the world to show that
 * different ways lead to the same state. Others feed touches and look at where the camera comes to
 * rest, or ask the path finder and real guests whether land is connected. The rest check that
 * nothing stands between the camera and the guest it looks at. Navigation and camera limits must
 * be brought up to date after places open, so many tests finish the former and sync the latter
 * before they measure.
 */
#include "engine/device/Window.h"
#include "engine/nav/PathFinder.h"
#include "engine/nav/WalkableGround.h"
#include "engine/render/MeshRenderer.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/spots/ActionSpot.h"
#include "game/actors/spots/AttractiveSpot.h"
#include "game/actors/spots/ConditionSpotController.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/wandering/WanderingArea.h"
#include "game/camera/FaceView.h"
#include "game/deco/DecoPlaceObject.h"
#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/world/WhaleObject.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayMode.h"
#include "game/minigames/MiniGameBaseSpot.h"
#include "game/scenery/ClearView.h"
#include "game/scenery/TravelArea.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/WorldRecords.h"
#include "game/travelers/TravelerController.h"
#include "tests/game/scenery/WorldTest.h"

#include <fmt/format.h>

namespace {

class TravelWorldTest : public WorldTest {
protected:
    /// All ground and things that are shown, where they stand, and where the camera gets.
    std::vector<std::string> describe() {
        std::vector<std::string> lines;
        // The lines keep the order in which the ground is found, so two worlds are equal only if
        // their order agrees as well.
        for (const Ref<WalkableGround>& ground : world.findAll<WalkableGround>(Hidden::Skip)) {
            const Vec3 at = ground->transform().position(), size = ground->transform().scale();
            lines.push_back(
                fmt::format("{} {:.2f} {:.2f} {:.2f} {:.2f}", ground->object().path(), at.x, at.y, at.z, size.y));
        }
        const PlaceCameraData& view = cameras.CurrentPlaceCameraData();
        lines.push_back(fmt::format("{} {}", view.cameraBaseData.cameraPos.x, view.camPosRange.x));
        return lines;
    }
    // Areas are opened without gaps, from 1 up to the given number.
    static DataObject::LocalTravelDataList saveWith(int areas) {
        DataObject::LocalTravelDataList save;
        for (int id = 1; id <= areas; id++) save.TravelAreaList.push_back({true, id, 1});
        return save;
    }
    void visit(int areas) {
        // The areas shown so far are handed back first, so each visit starts from the same state
        // whatever was there before.
        places.ReturnTravelArea();
        places.LoadFriendTravelArea(saveWith(areas), false);
    }
    bool leadsFrom(Vec3 from, Vec3 to, float near) {
        walker.request(from, to);
        // Gives the finder a frame to answer in. A path may end short of its goal without an
        // error, so its last point is compared with the goal too, leaving height aside.
        wait(0.02f);
        return !walker.path().error && distance(walker.path().points.back().xz(), to.xz()) < near;
    }
    BaseActor& addGuest() {
        testTemplate("island-guest", "<object><DecoSpotTestMng playerID='1'/></object>")->make(&world);
        wait(0.1f);
        // Takes the first actor in the world, so the result is the new guest only while there is
        // no other.
        return *world.find<BaseActor>();
    }
    static void dragBy(Vec2 way) {
        // The drag starts in the middle of a display of 720 by 1280. The long wait after the
        // finger lifts lets the camera glide out and return within its limits before anything is
        // measured.
        input().feedTouch(0, Touch::Phase::Began, {360, 640});
        wait(0.05f);
        input().feedTouch(0, Touch::Phase::Moved, Vec2{360, 640} + way);
        wait(0.1f);
        input().feedTouch(0, Touch::Phase::Ended, Vec2{360, 640} + way);
        wait(1.5f);
    }

    PathFinder& walker = Object::make("walker").add<PathFinder>();
};

} // namespace

TEST_F(TravelWorldTest, TheWorldOfASaveIsTheWorldThatGrew) {
    std::map<int, std::vector<std::string>> grown{{1, describe()}};
    for (int id = 2; id <= 24; id++) {
        places._OpenTravelArea(id, false);
        places._OpenTravelPlace(id, true);
        // Opening a place with its scene takes time, so frames run until the scene is over. The
        // bound of 100 frames, 25 seconds in all, keeps a scene that never ends from hanging the
        // test.
        for (int frame = 0; cutScenes.IsPlaying() && frame < 100; frame++) runFrame(0.25f, Drawing::Off);
        grown[id] = describe();
        // Each area has to add at least four lines, so an area that opens without its ground is
        // noticed here and not just compared with itself later.
        ASSERT_GT(grown[id].size(), grown[id - 1].size() + 3) << id;
    }
    // The numbers jump up and down so that a visit has to take areas away as well as add them;
    // from 24 to 1, for example, 23 must go.
    for (int areas : {7, 24, 1, 16, 2}) {
        visit(areas);
        EXPECT_EQ(describe(), grown[areas]) << areas;
    }
    EXPECT_EQ(places.OpenTravelPlaceCount(), 24) << "a visit closes nothing";
}

TEST_F(TravelWorldTest, AFriendMayHaveMoreAndOnlyWhatIsAskedForIsRead) {
    EXPECT_EQ(world.findAll<TravelPlace>().size(), 1);
    const auto home = describe();
    visit(3);
    EXPECT_TRUE(places.GetTravelArea(3)->object().active());
    // The friend's third area is there and active, yet it doesn't count as opened, because the
    // player's own progress still ends at the first.
    EXPECT_FALSE(places.GetOpenedTravelArea(3));
    visit(1);
    EXPECT_EQ(describe(), home);
    EXPECT_FALSE(places.GetTravelPlace(1000) || places.GetTravelArea(0));
}

TEST_F(TravelWorldTest, ThePreviewIsThatOfTheNextAreaWhileThereIsOne) {
    for (int open : {1, 24}) {
        // The loop variable hides the method of the same name, hence the explicit this.
        this->open(open);
        places.CreateTravelAreaPreview();
        places.ActiveTravelAreaPreview();
        for (int frame = 0; frame < 10; frame++) runFrame(0.1f, Drawing::Off); // the former one sinks
        Ref<Object> preview = world.find("lily-pond_Preview", Hidden::Skip);
        // With area 1 open the pond is next and its preview has to be filled with things. With all
        // 24 open nothing comes next, so no preview of it may be left standing.
        EXPECT_EQ(preview && preview->children().size() > 5, open == 1);
    }
}

TEST_F(TravelWorldTest, DecoratingLowersThePreviewsAndLeavesTheWorldAsItWas) {
    open(3);
    // Stands for things that have to give way while decorating: it must be hidden in that mode and
    // shown again afterwards.
    Object& inTheWay = testTemplate("remover-test", "<object><TravelAreaObjectRemover/></object>")->make();
    wait(0.1f);
    const auto home = describe();

    // The order counts: the areas are given back, loaded for decorating and prepared before the
    // change of mode is announced. The way back below likewise loads the areas before it announces
    // the normal mode.
    places.ReturnTravelArea();
    EXPECT_EQ(places.LoadDecoModeTravelArea(saveWith(3)).size(), 3);
    places.SetForDecoMode();
    MessageSender::Instance().GameModeChange(GamePlayMode::DecoObject);
    wait(0.3f);
    Ref<Object> preview = world.find("lily-pond_Preview", Hidden::Skip);
    ASSERT_TRUE(preview);
    // The preview lies one unit lower than the place itself would start, which leaves it in sight
    // but out of the way.
    EXPECT_NEAR(preview->transform().position().y, places.GetTravelPlace(2)->startPosition.y - 1, 0.1f);
    EXPECT_FALSE(inTheWay.shown() || places.GetTravelPlace(1)->object().shown());

    places.ReturnFromDecoMode();
    visit(3);
    MessageSender::Instance().GameModeChange(GamePlayMode::Normal);
    EXPECT_TRUE(inTheWay.shown() && !preview->shown());
    EXPECT_EQ(describe(), home);
}

TEST_F(TravelWorldTest, GuestsAndTheCameraGetToEachPlaceAsItOpens) {
    for (int id = 1; id <= 24; id++) {
        SCOPED_TRACE(id);
        places._OpenTravelArea(id, false);
        places._OpenTravelPlace(id, false);
        TravelPlace& place = *places.GetTravelPlace(id);
        wait(0.02f);
        // The new ground has to be in the navigation before a path is asked for; until finish
        // returns, the walker could still be sent over the old land.
        place.UpdateGraphData();
        navigation().finish();
        const Object& area = place.travelAreaDictionary.at(0)->object();
        int spots = 0;
        // Spots that belong to another spot don't count, so one large spot with many seats is
        // still one.
        for (const Ref<BaseSpot>& spot : area.findAll<BaseSpot>(Hidden::Skip)) spots += !spot->IsChildSpot();
        EXPECT_GE(spots, 3);
        EXPECT_TRUE(leadsFrom({0, 0, -3}, area.find<ActionSpot>(Hidden::Skip)->transform().position(), 2.6f));
    }
    for (const Ref<GateSpotController>& gate : world.findAll<GateSpotController>(Hidden::Skip))
        EXPECT_TRUE(leadsFrom({0, 0, -3}, gate->transform().position(), 0.6f)) << gate->object().path();

    cameras.SyncData();
    for (const Ref<TravelPlace>& place : places.GetOpenedTravelPlaceList()) {
        // Looking down at 34 degrees from a height of 24 meets the ground about 24 / tan 34 = 35.6
        // ahead, so this view has the middle of the place near the center of the display.
        const Vec3 wanted = place->startPosition + Vec3{0, 24, -35.3f};
        cameras.ChangeCamera(CameraStateType::Normal, {wanted, {34, 0, 0}, 30});
        input().feedTouch(0, Touch::Phase::Began, {360, 640});
        wait(0.05f);
        input().feedTouch(0, Touch::Phase::Moved, {360, 600});
        wait(0.3f);
        input().feedTouch(0, Touch::Phase::Ended, {360, 600});
        wait(1);
        // After a short drag the camera must still be near the wanted view; if its limits left the
        // place out, they would have pulled it away.
        EXPECT_LT(distance(cameras.transform().position(), wanted), 3) << place->PlaceId();
    }
}

/// Or nobody comes for as long as it is the last one. The corner of an owner doesn't count: it calls one at a time.
TEST_F(TravelWorldTest, EachPlaceCallsGuestsOverFromAnOlderOne) {
    open(24);
    // Places with the same group index are joined on foot; guests can't be called over from land
    // of another group.
    auto land = [](const TravelPlace& place) { return place.object().find<WanderingArea>()->groupIndex; };
    for (const Ref<TravelPlace>& place : places.GetOpenedTravelPlaceList()) {
        std::vector<Vec3> older;
        for (const Ref<TravelPlace>& other : places.GetOpenedTravelPlaceList())
            if (other->PlaceId() < place->PlaceId() && land(*other) == land(*place))
                older.push_back(other->startPosition);
        // A group of spots is heard if the middle of an older place lies within its range.
        auto isHeard = [&](const Ref<DynamicSpotController>& group) {
            return !group.as<ConditionSpotController>() && std::ranges::any_of(older, [&](Vec3 middle) {
                return distance(group->transform().position(), middle) < group->IntractionRange();
            });
        };
        const auto groups = place->travelAreaDictionary.at(0)->object().findAll<DynamicSpotController>(Hidden::Skip);
        // The first place on a piece of land has no older one beside it and passes without a
        // caller.
        EXPECT_TRUE(older.empty() || std::ranges::any_of(groups, isHeard)) << place->PlaceId();
    }
}

TEST_F(TravelWorldTest, TheFirstViewOfEachPlaceHoldsThePriceOfTheNext) {
    constexpr float narrowest = 9 / 21.f, halfOfThePrice = 0.039f; // what is half beyond the display waits at its edge
    for (int id = 1; id < 24; id++) {
        SCOPED_TRACE(id);
        open(id);
        const Vec2 display = cameras.mainCamera()->pixels();
        const Vec3 price = cameras.mainCamera()->toScreen(places.GetTravelArea(id + 1)->GetUIOpenPosition());
        // The offset from the middle is counted in display heights, so that a view taken on this
        // display can be judged for the narrowest one. The limit is 0.214 + 0.039 = 0.253, which
        // is about 324 pixels at a height of 1280.
        EXPECT_LT(std::abs(price.x - display.x / 2) / display.y, narrowest / 2 + halfOfThePrice);
        EXPECT_GT(price.y / display.y, 0.35f) << "advice would hide it";
        EXPECT_LT(price.y / display.y, 0.9f);
    }
}

TEST_F(TravelWorldTest, NoDragEndsOverTheOpenSea) {
    open(4);
    places.CreateTravelAreaPreview();
    navigation().finish();
    cameras.SyncData();
    const Vec3 price = places.GetTravelArea(5)->GetUIOpenPosition();
    cameras.ChangeCamera(CameraStateType::Normal, {{0, 24, -35.3f}, {34, 0, 0}, 30});
    bool hasSeenPrice = false;
    for (Vec2 way : {Vec2{-300, 0}, {0, 500}, {300, 0}, {0, -500}}) {
        // Six long drags in the same direction are meant to run into the limit, where the camera
        // is pushed back.
        for (int drag = 0; drag < 6; drag++) {
            dragBy(way);
            const Ray middle = cameras.mainCamera()->rayAt({360, 640});
            // Follows the ray through the center of the display down to height zero. From a height
            // of 24 with a slope of -0.5, for example, that is 48 along the ray.
            const Vec3 seen = middle.at(-middle.origin.y / middle.direction.y);
            EXPECT_LT(navigation().nearest(seen)->distance, 2.5f);
            // One sighting during the whole round is enough, so the flag is gathered and checked
            // at the end.
            hasSeenPrice |= Area{{60, 200}, {600, 880}}.contains(cameras.mainCamera()->toScreen(price).xy());
        }
    }
    EXPECT_TRUE(hasSeenPrice) << "or nobody could buy it";
}

TEST_F(TravelWorldTest, AFewDragsLeadToThePlayersIslandAndBack) {
    open(4);
    auto& island = Asset<Template>::find("island-place-1")->make<DecoPlaceObject>(&world);
    island.Init(1);
    island.ApplyThemeObject(*Asset<Template>::find("meadow-theme")->prototype().find("island_1"));
    island.OnStartComplete(true);
    navigation().finish();
    cameras.SyncData();
    const Vec3 fire = places.GetTravelPlace(1)->startPosition;
    for (int height : {1280, 1600}) {
        window().resize(720, height);
        // The camera starts from the camp again for each height, so the second round doesn't
        // profit from where the first one ended.
        cameras.ChangeCamera(CameraStateType::Normal, {{0, 24, -35.3f}, {34, 0, 0}, 30});
        const Area screen{{0, 0}, window().size()};
        auto isSeen = [&](Vec3 place) { return screen.contains(cameras.mainCamera()->toScreen(place).xy()); };
        for (Vec2 way : {Vec2{-100, 300}, {-200, 200}, {-270, 0}}) {
            // Dragging to the right moves the view to the left. Repeating this before each way
            // brings the island back into view, whatever the drag before it did.
            for (int drag = 0; drag < 4; drag++) dragBy({300, 0});
            EXPECT_TRUE(isSeen(island.startPosition)) << height;
            EXPECT_FALSE(isSeen(fire)) << height;
            dragBy(way);
            EXPECT_TRUE(isSeen(island.startPosition)) << height << ": who looks at its other sides stays there";
        }
        for (int drag = 0; drag < 4; drag++) dragBy({-300, 0});
        EXPECT_FALSE(isSeen(island.startPosition)) << height;
        dragBy({0, 300});
        for (int drag = 0; drag < 4; drag++) dragBy({300, 0});
        EXPECT_TRUE(isSeen(island.startPosition)) << height << ": from the pier, too";
    }
    // Other drags count on this size, as dragBy touches a fixed point that is the middle only
    // here.
    window().resize(720, 1280);
}

/// It holds land also where the sea lies in its middle.
TEST_F(TravelWorldTest, OnAWideDisplaySmallDragsAreNotUndone) {
    open(18);
    navigation().finish();
    cameras.SyncData();
    window().resize(1600, 1200);
    cameras.ChangeCamera(CameraStateType::Normal, cameras.CurrentPlaceCameraData().cameraBaseData);
    for (float way : {100, -100}) {
        for (int drag = 0; drag < 12; drag++) {
            // Remembers the point on the ground under the finger. After the drag it should have
            // followed the finger, so its new place on the display tells how much of the way was
            // kept.
            const Ray touched = cameras.mainCamera()->rayAt({360, 640});
            const Vec3 held = touched.at(-touched.origin.y / touched.direction.y);
            dragBy({way, 0});
            const Vec3 seen = cameras.mainCamera()->toScreen(held);
            // Dividing by the way serves both directions: a point that moved from 360 to 265 in a
            // drag of -100 gives 0.95. If the limits pulled the camera back, the share would drop.
            EXPECT_GT((seen.x - 360) / way, 0.9f) << drag;
            EXPECT_NEAR(seen.y, 640, 10) << drag;
        }
    }
    window().resize(720, 1280);
}

TEST_F(TravelWorldTest, DragsThatLeanLeadToTheNextIsland) {
    open(18);
    navigation().finish();
    cameras.SyncData();
    window().resize(720, 1560);
    for (float lean : {-100, 100}) {
        cameras.ChangeCamera(CameraStateType::Normal, cameras.CurrentPlaceCameraData().cameraBaseData);
        for (int drag = 0; drag < 4; drag++) dragBy({300, lean});
        // The place where the drags began must have left the display over its right edge, even
        // though each drag also strayed 100 pixels up or down.
        EXPECT_GT(cameras.mainCamera()->toScreen(places.GetTravelPlace(17)->startPosition).x, 720) << lean;
    }
    window().resize(720, 1280);
}

TEST_F(TravelWorldTest, ATreeBeforeAGuestFadesButNotTheLogThatItSitsOn) {
    // Looks from 4.2 above and 9 before the guest and strings together the names of the meshes in
    // between, so an empty text means a clear view.
    auto inTheWay = [](Vec3 guest) {
        std::string names;
        for (const auto& mesh : ClearView::Between(guest + Vec3{0, 4.2f, -9}, guest)) names += mesh->name() + " ";
        return names;
    };
    EXPECT_EQ(inTheWay({-6.9f, 0, 2}), "tree ");
    EXPECT_EQ(inTheWay({2.3f, 0.44f, -1.2f}), "");
    // The same eye turned by 60 degrees around the guest, from where the tree is no longer in
    // line. With the angle passed below, the sweep reaches back to the tree and finds it.
    const Vec3 shaded{-6.9f, 0, 2}, aside = shaded + Quat::euler({0, -60, 0}) * Vec3{0, 4.2f, -9};
    EXPECT_TRUE(ClearView::Between(aside, shaded).empty());
    EXPECT_FALSE(ClearView::Between(aside, shaded, 60).empty()) << "a camera that turns gets into the tree";
    const Vec3 post = world.find("mailbox")->transform().position();
    const Vec3 behind = post + Vec3{0.2f, 0, 0.3f};
    EXPECT_FALSE(ClearView::Between(behind + Vec3{0, 1.6f, -3}, behind).empty()) << "a face is hidden, however near";

    // The whale bell hides whoever stands behind it, but not whoever rings it.
    world.add<LandmarkController>();
    Object& bell = testTemplate("bell-test", "<whale-bell/>")->make(&world);
    bell.transform().setPosition({8.3f, 0, -6.9f});
    EXPECT_NE(inTheWay({8.3f, 0, -5.8f}), "");
    EXPECT_EQ(inTheWay({8.3f, 0, -7.5f}), "");

    ClearView& view = world.find("player")->add<ClearView>();
    Object& guest = Object::make("guest");
    guest.transform().setPosition({-6.9f, 0, 2});
    // Fetched by the same line of sight as above, (0, 4.2, -9) from the guest, before the camera
    // moves there and the tree fades.
    const MeshRenderer& tree = *ClearView::Between({-6.9f, 4.2f, -7}, {-6.9f, 0, 2}).at(0);
    cameras.targetViewController->StartTargetView(TargetViewTargetType::LandMark, guest, {});
    wait(3);
    EXPECT_LT(tree.material().color.a, 0.3f);
    cameras.targetViewController->StopTargetView();
    wait(0.6f);
    EXPECT_EQ(tree.material().color.a, 1) << "long before the camera is back";
    wait(2);
    EXPECT_EQ(tree.material().color.a, 1);

    // Whoever uses a landmark hangs on a spot of it.
    Object& ringer = Object::make("ringer", &bell);
    ringer.transform().setPosition({8.7f, 0, -6.4f});
    cameras.targetViewController->StartTargetView(TargetViewTargetType::Traveler, ringer, {});
    wait(3);
    // The ringer is a child of the bell, and no mesh of the bell may fade, even where one lies in
    // the line of sight.
    for (const auto& mesh : bell.findAll<MeshRenderer>(Hidden::Skip)) EXPECT_GT(mesh->material().color.a, 0.9f);

    // So does another guest.
    world.add<TravelerController>();
    BaseActor& other = addGuest();
    other.Reset();
    // The other guest is entered in the list of travelers by hand, since it was made here and not
    // by the controller.
    TravelerController::Instance()->travelerDic.add(1, &other);
    cameras.targetViewController->StartTargetView(TargetViewTargetType::Traveler, guest, {});
    wait(2);
    const Vec3 subject = guest.transform().position(), eye = cameras.transform().position();
    const MeshRenderer& fur = *other.object().find<MeshRenderer>();
    // Positive distances are toward the camera. At 1.5 and 0.7 the other guest is in the way and
    // fades out, at -0.5 it stands behind the subject and stays solid. Going back to 0.7 shows
    // that fading works again after a return.
    for (auto [ahead, alpha] : {std::pair{1.5f, 0.f}, {-0.5f, 1.f}, {0.7f, 0.f}}) {
        other.transform().setPosition(subject + normalized(Vec3{eye.x - subject.x, 0, eye.z - subject.z}) * ahead);
        wait(0.6f);
        EXPECT_NEAR(fur.material().color.a, alpha, 0.3f) << ahead;
    }

    // Finish completes the fades already decided but looks for nothing new. So right after the
    // move the guest is still faded, and only once some frames have passed does Finish bring it
    // fully back.
    other.transform().setPosition(subject + Vec3{20, 0, 0});
    view.Finish(); // for a photo
    EXPECT_LT(fur.material().color.a, 0.1f) << "the viewfinder doesn't show it yet";
    wait(0.4f);
    view.Finish();
    EXPECT_EQ(fur.material().color.a, 1);
}

TEST_F(TravelWorldTest, WhatStandsBeforeAMiniGameFadesUntilItEnds) {
    open(4);
    world.find("player")->add<ClearView>();
    world.add<TravelerController>();
    world.add<LandmarkController>();
    Object& bell = testTemplate("bell-test", "<whale-bell/>")->make(&world);
    // The bell has several parts and it is enough that one of them fades, so the lowest alpha is
    // taken.
    auto faintest = [&] {
        float alpha = 1;
        for (const auto& mesh : bell.findAll<MeshRenderer>()) alpha = std::min(alpha, mesh->material().color.a);
        return alpha;
    };
    for (const char* tag : {"Tag_MiniGameFish", "Tag_MiniGamePudding"}) {
        auto spot = scenes().findTag(tag)->get<MiniGameBaseSpot>();
        const Vec3 place = spot->transform().position();
        // The bell is 4 before the spot and the camera 9, so the bell is between them.
        bell.transform().setPosition(place + Vec3{0, 0, -4});
        cameras.ChangeCamera(CameraStateType::OnlyShow, {place + Vec3{0, 4.2f, -9}, {25, 0, 0}, 30});
        // Holding the spot stands for the running game; letting go of it ends the game and must
        // bring the bell back.
        Hold game = spot->Occupy();
        wait(1);
        EXPECT_LT(faintest(), 0.3f) << tag;
        game.release();
        wait(1);
        EXPECT_GT(faintest(), 0.9f) << tag;
    }
}

TEST_F(TravelWorldTest, NotEvenAThinPostBeforeAGuestIsOverlooked) {
    Object& post = testTemplate("post", "<cylinder radius='.05' length='6' position='0 -3 0'/>")->make();
    // The guest is at the origin, so halfway is (0, 2.35, -4.5), in the middle of the line from
    // the eye to a point half a unit above the guest. The steps of 0.02 are finer than the post,
    // which is 0.1 thick, so it can't slip between two of them.
    const Vec3 guest, eye{0, 4.2f, -9}, halfway = (eye + guest + Vec3{0, 0.5f, 0}) * 0.5f;
    for (float lean : {-30.f, 0.f, 30.f})
        for (float aside = -0.2f; aside <= 0.2f; aside += 0.02f) {
            post.transform().setPosition(halfway + Vec3{aside, 0, 0});
            post.transform().setAngles({0, 0, lean});
            EXPECT_TRUE(ClearView::Hides(*post.find<MeshRenderer>(), eye, guest)) << lean << " " << aside;
        }
}

TEST_F(TravelWorldTest, NoSlopeHidesAGuestWhoIsLookedAt) {
    open(8);
    navigation().finish();
    BaseActor& guest = addGuest();
    const Vec3 hill = places.GetTravelPlace(8)->startPosition, foot = hill + Vec3{2, 0, 3.6f};
    // The same foot of the hill is hidden from one side and free from the other, so the check has
    // to weigh the direction and not just the height of the land.
    EXPECT_TRUE(ClearView::IsBehindLand(foot + Vec3{-9, 4.2f, -1}, foot));
    EXPECT_FALSE(ClearView::IsBehindLand(foot + Vec3{9, 4.2f, -1}, foot));
    int seen = 0;
    for (float x = -5; x <= 5; x++)
        for (float z = -5; z <= 5; z++) {
            const Vec3 wanted = hill + Vec3{x, 0.5f, z}, feet = navigation().nearest(wanted, {0, 0, -3})->point;
            // Skips points of the grid without ground to stand on: if the nearest walkable point
            // is more than 0.3 aside, no guest could be there.
            if (distance(feet.xz(), wanted.xz()) > 0.3f) continue;
            for (float turn = 0; turn < 360; turn += 90) {
                guest.transform().setPosition(feet);
                guest.transform().setAngles({0, turn, 0});
                // The guest looks in four directions at each point. The eye is set 10 back from
                // the subject along the chosen angles, just where a camera with them would be.
                const Vec3 subject = feet + Vec3{0, 0.75f, 0}, angles = anglesToFace(guest, subject, {25, 0, 0}, 10);
                EXPECT_TRUE(isFaceSeen(guest, subject, subject - Quat::euler(angles) * Vec3{0, 0, 10}))
                    << x << " " << z;
                seen++;
            }
        }
    // At most 121 points with four turns each are tried. This bound keeps the test from passing
    // because nearly all of them were skipped.
    EXPECT_GT(seen, 200);
}

TEST_F(TravelWorldTest, WhoRummagesIsSeenBesideItAndNotOverIt) {
    open(24);
    navigation().finish();
    BaseActor& guest = addGuest();
    const Vec3 usual{25, 0, 0};
    int seen = 0;
    for (const Ref<ActionSpot>& spot : world.findAll<ActionSpot>(Hidden::Skip)) {
        if (std::ranges::count(spot->commands, UpperBodyAction::Rummaging, &ActionCommand::action) == 0) continue;
        const Vec3 feet = spot->transform().position();
        guest.transform().setPosition(feet);
        guest.transform().setAngles(spot->transform().angles());
        // The pitch must stay at the usual 25 degrees. A steeper one would mean that the view had
        // to climb over what the guest rummages in.
        EXPECT_EQ(anglesToFace(guest, feet + Vec3{0, 0.75f, 0}, usual, 10).x, usual.x) << feet.x << " " << feet.z;
        seen++;
    }
    EXPECT_GT(seen, 5);
}

TEST_F(TravelWorldTest, NoWhaleHangsIntoTheViewOfAGuestAtTheFire) {
    BaseActor& guest = addGuest();
    guest.transform().setPosition({2.4f, 0.4f, -1.1f});
    guest.transform().setAngles({0, -100, 0});
    for (const char* name : {"Whale_Cloud", "Whale_Big"}) {
        Object& whale = Asset<Template>::find(name)->make(&world);
        const Vec3 home = whale.transform().position();
        // A wide view at first, so the change to the guest also passes through the zoom.
        cameras.mainCamera()->fieldOfView = 37; // the player first sees it from far off
        wait(0.1f);
        cameras.targetViewController->StartTargetView(TargetViewTargetType::Traveler, guest.object(), {0, 0.75f, 0});
        wait(4);
        for (const auto& part : whale.findAll<MeshRenderer>(Hidden::Skip)) {
            // Takes the point of each part that is closest to the guest; if even that falls
            // outside the display, the part isn't hanging into the picture there.
            const Vec3 seen = cameras.mainCamera()->toScreen(part->bounds().nearest(guest.transform().position()));
            const Vec2 size = cameras.mainCamera()->pixels();
            EXPECT_FALSE(seen.x > 0 && seen.x < size.x && seen.y > 0 && seen.y < size.y) << name;
        }
        cameras.targetViewController->StopTargetView();
        wait(5);
        // The whale only makes room for the view and has to be back where it was within five
        // seconds of its end.
        EXPECT_LT(distance(whale.transform().position(), home), 0.1f) << name;
    }
}

TEST_F(TravelWorldTest, TheCameraGoesToTheWhaleThatBringsAGiftAndToNoOther) {
    // Begins well off to the side, so that the whale isn't in view by accident and a sighting
    // means that the camera moved.
    cameras.ChangeCamera(CameraStateType::Normal, {{-30, 24, -35.3f}, {34, 0, 0}, 30});
    world.add<LocalUserInfo>();
    world.add<LandmarkController>();
    EnvironmentObjectController& sky = world.add<EnvironmentObjectController>();
    auto isWhaleSeen = [&] {
        wait(1);
        const Area screen{{0, 0}, window().size()};
        return screen.contains(cameras.mainCamera()->toScreen(world.find<WhaleObject>()->transform().position()).xy());
    };
    sky.AppearBigWhale(0);
    EXPECT_FALSE(isWhaleSeen());
    MoneyTimeReward_GiftGold& gift = world.add<MoneyDataController>().giftGold;
    // The gift first becomes ready and then goes into its cool time. This change is what has to
    // lead the camera to the whale; its mere appearance above must not.
    gift.ChangeRewardState(MoneyTimeReward::E_RewardState::RewardAble);
    gift.ChangeRewardState(MoneyTimeReward::E_RewardState::CoolTime);
    EXPECT_TRUE(isWhaleSeen());
}

TEST_F(TravelWorldTest, AGuestCrossesEachBridgeAndRidesTheBalloon) {
    open(17);
    cameras.BlockCameraUpdate(true); // so that no island rests
    // Spots that could draw the guest off its way are hidden, so it does nothing but walk to the
    // given point.
    for (const Ref<BaseSpot>& spot : world.findAll<BaseSpot>(Hidden::Skip))
        if (spot && (spot.as<AttractiveSpot>() || spot->object().findAbove<TravelArea>())) spot->object().hide();
    BaseActor& guest = addGuest();
    // Each link is used in both directions: 1 to 5, 5 to 11 and 11 to 17 and back again, then 1 to
    // 11 directly and back.
    for (int group : {1, 5, 11, 17, 11, 5, 1, 11, 1}) {
        const auto point = InteractiveObjectManager::Instance().GetWanderingAreaList(group).at(0)->GetRandPoint();
        const Vec3 goal = point->GetWorldPosition();
        guest.Reset();
        guest.PushMoveCommnad({.destPoint = point, .position = goal, .stayDirection = true});
        auto isThere = [&] {
            return guest.CurNavGroupId() == group && distance(guest.transform().position(), goal) < 1;
        };
        // Allows up to 250 seconds for a leg and stops as soon as the guest has arrived, both in
        // the right group and within one unit of the goal.
        for (int step = 0; step < 2500 && !isThere(); step++) runFrame(0.1f, Drawing::Off);
        // Ends the test at the first failure, since the next leg starts from where this one led.
        ASSERT_TRUE(isThere()) << group;
    }
}

/// Or the camp is deserted when the player comes back from a look at new places.
TEST_F(TravelWorldTest, OnLandThatNobodySeesMostGuestsStay) {
    open(24);
    for (const Ref<BaseSpot>& spot : world.findAll<BaseSpot>(Hidden::Skip))
        if (spot && spot->object().findAbove<TravelArea>()) spot->object().hide();
    // Nine ids, four times each, make the 36 guests of the message below.
    testTemplate("many-guests", "<object><DecoSpotTestMng playerID='1;2;3;4;5;6;7;8;9' times='4'/></object>")->make();
    wait(0.1f);
    cameras.BlockCameraUpdate(true);
    auto& land = InteractiveObjectManager::Instance();
    // Group 17 alone is active and the camera is held still, so the other land goes unseen for the
    // whole run.
    land.UpdateActivateNavGroup({17});
    constexpr int minutes = 12;
    size_t there = 0;
    for (int minute = 0; minute < minutes; minute++) {
        for (int step = 0; step < 600; step++) runFrame(0.1f, Drawing::Off);
        // One sample a minute, after 600 frames of 0.1 s. Guests between two groups appear in none
        // of the four lists.
        for (int group : {1, 5, 11, 17}) there += land.GetNavGroupActors(group).size();
    }
    // The division drops the remainder, so an average of at least 28 is needed, that is 336 guests
    // summed over the 12 samples.
    EXPECT_GT(there / minutes, 27) << "of 36; the others are under way";
}
