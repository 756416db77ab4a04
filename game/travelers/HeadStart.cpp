/*
 * Fills a game with travelers up to a chosen stage, free of charge, and makes them happy. The
 * invitations have to come first, for giveGifts walks through the travelers that are already in
 * travelerDic.
 */
#include "game/framework/developer/HeadStart.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/InventoryController.h"
#include "game/travelers/Letters.h"
#include "game/travelers/TravelerController.h"

/// By the order of the table, so that a script finds the same ones each time.
static void inviteWhoMayCome(HeadStart::Stage stage) {
    using enum DefsValue::E_TravelerGrade;
    // The stage is the index, so each of these needs one entry for every stage.
    const int room[] = {2, 14, 30, 99}, epics[] = {0, 0, 1, 3}, vips[] = {0, 0, 1, 2};
    TravelerController& travelers = *TravelerController::Instance();
    CSVDataManager& tables = CSVDataManager::Instance();
    for (int i = 0; i < vips[int(stage)]; i++)
        travelers.InviteVipTravler(*tables.GetTravelers(Vip).at(size_t(i)), false, true);
    for (int i = 0; i < epics[int(stage)]; i++)
        travelers.InviteNormalTravelerFree(tables.GetTravelers(Epic).at(size_t(i))->id);
    for (auto row : tables.GetTravelers(Normal))
        if (travelers.NormalTravelerCount() < room[int(stage)] && travelers.CanInviteNormalTravelerByArea() &&
            travelers.IsInviteConditionMet(*row))
            travelers.InviteNormalTravelerFree(row->id);
}

/// Those who came early are the happiest. All their letters are read.
static void giveGifts(HeadStart::Stage stage) {
    constexpr int acorn = 10001;
    const int highest[] = {0, 2, 5, 7};
    int place = 0;
    for (const auto& [id, actor] : TravelerController::Instance()->travelerDic) {
        HappinessLevel& happiness = actor->HappinessLevel();
        // Every six travelers the goal drops by one: where the highest is 5, the first six aim for
        // level 5 and the next six for 4. A goal below 1 means no gifts.
        for (int level = 1, last = highest[int(stage)] - place++ / 6; level <= last; level++) {
            // One acorn for each missing point, which is enough as long as an acorn gives at least
            // one.
            const int acorns = happiness.GetRemainExp();
            InventoryController::Instance()->AddMaterialItem(acorn, acorns, false);
            happiness.GiftMaterial(acorn, acorns);
            // A traveler that starts at level 0 has just reached this level, so its letter is no
            // longer locked.
            Letters::open(*actor, level);
        }
    }
}

void HeadStart::travelers(Stage stage) {
    inviteWhoMayCome(stage);
    giveGifts(stage);
}
