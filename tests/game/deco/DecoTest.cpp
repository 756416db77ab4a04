/*
 * Tries out decorating an island as a player would: a copy comes into the bag, is taken up, moved
 * by a ray onto the ground, turned, and then confirmed or let go. DecoTest builds the world before
 * each test, and its helpers act on whichever thing is selected at that moment, so the order of
 * calls matters. Other tests go on to presets, selling, making, a friend's island and checks over
 * the whole decoration table.
 */
#include "engine/fields/Json.h"
#include "engine/nav/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/template/Template.h"
#include "game/actors/spots/ActionSpot.h"
#include "game/camera/CameraManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoMakingDataController.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/net/ServerAPI.h"
#include "game/rewards/Rewards.h"
#include "game/scenery/ClearView.h"
#include "game/social/HealingPointController.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/SavedParts.h"
#include "game/travelers/TravelerInviteController.h"
#include "game/ui/params/ShopParams.h"
#include "tests/game/items/ItemsTest.h"

namespace {

constexpr int bench = 12, fence = 53, teaTable = 16, candle = 65, flagstones = 59, planks = 62, rug = 63,
              footbridge = 55, pond = 81, cottage = 44, lantern = 5009, itsGuest = 10006;
// The ground here is at 9.67, and expected heights are written relative to it.
constexpr Vec3 middle{-34, 9.67f, 8.6f};

/// A player whose island is open and empty.
class DecoTest : public ItemsTest {
protected:
    DecoTest() {
        // The controller already registered is taken away before the templates are made. island()
        // asks for Instance() on each call, so from then on it works with the one found
        // afterwards.
        DecoObjectController::Instance()->object().remove(DecoObjectController::Instance());
        for (const char* name : {"world-camera", "actor-world", "decorations"})
            Asset<Template>::find(name)->make(world);
        Object& more = Object::make("more", world);
        more.add<DecoModeController>(), more.add<DecoMakingDataController>();
        more.add<HealingPointController>(), more.add<TravelerInviteController>();
        CameraManager::Instance()->ChangeCamera(CameraStateType::DecoMode);
        saved().DecoObjectInventory.level = 1;
        island().Init();
        anvil().Init();
        navigation().finish();
        // Tests begin in decoration mode, so what stands is put away and loaded again for editing.
        island().ReturnDecoObject();
        island().LoadDecoModeDecoObject();
    }
    // The navigation is not owned by this fixture, so what it holds would otherwise carry over
    // into the next test.
    ~DecoTest() override { navigation().clear(); }

    static DecoObjectController& island() { return *DecoObjectController::Instance(); }
    static DecoMakingDataController& anvil() { return *DecoMakingDataController::Instance(); }
    static DecoDataInfo& saved() { return *DecoDataInfo::Instance(); }
    static DecoObjectElement& selected() { return *island().SelectDecoElement(); }
    // The ray falls straight down from 10 above the ground. Offsets count from the middle and not
    // from where the thing is, so calls do not add up: after (2, 2), a call with (1, 0) leads to x
    // = -33.
    static void moveBy(float x, float z) { island().CheckDecoRaycast({middle + Vec3{x, 10, z}, {0, -1, 0}}, false); }
    // The copies go into the bag unbuilt, and one becomes the selected thing that moveBy and the
    // UpdateSelect calls act on.
    static void takeUp(int id, int copies = 1) {
        island().AddDecoObject(id, copies, false);
        island().TakeUp(id);
    }
};

} // namespace

TEST_F(DecoTest, CopiesBeyondTheLimitArePaidInGoldOrLeftToTheCaller) {
    const BigInteger before = money().GetTotalLocalGold();
    // There is room for 10 copies. Of 12, 2 are returned as left over, and nothing is paid because
    // the last argument is false.
    EXPECT_EQ(island().AddDecoObject(bench, 12, false), 2);
    EXPECT_EQ(money().GetTotalLocalGold(), before);
    // No room is left, so all 3 copies turn into gold, each worth 120 seconds of income. The
    // result still counts them.
    EXPECT_EQ(island().AddDecoObject(bench, 3, true), 3);
    EXPECT_EQ(money().GetTotalLocalGold(), before + money().GetGoldPerSecond() * 120 * 3);
    EXPECT_EQ(saved().DecoObjectInventory.listObject.size(), 10u);
}

TEST_F(DecoTest, ABoxTellsOfGoldThatWasPaid) {
    const DefsValue::RewardInfo one = DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Deco, bench, 1);
    for (int copy = 1; copy <= 11; copy++) {
        // The reward is given inside the callback. Ten copies fit, so the gold stays 0 until the
        // eleventh.
        const auto drawn = DefsFunc::GetDrawnReward(one, [&] { return DefsFunc::GetReward(one, true); });
        EXPECT_EQ(drawn.goldInstead, copy <= 10 ? 0 : money().GetGoldPerSecond() * 120) << copy;
    }
}

TEST_F(DecoTest, CopiesLineUpBesideEachOther) {
    takeUp(fence, 3);
    moveBy(-3, 0);
    // Building one copy takes up the next, 2.01 to the side: x is -37, then -34.99, then -32.98.
    // After the third none is left to take up.
    for (int i = 0; i < 3; i++) island().UpdateSelectObjectBuild(0);
    auto built = island().DecoObjectInventory().Built();
    ASSERT_EQ(built.size(), 3u);
    for (size_t i = 0; i < 3; i++) EXPECT_NEAR(built[i]->Position().x, middle.x - 3 + 2.01f * float(i), 0.001f);
    EXPECT_EQ(&selected(), built.back().get()) << "the last one stays selected";
}

TEST_F(DecoTest, SaysAtOnceWhetherAThingFits) {
    // This overload builds at once and takes an area, a place and a rotation. The one ending in a
    // bool takes a number of copies and puts them into the bag.
    island().AddDecoObject(teaTable, 0, middle, 0);
    struct Case {
        int id;
        float x, rotation;
        bool fits;
        const char* why;
    };
    for (Case one : {Case{bench, 1.2f, 0, false, "reaches into the table"},
                     {bench, 1.2f, 90, true, "is turned away"},
                     {bench, 5.6f, 0, false, "hangs over the edge"},
                     {rug, 0, 0, true, "lies below"},
                     {candle, 0, 0, true, "stands on top"}}) {
        takeUp(one.id);
        moveBy(one.x, 0);
        island().UpdateSelectObjectRotation(one.rotation);
        EXPECT_EQ(selected().IsBuildAble(), one.fits) << one.why;
        EXPECT_NEAR(selected().Edited().position.y, middle.y + (one.id == candle ? 0.62f : 0), 0.05f) << one.why;
        // Building what does not fit must change nothing. The count of 1 at the end, the table
        // alone, depends on it.
        if (!one.fits) island().UpdateSelectObjectBuild(0);
        // Letting go removes the unconfirmed thing, so it cannot stand in the way of the next
        // case.
        island().UnSelectDecoObject(true);
    }
    EXPECT_EQ(island().CurrentBuildCount(), 1);
}

TEST_F(DecoTest, TheGroundIsMarkedUntilAThingLiesThere) {
    const Object& mark = *world->find("_decoObjectProjector");
    takeUp(planks);
    EXPECT_TRUE(mark.shown());
    island().UpdateSelectObjectBuild(0);
    EXPECT_FALSE(mark.shown()) << "it would be painted over the planks";
    for (bool turns : {true, false}) {
        // Turning and moving both leave the planks unconfirmed, which brings the mark back until
        // the change is applied.
        turns ? island().UpdateSelectObjectRotation(90) : moveBy(1, 0);
        EXPECT_TRUE(mark.shown()) << turns;
        island().ApplySelectObjectData(0);
        EXPECT_FALSE(mark.shown()) << turns;
    }
}

TEST_F(DecoTest, ABridgeSpansAPondButNoHouse) {
    for (int below : {pond, cottage}) {
        takeUp(below);
        moveBy(0, 0);
        island().UpdateSelectObjectBuild(0);
        takeUp(footbridge);
        moveBy(0, 0);
        EXPECT_EQ(selected().IsBuildAble(), below == pond) << below;
        // Area 0 is emptied so that the cottage does not meet the pond and bridge of the first
        // round.
        island().UnBuildAllAreaObject(0, false);
    }
}

TEST_F(DecoTest, APathThroughAPondStaysInSightAndReach) {
    takeUp(pond);
    moveBy(0, 0);
    island().UpdateSelectObjectBuild(0);
    const Object& water = *selected().Object()->object().find("water");
    for (int path : {flagstones, planks, rug}) {
        takeUp(path);
        moveBy(0, 0);
        island().UpdateSelectObjectBuild(0);
        const DecoObjectElement& laid = selected();
        // Let go first, so that the selection checked below comes from what the ray hits and not
        // from building.
        island().UnSelectDecoObject(true);
        EXPECT_GT(laid.Position().y + laid.Object()->height, water.transform().position().y) << path;
        // Only colliders on the decoration layer count. The ray comes from above and has to meet
        // the path before the pond, or a tap would select the pond.
        auto touched = physics().castRay({middle + Vec3{0, 9, 0}, {0, -1, 0}}, 20, layerBit(layerNamed("DecoObject")));
        ASSERT_TRUE(touched);
        island().SelectDecoObject(touched->collider->object());
        EXPECT_EQ(&selected(), &laid) << path;
        island().UpdateSelectObjectUnBuild();
    }
}

TEST_F(DecoTest, PathsThatCrossLieOnEachOther) {
    takeUp(planks, 3);
    for (float turn : {0, 90, 30}) {
        // The next copy is taken up beside the last one, so it has to be brought back to the
        // middle before it can cross the others.
        moveBy(0, 0);
        island().UpdateSelectObjectRotation(turn);
        island().UpdateSelectObjectBuild(0);
    }
    auto heightsAre = [](std::vector<float> heights) {
        const auto built = island().DecoObjectInventory().Built();
        ASSERT_EQ(built.size(), heights.size());
        for (size_t i = 0; i < heights.size(); i++)
            EXPECT_NEAR(built[i]->Position().y - built[0]->Position().y, heights[i], 0.001f) << i;
    };
    heightsAre({0, 0.05f, 0.1f});
    // The third plank is still selected. When its height is worked out again it must not count
    // itself as something to lie on, or it would rise from 0.1 to 0.15.
    island().UpdateSelectObjectRotation(60);
    island().ApplySelectObjectData(0);
    heightsAre({0, 0.05f, 0.1f}); // however often it is turned
}

TEST_F(DecoTest, WhatIsNotConfirmedGoesBackToWhereItStood) {
    island().AddDecoObject(bench, 0, middle, 30);
    DecoObjectElement& standing = *island().DecoObjectInventory().Built().front();
    island().SelectDecoObject(standing);
    moveBy(2, 2);
    // This ray meets nothing, so the place from the move before it remains.
    moveBy(40, 0);
    EXPECT_NEAR(standing.Object()->transform().position().x, middle.x + 2, 0.001f) << "there is no ground out there";
    island().UnSelectDecoObject(true);
    EXPECT_EQ(standing.Object()->transform().position(), middle);
}

TEST_F(DecoTest, WhatStandsOnATableGoesAlongAndComesDownWithoutIt) {
    constexpr Vec3 aside{0.2f, 0, 0};
    island().AddDecoObject(teaTable, 0, middle, 0);
    island().AddDecoObject(candle, 0, middle + aside + Vec3{0, 0.62f, 0}, 170);
    auto built = island().DecoObjectInventory().Built();
    DecoObjectElement &table = *built[0], &light = *built[1];
    // Compares where the body is in the world, so it also works for moves that are not confirmed
    // yet.
    auto expectAt = [&](Vec3 place, const char* why) {
        EXPECT_LT(length(light.Object()->transform().position() - place), 0.05f) << why;
    };
    island().SelectDecoObject(table);
    moveBy(2, 1);
    expectAt(middle + aside + Vec3{2, 0.62f, 1}, "while it is moved");
    island().UnSelectDecoObject(true);
    expectAt(middle + aside + Vec3{0, 0.62f, 0}, "as nothing was confirmed");

    island().SelectDecoObject(table);
    moveBy(2, 1);
    island().UpdateSelectObjectRotation(90);
    island().ApplySelectObjectData(0);
    // The quarter turn takes the candle's offset from 0.2 in x to -0.2 in z. With the table moved
    // by 1, its z is 0.8.
    expectAt(middle + Vec3{2, 0.62f, 0.8f}, "turned with it");
    // 170 + 90 = 260, which is kept as -100.
    EXPECT_NEAR(saved().DecoObjectInventory.listObject[1].rot, -100, 0.01f) << "which the slider can show";
    // The preset names only the candle, index 1, with the height it has while standing on the
    // table.
    saved().SaveDecoPresetServerData(0, {.decos = {1},
                                         .areaIds = {0},
                                         .pos = {{light.Position().x, light.Position().y, light.Position().z}},
                                         .rot = {0}});

    island().UpdateSelectObjectUnBuild();
    expectAt(middle + Vec3{2, 0, 0.8f}, "on the ground");
    // The stored height is 0.62 above the ground, but no table comes with it, so applying the
    // preset has to bring the candle down.
    island().ApplyDecoPresetData(0);
    expectAt(middle + Vec3{2, 0, 0.8f}, "an arrangement without its table");
}

TEST_F(DecoTest, NobodySitsWhereAnotherDecorationStands) {
    island().AddDecoObject(rug, 0, middle, 0);
    island().AddDecoObject(teaTable, 0, middle, 0);
    island().AddDecoObject(bench, 0, middle + Vec3{1.2f, 0, 0}, 90);
    auto seatsOf = [&](int id) {
        return world->find("Deco_" + std::to_string(id))->findAll<ActionSpot>(Hidden::Skip).size();
    };
    // Seats are judged on the island as it is loaded for home, so everything is put away and
    // loaded afresh before counting.
    auto open = [] {
        island().ReturnDecoObject();
        island().LoadHomeDecoObject(false);
    };
    open();
    EXPECT_EQ(seatsOf(rug), 0) << "it lies below the table";
    EXPECT_EQ(seatsOf(teaTable), 2) << "of three, one of them a special guest's";
    EXPECT_EQ(seatsOf(bench), 2);

    // By itself the rug has its seat, which shows that the table was what closed it above.
    island().UnBuildAllAreaObject(0, false);
    island().AddDecoObject(rug, 0, middle, 0);
    open();
    EXPECT_EQ(seatsOf(rug), 1);
}

TEST_F(DecoTest, ATreeOfThePlayerFadesBeforeAGuestWhoUsesSomethingElse) {
    constexpr int tree = 20, faceBoard = 201;
    // The line runs from a point 4.2 above and 9 in front of the guest to the guest. Between
    // returns what stands in its way.
    auto hidesGuest = [](Vec3 place) {
        const Vec3 guest = middle + place;
        return !ClearView::Between(guest + Vec3{0, 4.2f, -9}, guest).empty();
    };
    island().AddDecoObject(tree, 0, middle, 0);
    EXPECT_TRUE(hidesGuest({0, 0, 2.5f}));
    EXPECT_TRUE(hidesGuest({0, 0, 0.8f})) << "in a chair right behind it";
    island().UnBuildAllAreaObject(0, false);
    island().AddDecoObject(faceBoard, 0, middle, 0);
    EXPECT_FALSE(hidesGuest({0.42f, 0.12f, 0.2f})) << "who looks through its hole";
}

TEST_F(DecoTest, WhatLeavesNoRoomIsSeenAndNoPathFadesBeforeTheDoor) {
    Object::make("view", world).add<ClearView>();
    // The wait gives a fade time to run before the alpha is read. Index 0 is the only thing built,
    // as the candle further down is merely held.
    auto clarity = [] {
        wait(120);
        const DecoObjectElement& first = *island().DecoObjectInventory().Built().at(0);
        return first.Object()->object().find<MeshRenderer>()->material().color.a;
    };
    Object& door = Object::make("door", world);
    door.transform().setPosition(middle);
    constexpr Vec3 uphill{0, 0.2f, -1};
    island().AddDecoObject(planks, 0, middle + uphill, 0);
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    view.StartTargetView(TargetViewTargetType::LandMark, door, {});
    EXPECT_EQ(clarity(), 1);
    view.StopTargetView();

    island().UnBuildAllAreaObject(0, false);
    island().AddDecoObject(cottage, 0, middle, 0);
    takeUp(candle);
    moveBy(0, 1);
    EXPECT_FALSE(selected().IsBuildAble());
    // The cottage is what refuses the candle. It fades, but only to about 0.4, so the player can
    // still see what is in the way.
    EXPECT_NEAR(clarity(), 0.4f, 0.1f);
}

TEST_F(DecoTest, ABrokenPresetBuildsWhatItCanAndNothingTwice) {
    island().AddDecoObject(bench, 1, middle, 0);
    island().AddDecoObject(fence, 3, false);
    // Index 0 is the bench, 1 to 3 are the fences. In order: the bench is built, its repeat is
    // skipped, 999 does not exist, fence 1 has no valid x, fence 2 is built, and fence 3 has
    // neither place nor rotation. That makes 2.
    DataObject::LocalDecoPresetData preset{
        .theme = 77, .decos = {0, 0, 999, 1, 2, 3}, .areaIds = {0}, .rot = {0, 0, 0, 0, 0}};
    for (float x : {-34.f, -35.f, -34.f, std::nanf(""), -32.f}) preset.pos.push_back({x, 9.67f, 8});
    saved().SaveDecoPresetServerData(0, preset);
    island().ApplyDecoPresetData(0);
    EXPECT_EQ(island().AreaBuildCount(0), 2);
    // The bench stood in area 1, and the preset moved it to area 0 instead of building it a second
    // time.
    EXPECT_EQ(island().AreaBuildCount(1), 0);
    EXPECT_EQ(island().object().findAll<DecoObject>(Hidden::Skip).size(), 2u);
    EXPECT_EQ(island().EquippedTheme(), 1);
}

TEST_F(DecoTest, APresetThatTheServerHasYetToGetStays) {
    island().AddDecoObject(bench, 0, middle, 89.9f);
    // Marks the presets as changed here and not yet sent, which has to keep the slot from being
    // dropped when decoration mode starts.
    SavedParts::Instance().ChangePart(WAS::ServerAPI::DECO_INSERT_PRESET);
    saved().SaveDecoPresetServerData(0, {.name = "Pim", .decos = {0}, .pos = {{}}, .rot = {89}});
    island().StartDecoMode();
    wait(120);
    EXPECT_TRUE(island().IsPresetSaved(0));
    EXPECT_EQ(saved().DecoPresetList.slots[0].name, "Pim");
}

TEST_F(DecoTest, APresetThatTheDeviceLacksDoesNotClearTheIsland) {
    island().AddDecoObject(bench, 0, middle, 0);
    // The inventory says slot 0 is filled, but the device has no arrangement for it. Treated as an
    // empty one, it would take the bench away.
    saved().DecoObjectInventory.savePreset[0] = 1;
    island().ApplyDecoPresetData(0);
    EXPECT_EQ(island().CurrentBuildCount(), 1);
}

TEST_F(DecoTest, ASpecialGuestLeavesWithWhatItCameFor) {
    island().AddDecoObject(lantern, 0, middle, 0);
    saved().SaveDecoInviteTravelerData(itsGuest);
    // The lantern stands in area 0, so emptying area 1 leaves the invitation alone.
    island().UnBuildAllAreaObject(1, false);
    EXPECT_TRUE(saved().IsInviteTraveler(itsGuest));
    island().UnBuildAllAreaObject(DecoObjectInventory::everywhere, false);
    EXPECT_FALSE(saved().IsInviteTraveler(itsGuest));
}

TEST_F(DecoTest, SellsOnlyWhatIsInTheBag) {
    island().AddDecoObject(bench, 0, middle, 0);
    island().AddDecoObject(bench, 2, false);
    // Two copies are in the bag and the third is built, so a third sale is refused.
    for (bool fits : {true, true, false}) EXPECT_EQ(island().AddSellItem(bench), fits);
    // The price is read before selling, since the first tap uses up the chosen items and the
    // second must pay nothing.
    const BigInteger expected = money().GetTotalLocalGold() + island().GetSellPrice();
    for (int tap = 0; tap < 2; tap++) island().SellDecoItem();
    EXPECT_EQ(money().GetTotalLocalGold(), expected);
    EXPECT_EQ(saved().DecoObjectInventory.listObject.size(), 1u);
    EXPECT_TRUE(island().CheckDecoObjectBuild(bench));
}

TEST_F(DecoTest, MakesOneThingAtATimeAndCountsTimeAway) {
    for (int recipe : {40001, 40004}) inventory().AddItem(recipe, 1, false);
    inventory().AddItem(10003, 8, false);
    // Starting takes 5 of the 8 materials, and while it runs the other recipe is refused.
    ASSERT_TRUE(anvil().GetMakingData(40004)->Start());
    EXPECT_STREQ(anvil().GetMakingData(40001)->Refusal(), "local_deco_already_production");
    EXPECT_EQ(inventory().GetItemCount(10003), 3);

    // Time passes without any Execute, as if the game were closed. Init and a single Execute then
    // have to find the work finished.
    pass(601);
    anvil().Init();
    anvil().Execute(0);
    DecoMakingHandler& log = *anvil().GetMakingData(40004);
    // Nothing is left to shorten, so finishing early is refused. The second Collect must not add
    // another copy.
    EXPECT_FALSE(log.FinishEarly(0));
    for (int tap = 0; tap < 2; tap++) log.Collect();
    EXPECT_EQ(island().GetDecoObjectCount(14), 1);
    EXPECT_EQ(saved().DecoMaking.makingTotalCount, 1);
    EXPECT_TRUE(anvil().IsPossibleMakingObject(bench));
}

TEST_F(DecoTest, DamagedDecorationsFollowTheServerThoughItLackedSomething) {
    island().AddDecoObject(bench, 1, false);
    const std::string serversCopy = saved().GetLocalStringData();
    wait();
    SavedParts::Instance().ChangePart(WAS::ServerAPI::DECO_UPDATE_INFO);
    // The stored JSON breaks off inside a key and cannot be read. The server's copy must then be
    // accepted although this device has a change marked as unsent.
    store().set(SaveBuckets::keyOf(saved().DECO_OBJECT), R"({"lastIdx":1,"lev)");
    saved().LoadDecoInfoInit();
    saved().SetLocalStringData(serversCopy);
    EXPECT_EQ(saved().DecoObjectInventory.listObject.size(), 1u);
}

TEST_F(DecoTest, AFriendsPlantAndLighthouseShowHowItIsThere) {
    constexpr int plant = 3, lighthouse = 186;
    auto shows = [&](int id, const char* state) {
        return world->find("Deco_" + std::to_string(id))->find("states")->find(state)->shown();
    };
    island().ReturnDecoObject();
    DataObject::LocalDecoObjectInventory friends;
    friends.level = 1;
    for (int id : {plant, lighthouse})
        friends.listObject.push_back({.idx = id, .id = id, .isBuild = true, .pos = {middle.x, middle.y, middle.z}});
    island().LoadFriendDecoObject(friends, false);
    DataObject::LocalHealingPointData healing;
    // A start a million seconds ahead keeps the plant from being ripe.
    healing.objectList.push_back(
        {.objectId = plant, .currentState = HealingPointState::InProduction, .startTime = now() + 1e6});
    HealingPointController::Instance()->LoadFriendHealingPoint(healing);
    EXPECT_TRUE(shows(plant, "Tall"));
    EXPECT_FALSE(shows(plant, "Ripe"));

    EXPECT_TRUE(shows(lighthouse, "Day"));
    MessageSender::Instance().DayTimeChange(true, lighthouse);
    EXPECT_TRUE(shows(lighthouse, "Night"));
    EXPECT_FALSE(shows(lighthouse, "Day"));
}

TEST_F(DecoTest, EveryRowHasABodyAndEveryCategorySix) {
    std::map<DecoObjectType, int> kinds;
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData()) {
        EXPECT_TRUE(DecoObjectController::GetDecoObjectOrigin(row->id)->prototype().get<DecoObject>()) << row->prefab;
        kinds[row->parts]++;
    }
    // A kind without rows is missing from the map. The index operator gives 0 for it, so it fails
    // here and is not passed over.
    for (int kind = 0; kind < int(DecoObjectType::Max); kind++) EXPECT_GE(kinds[DecoObjectType(kind)], 6) << kind;
}

TEST_F(DecoTest, EveryTreeWearsTheSnowOfTheIsland) {
    constexpr int firstSnow = 2;
    island().ChangeThemeIsland(firstSnow);
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData()) {
        if (row->parts != DecoObjectType::Type01) continue;
        Object& tree = DecoObjectController::GetDecoObjectOrigin(row->id)->make(world);
        tree.transform().setPosition(middle);
        auto leaves = [&] { return tree.find("shape")->get<MeshRenderer>()->material().color; };
        // Read before any frame has passed. The tree takes on the island's colour only afterwards,
        // hence the wait.
        const auto inSummer = leaves();
        wait(1);
        EXPECT_NE(leaves(), inSummer) << row->prefab;
    }
}

TEST_F(DecoTest, NoModelReachesFarBeyondItsFootprint) {
    constexpr float overhang = 0.75f; // of crowns, roofs and ropes
    for (const CSVData::DecoObjectData* row : CSVDataManager::Instance().DecoObjectData()) {
        const DecoObject& body = DecoObjectController::GetDecoObjectOrigin(row->id)->make<DecoObject>(world);
        for (const auto& part : body.object().findAll<MeshRenderer>(Hidden::Skip)) {
            const Bounds& seen = part->bounds();
            // A model need not be centred, so the larger side counts: from -1.2 to 0.8 it reaches
            // 1.2. The y of this Vec2 holds z.
            const Vec2 reach{std::max(-seen.min.x, seen.max.x), std::max(-seen.min.z, seen.max.z)};
            EXPECT_LT(reach.x, body.size.x / 2 + overhang) << row->prefab;
            EXPECT_LT(reach.y, body.size.y / 2 + overhang) << row->prefab;
        }
    }
}
