/*
 * Checks the roster as a whole: who is in it after loading, what guests add and take away again,
 * who carries hearts, and how rest, visits, costumes and the island change it. A test starts with
 * chosen travelers, acts through the controller, and compares actors, saved records and bonuses.
 * Some changes show only after frames have run, hence the short waits. References to actors become
 * empty when the actor is destroyed, which several tests use to tell a new actor from a kept one.
 */
#include "tests/game/travelers/RosterTest.h"

#include "engine/nav/Navigation.h"
#include "engine/render/MeshRenderer.h"
#include "game/actors/models/PreviewActor.h"
#include "game/data/tables/HeartProductData.h"
#include "game/travelers/TravelerTexts.h"

// Keeps the order of the roster, so the comparisons below check the order as well as the members.
static std::vector<int> idsOf(const Roster& roster) {
    std::vector<int> ids;
    for (const auto& [id, actor] : roster) ids.push_back(id);
    return ids;
}

TEST_F(RosterTest, StartsWithPassiveSkillsAndWithoutWhomItDoesNotKnow) {
    // No table row has this id: the roster leaves it out, but the player's save must keep it.
    player.Traveler.Travelers.push_back({.id = 4999});
    player.SaveLocalTravelerData(2, row(2)).isHide = true;
    startWith({5001, 10001, 10003});
    EXPECT_EQ(idsOf(travelers.travelerDic), (std::vector{10003, 1, 2, 5001, 10001}));
    EXPECT_TRUE(player.IsHaveTraveler(4999)) << "a later version still has it";
    // Five are in the roster, but traveler 1 is not counted as a guest. Without 5001 and the
    // special ones, only 2 is ordinary.
    EXPECT_EQ(travelers.TotalTravelerCount(), 4);
    EXPECT_EQ(travelers.OnlyNormalTravelerCount(), 1);
    EXPECT_GT(SkillController::ValueOf(Effect::Increase_Happy_Point), 1);
    wait(0.1f);
    EXPECT_FALSE(travelers.GetActor(2)->object().shown());

    // The passive skill came with this guest, so its value must fall back to 1 when the guest
    // goes.
    travelers.RemoveTraveler(10003);
    EXPECT_EQ(travelers.VipTravelerCount(), 1);
    EXPECT_EQ(SkillController::ValueOf(Effect::Increase_Happy_Point), 1);
    EXPECT_FALSE(player.IsHaveTraveler(10003));
}

TEST_F(RosterTest, WhatAGuestBringsEndsWhenItLeaves) {
    startWith({2, 3, 4, 5});
    money.HeartFactory.Init();
    // Counts the rows of the heart table that have a unit at work just now.
    auto heartsAtATime = [&] {
        int count = 0;
        for (auto* row : CSVDataManager::Instance().HeartProductData())
            count += bool(money.HeartFactory.GetProductUnit(row->id));
        return count;
    };
    const int before = heartsAtATime();
    const double bonus = travelers.GetTravelVisitGoldBonus();
    for (int id : {6, 7, 8, 9, 11}) travelers.InviteNormalTravelerFree(id);
    // The guest has a seat on the island too, and leaving the roster has to free it.
    TravelerInviteController::Instance()->AddInviteTraveler(6);
    EXPECT_GT(heartsAtATime(), before);
    EXPECT_GT(travelers.GetTravelVisitGoldBonus(), bonus);
    for (int id : {6, 7, 8, 9, 11}) travelers.RemoveTraveler(id);
    EXPECT_EQ(heartsAtATime(), before);
    EXPECT_EQ(travelers.GetTravelVisitGoldBonus(), bonus);
    EXPECT_FALSE(TravelerInviteController::Instance()->IsInviteTraveler(6)) << "its seat is free";
}

TEST_F(RosterTest, OnlyOrdinaryTravelersCarryHeartsAndEachOnlyOne) {
    startWith({2, 5001, 10001});
    std::vector<Ref<Object>> busy{&travelers.GetActor(1)->object()};
    EXPECT_EQ(travelers.GetEmptyTraveler(busy), travelers.GetActor(2));
    // 5001 and 10001 are still free, yet nobody is found: once both ordinary travelers are busy,
    // nobody else may carry a heart.
    busy.push_back(&travelers.GetActor(2)->object());
    EXPECT_FALSE(travelers.GetEmptyTraveler(busy));
}

TEST_F(RosterTest, RestAndDecoratingCostNoHearts) {
    startWith({2, 3, 5001});
    constants.heart_product_auto_collecting_rate = 1;
    money.CalcBaseHeartProduct();
    auto heartsOfTenMinutes = [&] {
        const BigInteger before = money.GetTotalHeart();
        // Ten minutes in steps of a second, without frames, so nobody taps an icon meanwhile.
        for (int second = 0; second < 600; second++) money.HeartFactory.Execute(1);
        return money.GetTotalHeart() - before;
    };
    money.HeartFactory.Init();
    EXPECT_EQ(heartsOfTenMinutes(), 0) << "hearts over travelers are collected by their icons";
    // These three are the ordinary travelers. When they rest, no one is left to carry an icon;
    // 5001 doesn't, so the hearts have to be collected without one.
    for (int id : {1, 2, 3}) travelers.SetHidden(id, true);
    EXPECT_GT(heartsOfTenMinutes(), 0);
    for (int id : {1, 2, 3}) travelers.SetHidden(id, false);
    travelers.ReturnTraveler();
    EXPECT_GT(heartsOfTenMinutes(), 0);
}

TEST_F(RosterTest, AVisitChangesNothingOfThePlayersOwn) {
    startWith({13, 10003});
    record(13).hlv = 2;
    const auto dog = travelers.GetActor(13), fox = travelers.GetActor(1);
    const double bonus = travelers.GetHappinessBonus();

    travelers.ReturnTraveler();
    // The friend's 13 has another level than the player's own, 14 is listed twice and 4999 is
    // unknown. Only one 13 and one 14 may appear, and neither may touch the player's bonus.
    travelers.LoadFriendTraveler(false, {.Travelers = {{.id = 13, .hlv = 7}, {.id = 14}, {.id = 14}, {.id = 4999}}});
    wait(0.1f);
    EXPECT_EQ(idsOf(travelers.travelerDic), (std::vector{13, 14}));
    EXPECT_FALSE(travelers.GetEmptyTraveler({}));
    EXPECT_EQ(travelers.GetHappinessBonus(), bonus);
    travelers.InviteNormalTravelerFree(15); // a reward, while the player is away

    travelers.ReturnTraveler();
    travelers.LoadHomeTraveler();
    // The guest invited during the visit is home as well, while the friend's 14 is gone.
    EXPECT_EQ(idsOf(travelers.travelerDic), (std::vector{10003, 1, 13, 15}));
    EXPECT_EQ(travelers.TotalTravelerCount(), 3);
    EXPECT_EQ(travelers.GetActor(13), dog);
    // The same actor served both homes, so it must be tied to the player's own record again, with
    // level 2 instead of 7.
    EXPECT_EQ(dog->LocalData->hlv, 2);
    EXPECT_FALSE(fox) << "who has costumes is made anew";
    EXPECT_GT(SkillController::ValueOf(Effect::Increase_Happy_Point), 1);

    travelers.InviteNormalTravelerFree(14); // its actor was the friend's
    items.AddMaterialItem(10001, 5, false);
    travelers.GetActor(14)->HappinessLevel().GiftMaterial(10001, 5);
    EXPECT_EQ(record(14).hexp, 6) << "five points, and the doctor's share";
}

TEST_F(RosterTest, ACostumeIsANewActorInThePlaceOfTheOld) {
    startWith({2});
    TravelerInviteController& island = *TravelerInviteController::Instance();
    // A seat on the island means that two rosters hold this actor, and both must get the new one.
    island.AddInviteTraveler(1);
    const auto before = travelers.GetActor(1);
    // Adds up the vertices of all meshes below the actor, so parts of a costume show as a higher
    // number.
    auto corners = [](const Component& actor) {
        size_t count = 0;
        for (auto mesh : actor.object().findAll<MeshRenderer>()) count += mesh->mesh()->data().vertices.size();
        return count;
    };
    const size_t plainCorners = corners(*before);
    before->transform().setPosition({3, 0, 4});
    // The costume is saved first, because the new actor is dressed from the record.
    player.SaveLocalTravelerChangeCostume(1, 50101);
    EXPECT_FALSE(travelers.ChangeTravelerByCostume(1, false));
    wait(0.1f);
    const auto after = travelers.GetActor(1);
    EXPECT_FALSE(before);
    EXPECT_EQ(after->transform().position(), (Vec3{3, 0, 4}));
    EXPECT_GT(corners(*after), plainCorners) << "it has a helmet and a lantern now";
    EXPECT_EQ(corners(travelers.MakeDressedModel(record(1), &world)), corners(*after));
    EXPECT_EQ(travelers.TotalTravelerCount(), 1);
    EXPECT_EQ(island.travelerDic.find(1), after);
}

TEST_F(RosterTest, WhoHasChangedGoesOnWhereverTheBoothIs) {
    testTemplate("booth-ground",
                 "<object><part><WalkableGround/><plane size='60 60'/></part><wander-area range='6'/></object>")
        ->make(&world);
    // The ground has to be known to the navigation before the travelers arrive and look for their
    // way.
    navigation().refresh();
    navigation().finish();
    startWith({2, 3});
    InteractiveObjectManager::Instance().PostInitialized();
    // Far outside the wander area's range of 6, so the change also happens away from where
    // travelers usually walk.
    const Vec3 far{20, 0, 0};
    travelers.GetActor(2)->transform().setPosition(far);
    travelers.ChangeTravelerByCostume(1, true);
    wait(1.5f);
    const Vec3 before = travelers.GetActor(1)->transform().position();
    travelers.ChangeTravelerByCostume(3, false);
    // A command of either kind is enough; only both lists being empty means that it does nothing.
    EXPECT_FALSE(travelers.GetActor(3)->MoveCommands().empty() && travelers.GetActor(3)->ActionCommands().empty())
        << "it stands like a statue";
    travelers.ChangeTravelerByCostume(2, true);
    EXPECT_LT(length(travelers.GetActor(1)->transform().position() - before), 0.1f);
    // Six seconds of frames, each checked, so that even a brief change in size while changing
    // clothes is caught.
    for (int frame = 0; frame < 300; frame++) {
        wait(0.02f);
        ASSERT_NEAR(travelers.GetActor(2)->transform().scale().y, 1, 0.01f) << "in frame " << frame;
    }
}

TEST_F(RosterTest, GuestsOfTheIslandCanNotRest) {
    startWith({2, 3});
    TravelerInviteController& island = *TravelerInviteController::Instance();
    island.SetGuests({2, 3});
    wait(0.1f);
    EXPECT_NE(UIManager::Instance().lobby.Wanted().parts, 0) << "without a door there is nothing to watch";
    EXPECT_FALSE(travelers.SetHidden(2, true));
    // Leaving the island's list is what lets 2 rest; the one who stays keeps its seat.
    island.SetGuests({3});
    EXPECT_TRUE(travelers.SetHidden(2, true));
    EXPECT_FALSE(travelers.GetActor(2)->object().shown());
    EXPECT_EQ(idsOf(island.travelerDic), std::vector{3});
}

TEST_F(RosterTest, NewGuestsComeThroughTheDoorWhileThePlayerWatches) {
    startWith({2, 3});
    testTemplate("island-door", "<object><island-gate group='99' to='99'/></object>")->make(&world);
    // The list's order decides who goes first: 3 is through the door after three seconds, and 2
    // only later.
    TravelerInviteController::Instance()->SetGuests({3, 2});
    auto isThere = [&](int id) { return travelers.GetActor(id)->CurNavGroupId() == 99; };
    wait(3);
    EXPECT_TRUE(isThere(3) && !isThere(2));
    wait(6.1f);
    EXPECT_TRUE(isThere(2) && UIManager::Instance().lobby.Wanted().parts == 0);
    // The lobby is still hidden when the second guest has arrived. Shortly after, it returns and
    // nothing holds the back key any more.
    wait(0.4f);
    EXPECT_TRUE(UIManager::Instance().lobby.Wanted().parts != 0 && !UIManager::Instance().backKeyHolders.any());
}

TEST_F(RosterTest, AGuestGreetsInAllItsWaysBeforeItRepeatsOne) {
    for (const CSVData::TravelerData* guest : CSVDataManager::Instance().TravelerData()) {
        // A set drops repeated keys, so five greetings leave five entries only if none came twice.
        std::set<std::string> said;
        for (int greeting = 0; greeting < 5; greeting++) said.insert(TravelerTexts::smallTalk(*guest).key());
        EXPECT_EQ(said.size(), 5u) << guest->prefab;
    }
}
