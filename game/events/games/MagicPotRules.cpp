/*
 * Deals a hand of real cards and decoys from the pot, and keeps the counts and conditions of the
 * recipes. A hand lives in the event's `rewardGetInfoList` as texts such as "1_205", a flag for
 * real or decoy and the id of a pool row. `SelectMagicPotEventReward` reads a waiting hand back or
 * draws a new one, and `KeepHand` writes what is left of it. Recipes use two counts: the total for
 * the event unlocks them, and the count of each one limits it.
 */
#include "game/events/games/MagicPotRules.h"

#include "game/data/tables/EventMagicPotCraftData.h"
#include "game/data/tables/EventMagicPotRewardPoolData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/travelers/GuestLetters.h"

using DataObject::LocalEventCraftCount;
using PotCard = CSVData::EventMagicPotRewardPoolData;

/// Of the real cards. Decoys have weights of their own.
static EventPool potPool(int eventId) {
    // The smallest amount stands in the reward and the largest in `most`. The real amount is
    // rolled later, when the card is built.
    EventPool pool;
    for (auto* row : Events::tables().GetEventMagicPotRewardPoolDatas(eventId))
        pool.prizes.push_back(
            {.reward = Events::reward(row->item_type, row->item_id, row->item_amount_min, row->reward_grade, row->id),
             .weight = float(row->select_rate),
             .most = row->item_amount_max});
    return pool;
}

static DefsValue::EventRewardInfo _GetGachaReward(const PotCard& data, bool isReal) {
    // The saved text holds no amount, so it is rolled whenever a card is built from its row.
    int amount = dice().range(data.item_amount_min, data.item_amount_max + 1);
    auto card = Events::reward(data.item_type, data.item_id, amount, data.reward_grade, data.id);
    card.isReal = isReal;
    return card;
}

/// Empty when none wait, one of them can't be read, or none could be taken.
static MagicPotRules::Cards waitingCards(const CurrentEventInfo& event) {
    MagicPotRules::Cards cards;
    for (const std::string& entry : event.rewardGetInfoList) {
        auto saved = Events::numbersOf(entry, 2);
        auto row = saved.empty() ? nullptr : Events::tables().GetEventMagicPotRewardPoolData(saved[1]);
        // One bad entry gives up the whole hand, and the caller then draws a new one.
        if (!row) return {};
        cards.push_back(_GetGachaReward(*row, saved[0] == 1));
    }
    // Decoys can't be taken, so a hand of nothing else counts as empty.
    bool canBeTaken = std::ranges::count(cards, true, &DefsValue::EventRewardInfo::isReal) > 0;
    return canBeTaken ? cards : MagicPotRules::Cards();
}

static const struct MagicPotGame : EventGame {
    MagicPotGame()
        : EventGame(Event_Game_Type::MagicPot, true) {}

    bool canPay(const CurrentEventInfo& event) const override {
        return Events::canAfford(event, event.constantData->base_fee);
    }
    bool isWaiting(const CurrentEventInfo& event) const override { return MagicPotRules::_IsCanEventCraftExist(event); }
    EventPool poolOf(int eventId, int) const override { return potPool(eventId); }
} magicPotGame;

// A waiting hand is answered as it is, and `realCnt` and `fakeCnt` matter only when a new one is
// drawn. The result can be empty if no real card could be drawn.
MagicPotRules::Cards MagicPotRules::SelectMagicPotEventReward(int eventId, int realCnt, int fakeCnt) {
    auto event = Events::running(eventId, Event_Game_Type::MagicPot);
    if (!event) return {};
    auto cards = waitingCards(*event);
    if (cards.empty()) {
        event->rewardGetInfoList.clear();
        auto pool = Events::tables().GetEventMagicPotRewardPoolDatas(eventId);
        // Each draw starts from a fresh pool, so the same card can turn up twice in a hand.
        for (int card = 0; card < realCnt; card++)
            if (auto drawn = potPool(eventId).Draw())
                event->rewardGetInfoList.push_back(fmt::format("1_{}", drawn->reward.dataId));
        for (int card = 0; card < fakeCnt; card++)
            if (auto* row = drawByShare(pool, &PotCard::fake_rate))
                event->rewardGetInfoList.push_back(fmt::format("0_{}", row->id));
        // A new hand is read back from its texts, so it goes through the same checks as one that
        // waited.
        cards = waitingCards(*event);
    }
    Events::save(eventId);
    // Only the answer is shuffled. The saved list of a new hand keeps its real cards first, so the
    // order on the screen must not be taken for the saved one.
    Pebblestone::Util::Shuffle(cards);
    return cards;
}

// Replaces the saved hand with `left`. If just a decoy remains, "0_12" is written, but the next
// selection finds no real card in it and draws anew.
void MagicPotRules::KeepHand(int eventId, const Cards& left) {
    auto event = Events::running(eventId, Event_Game_Type::MagicPot);
    if (!event) return;
    event->rewardGetInfoList.clear();
    event->localEventData->rewardGetInfo.clear(); // an empty list would leave it as it is
    // `dataId` must be the id of the pool row, as set when the card was built, or the hand can't
    // be read back.
    for (auto& card : left) event->rewardGetInfoList.push_back(fmt::format("{}_{}", int(card.isReal), card.dataId));
    Events::save(eventId);
}

// Recipes

void MagicPotRules::DoEventCraft(int eventId, int craftDataId) {
    auto record = Events::controller().GetEventLocalData(eventId);
    if (!record) return;
    // The total is kept as text, and the getter's floor of 0 makes the first craft count as 1 even
    // if the text holds a negative number.
    record->eventCraftCount = std::to_string(GetEventCraftCount(eventId) + 1);
    record->eventCraftInfoList.findOrAdd(&LocalEventCraftCount::craftId, craftDataId).craftCount++;
    Events::save(eventId);
}

int MagicPotRules::GetEventCraftCount(int eventId) {
    auto record = Events::controller().GetEventLocalData(eventId);
    return record ? std::max(Events::numberOf(record->eventCraftCount), 0) : 0;
}

int MagicPotRules::GetEventCraftCount(int eventId, int craftDataId) {
    auto record = Events::controller().GetEventLocalData(eventId);
    auto made = record ? record->eventCraftInfoList.find(&LocalEventCraftCount::craftId, craftDataId) : nullptr;
    return made ? made->craftCount : 0;
}

bool MagicPotRules::CanCraft(const Recipe& craftData) {
    int made = GetEventCraftCount(craftData.event_id, craftData.id);
    // With a limit of 3, the answer is yes after 0, 1 or 2 crafts and no after the third. The
    // first craft is allowed whatever the limit says.
    return Events::running(craftData.event_id) && (made == 0 || made < craftData.craft_max_count);
}

std::vector<MagicPotRules::Ingredient> MagicPotRules::IngredientsOf(const Recipe& recipe) {
    std::vector<Ingredient> needs{{recipe.need_item_id_1, recipe.need_item_amount_1},
                                  {recipe.need_item_id_2, recipe.need_item_amount_2},
                                  {recipe.need_item_id_3, recipe.need_item_amount_3}};
    // Unused slots have an amount below 1. Without this they would show up as ingredients.
    std::erase_if(needs, [](const Ingredient& need) { return need.amount < 1; });
    return needs;
}

// A recipe whose slots are all unused passes, as there is nothing to lack.
bool MagicPotRules::HasIngredients(const Recipe& recipe) {
    return std::ranges::all_of(IngredientsOf(recipe), [](const Ingredient& need) {
        return InventoryController::Instance()->GetItemCount(need.itemId) >= need.amount;
    });
}

bool MagicPotRules::IsOver(const Recipe& recipe) {
    // The limit is asked about only when it is above 0. `CanCraft` also wants a running event, so
    // a limited recipe is over once its event has stopped.
    if (recipe.craft_max_count > 0 && !CanCraft(recipe)) return true;
    if (recipe.craft_type == CraftType::Type_Traveler)
        return GuestLetters::useOf(Events::tables().GetTravelerData(recipe.result_item_id)->invite_fee_value) ==
               LetterUse::Nothing;
    // A costume is of use once, so owning it ends the recipe.
    return recipe.craft_type == CraftType::Type_Costume &&
           InventoryController::Instance()->IsHaveItem(recipe.result_item_id);
}

// `unlock_craft_count` is held against the total of the event: a value of 5 asks for five crafts
// of whatever recipes, not five of this one.
bool MagicPotRules::_IsCanEventCraftExist(const CurrentEventInfo& info) {
    return std::ranges::any_of(info.eventCraftData, [&](const Recipe* recipe) {
        return !IsOver(*recipe) && HasIngredients(*recipe) &&
               GetEventCraftCount(info.id()) >= recipe->unlock_craft_count;
    });
}
