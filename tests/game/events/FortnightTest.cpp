/*
 * Simulates many players of an event and checks after how many visits the usual one reaches a
 * prize. Each test hands usualVisits a function that plays one visit and tells whether the goal is
 * reached. All players share one running event, so what one leaves behind has to be cleared before
 * the next: usualVisits clears the main material and the taken rewards, and the tests reset
 * whatever else they use at visit 1. The limits are in visits, two of which make a day.
 */
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/EventBingoSlotData.h"
#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventQuestData.h"
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "tests/game/events/EventsTest.h"

/// Players who come twice a day and have a little luck. The last reward is to come late in the fortnight, but to come,
/// and who comes each evening has those in the middle.
class FortnightTest : public EventsTest {
protected:
    static constexpr int visits = 28, evenings = 14, players = 60;

    /// The visits after which half of the players have what `play` goes for; it is told the number of each visit.
    int usualVisits(int eventId, const std::function<bool(int visit)>& play) {
        start(eventId, 14 * 86400);
        std::vector<int> needed;
        for (int seed = 1; seed <= players; seed++) {
            dice().reseed(uint64_t(seed));
            // Taking away exactly what is there brings the count to zero.
            Events::changeItem(events().GetEventMainMaterialId(eventId), -Events::materialOf(eventId));
            Events::running(eventId)->rewardGetInfoList.clear();
            // The loop gives up after 56 visits, so a player who never gets there counts as 57 and
            // still takes a place in the order.
            int visit = 1;
            while (visit <= 2 * visits && !play(visit)) visit++;
            needed.push_back(visit);
        }
        std::ranges::sort(needed);
        // With 60 players this is the 31st in order, the upper of the two in the middle.
        return needed[players / 2];
    }
    static bool happens(float chance) { return dice().range(0.f, 1.f) < chance; }
};

TEST_F(FortnightTest, TheSailIsDoneInItsLastDays) {
    auto boxes = Events::tables().GetEventBingoProgressRewardDatas(8);
    auto visitsFor = [&](int points) {
        int deals = 0;
        return usualVisits(8, [&](int visit) {
            auto& grid = Events::running(8)->bingoLineChecker;
            int open = 0;
            for (auto& row : grid) open += int(std::ranges::count(row, 0));
            // Deals new quests at the first visit, when at most three cells are open, or at the
            // third visit since the last deal. After a deal at visit 1 the count is 1 at visit 2,
            // 2 at visit 3, and visit 4 deals again. Visit 1 also resets the count for the next
            // player.
            if (visit == 1 || open <= 3 || ++deals == 3) {
                events().SetNewEventBingoQuest(8, 16, true, true);
                deals = 0;
            }
            for (int cell = 0; cell < 16; cell++) {
                // Cells are counted from 0, but the table's slots from 1.
                auto slot = Events::tables().GetEventBingoSlotData(8, cell + 1);
                if (happens(slot->grade == Event_Grade_Type::Common ? 0.55f : 0.3f))
                    events().UpdateEventBingoPieceState(8, cell, BingoRules::clearedCell);
            }
            return Events::materialOf(8) >= points;
        });
    };
    EXPECT_LE(visitsFor(boxes.front()->need_point), 6);
    // The last box of the first half: of eight boxes, the fourth.
    EXPECT_LE(visitsFor(boxes[boxes.size() / 2 - 1]->need_point), evenings);
    int last = visitsFor(boxes.back()->need_point);
    EXPECT_GE(last, 18);
    EXPECT_LE(last, visits);
}

TEST_F(FortnightTest, TheFairSellsOutForThoseWhoWatchAds) {
    auto goods = Events::tables().GetShootingStarZodiacRewardDatas(20);
    int all = 0;
    // A negative count adds nothing, where it would otherwise lower the sum.
    for (auto* star : goods) all += star->condition_value * std::max(star->can_get_count, 0);
    auto priceOf = [&](Event_Reward_Type type) { // with what must be bought before it
        int stamps = 0;
        int next = (*std::ranges::find_if(goods, [&](auto* star) { return star->reward_type == type; }))->star_idx;
        // Follows the first required star back until one needs none. A star for 30 that needs one
        // for 20, which needs one for 10, costs 60 in all.
        while (next > 0) {
            auto* star = *std::ranges::find_if(goods, [&](auto* star) { return star->star_idx == next; });
            stamps += star->condition_value;
            next = star->need_prev_star_idx.empty() ? 0 : star->need_prev_star_idx.front();
        }
        return stamps;
    };
    auto visitsFor = [&](int stamps, int ads) {
        return usualVisits(20, [&](int visit) {
            lookIn(20);
            // Only odd visits watch ads, which makes it once a day.
            if (visit % 2) Events::changeItem(90201, ads * Events::running(20)->constantData->add_value_by_ad1);
            return Events::materialOf(20) >= stamps;
        });
    };
    EXPECT_LE(visitsFor(priceOf(Event_Reward_Type::TravelerTicket), 0), visits - 4);
    EXPECT_LE(visitsFor(priceOf(Event_Reward_Type::Deco), 0), evenings);
    EXPECT_GE(visitsFor(all, 3), 18);
    EXPECT_LE(visitsFor(all, 3), visits);
}

TEST_F(FortnightTest, TheSoupIsReadyForItsGuestInTheSecondWeek) {
    auto recipes = Events::tables().GetEventCraftDatas(23);
    auto& guest = **std::ranges::find(recipes, CraftType::Type_Traveler, &CSVData::EventMagicPotCraftData::craft_type);
    // The main material is cleared for each player already, but crafts and ingredients are not,
    // and with those of the player before the guest would come too early.
    auto forget = [&] {
        Events::controller().GetEventLocalData(23)->eventCraftInfoList = {};
        for (auto* recipe : recipes)
            for (auto need : MagicPotRules::IngredientsOf(*recipe))
                Events::changeItem(need.itemId, -InventoryController::Instance()->GetItemCount(need.itemId));
    };
    // Makes only the accessories that other recipes ask for, and only when all ingredients are
    // there. The ingredients are taken and the result is added by hand around DoEventCraft.
    auto craft = [&](const CSVData::EventMagicPotCraftData& recipe) {
        if (recipe.craft_type != CraftType::Type_Accessory_Target) return;
        if (!MagicPotRules::CanCraft(recipe) || !MagicPotRules::HasIngredients(recipe)) return;
        for (auto need : MagicPotRules::IngredientsOf(recipe)) Events::changeItem(need.itemId, -need.amount);
        events().DoEventCraft(23, recipe.id);
        Events::changeItem(recipe.result_item_id, recipe.result_item_amount);
    };
    int needed = usualVisits(23, [&](int visit) {
        if (visit == 1) forget();
        lookIn(23);
        for (int find : {10001, 10002, 10003, 10007, 10015}) Events::changeItem(find, 3); // and cooks with the rest
        // Spends all it can on draws. The loop ends because the fee is taken from the very
        // material it counts.
        while (Events::materialOf(23) >= Events::running(23)->constantData->base_fee) {
            Events::changeItem(90231, -int(Events::running(23)->constantData->base_fee));
            auto hand = events().SelectMagicPotEventReward(23, 3, 2);
            auto card = std::ranges::find(hand, true, &DefsValue::EventRewardInfo::isReal);
            events().GetEventReward(23, *card, E_GetItemPrice::Event, 23, true, true);
        }
        // Each recipe is tried once a visit in table order, so something made early can go into a
        // later one at the same visit.
        for (auto* recipe : recipes) craft(*recipe);
        // The goal is to hold the guest's ingredients; the guest itself is not made here.
        return MagicPotRules::HasIngredients(guest);
    });
    EXPECT_GE(needed, 14);
    EXPECT_LE(needed, visits - 4);
}
