/*
 * Turns a draw into lines that tell picture, grade, amount and chance. dropRatesOf picks the
 * source by the data type of the draw; each source reads its own pool or table and builds its
 * lines through plainLine or eventLine, and the result is sorted at the end. Where a source has
 * weights, they are divided by their sum, so they needn't add up to 100. An unknown data type,
 * event or puzzle box gives an empty list.
 */
#include "game/shop/boxes/DropRates.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventBoxPoolData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/games/EventGame.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/minigames/screens/MiniGameBaseUI.h"
#include "game/rewards/Rewards.h"
#include "game/shop/BoxPool.h"
#include "game/shop/Shop.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>

using DefsValue::E_RewardType;

namespace {

using Rates = std::vector<DropRate>;

CSVDataManager& drawTables() { return CSVDataManager::Instance(); }

// A weight of 5 in a total of 200 gives 0.025. A total of 0 gives 0 instead of a division by zero.
Phrase percentText(float weight, float total) { return Phrase::exactPercent(total > 0 ? weight / total : 0, 4); }
// Equal bounds read as one number: 3 and 3 give ×3, while 2 and 5 give ×2–5.
Phrase amountText(int fewest, int most) {
    return fewest == most ? Phrase::plain("×{0}", fewest) : Phrase::plain("×{0}–{1}", fewest, most);
}
Phrase leftText(int left) {
    return left > 0 ? Phrase("local_goal_reward_popup_ui_amount", left) : "local_goal_reward_popup_ui_amount_soldout";
}

template <class Rows> float totalRate(const Rows& rows) {
    float total = 0;
    for (auto* row : rows) total += float(row->select_rate);
    return total;
}

// A recipe takes its picture and name from the item of that id, but its grade is still looked up
// as a recipe.
DropRate plainLine(int sortId, E_RewardType type, int id, const Phrase& count, const Phrase& rate) {
    return {sortId, DefsFunc::GetRewardInfo(type == E_RewardType::Recipe ? E_RewardType::Item : type, id),
            DefsFunc::GradeOf(type, id), count, rate};
}

DropRate eventLine(int eventId, int sortId, Event_Reward_Type type, int id, int count, const Phrase& rate) {
    return {sortId, DefsFunc::GetEventRewardInfo(type, id, eventId),
            DefsFunc::GradeOf(DefsFunc::ChangeRewardType(type), id), amountText(count, count), rate};
}

Rates shopRates(int shopId) {
    auto box = drawTables().GetShopData(shopId);
    const BoxPool pool = box ? BoxPool::Of(*box) : BoxPool();
    // The sum has to be complete before the first line is made, since each chance is a share of
    // it.
    float total = 0;
    for (const auto& each : pool.candidates) total += each.weight;
    Rates rates;
    for (const auto& each : pool.candidates)
        rates.push_back(plainLine(each.sortId, each.type, each.id, amountText(each.fewest, each.most),
                                  percentText(each.weight, total)));
    return rates;
}

Rates costumeBoxRates(int poolId) {
    const auto rows = drawTables().GetRandomBoxPoolDataList(poolId);
    Rates rates;
    // Rows of other kinds are not listed but still count in the total: an item of weight 30 beside
    // 70 of other rows shows 30%, not 100%.
    for (auto* row : rows)
        if (row->reward_type == RandomBoxRewardType::Item)
            rates.push_back(plainLine(row->id, E_RewardType::Item, row->reward_id,
                                      amountText(row->reward_amount, row->reward_amount),
                                      percentText(float(row->select_rate), totalRate(rows))));
    return rates;
}

Rates consolationRates(MiniGame_Type game) {
    const DefsValue::RewardInfo always = MiniGameBaseUI::ConsolationOf(game);
    return {plainLine(always.RewardId, always.RewardType, always.RewardId,
                      amountText(always.RewardCount, always.RewardCount), percentText(1, 1))};
}

// Events

/// What the player can choose, who may have that guest already.
Phrase choiceText(const DefsValue::EventRewardInfo& reward) {
    if (reward.rewardType != Event_Reward_Type::TravelerTicket) return "";
    // The order matters: a guest who is here for good comes before one whom the current puzzle
    // leads to. An unknown guest falls through to the last text.
    auto guest = GuestLetters::guestOf(reward.rewardId);
    if (guest && GuestLetters::isHereForGood(guest->id)) return "local_shop_overlap";
    auto puzzle = PersonalEventController::Instance()->GetPersonalEventData();
    return guest && puzzle && puzzle->target_id == guest->id ? "local_common_progress" : "local_traveler_can_invite";
}

// A pool of choices tells the state of the guest instead of numbers. In a pool that tells what is
// left, an endless prize reads ∞. Elsewhere a prize with 0 left reads as sold out without a
// chance, one with 3 left shows both on two lines, and an endless one shows the chance alone.
Phrase textOf(const EventPool& pool, const EventPool::Prize& prize) {
    if (pool.tells == EventPool::Choice) return choiceText(prize.reward);
    const Phrase left = prize.left == EventPool::endless ? "" : leftText(prize.left);
    if (pool.tells == EventPool::Left) return left.empty() ? Phrase::plain("∞") : left;
    if (prize.left == 0) return left;
    const Phrase chance = percentText(pool.ChanceOf(prize), 1);
    return left.empty() ? chance : Phrase::plain("{0}\n{1}", left, chance);
}

Rates eventRates(int eventId, int groupId) {
    auto event = drawTables().GetEventData(eventId);
    if (!event) return {};
    const EventPool pool = EventGame::of(event->type).poolOf(eventId, groupId);
    Rates rates;
    for (const auto& prize : pool.prizes) {
        const auto& reward = prize.reward;
        rates.push_back(eventLine(eventId, reward.dataId, reward.rewardType, reward.rewardId, reward.rewardAmount,
                                  textOf(pool, prize)));
        // Replaces the single amount that eventLine wrote. An amount of 2 with a most of 5 gives
        // ×2–5; a most below the amount, such as 0, leaves ×2.
        rates.back().count = amountText(reward.rewardAmount, std::max(reward.rewardAmount, prize.most));
    }
    return rates;
}

/// The epic box that is certain after so many is reckoned in.
Rates puzzleBoxRates(int eventId, int boxId) {
    auto box = drawTables().GetPersonalEventBoxData(boxId);
    if (!box) return {};
    std::array shares{float(box->common_box_rate), float(box->uncommon_box_rate), float(box->rare_box_rate),
                      float(box->epic_box_rate)};
    const float sum = shares[0] + shares[1] + shares[2] + shares[3], certainAfter = float(box->epic_fixed_count);
    // With rates 60, 25, 10 and 5 and a certain epic after 9, the shares become 0.54, 0.225, 0.09
    // and 0.045, and the next line adds 0.1 to the epic one, which makes 0.145. The sum stays 1. A
    // count below 1 means no certain box, and the shares are only divided by their sum.
    for (float& share : shares) share *= (certainAfter >= 1 ? certainAfter / (certainAfter + 1) : 1) / sum;
    if (certainAfter >= 1) shares.back() += 1 / (certainAfter + 1);

    // The same reward in the same amount may stand in several grades; its chances add up to one
    // line, so 0.02 and 0.01 show as 0.03.
    std::map<std::tuple<Event_Reward_Type, int, int>, float> chances;
    for (size_t grade = 0; grade < shares.size(); grade++) {
        // The index is cast to the grade, so the order of the shares above has to match the values
        // of Event_Grade_Type.
        const auto rows = drawTables().GetPersonalEventBoxPoolDatas(box->data_id, Event_Grade_Type(grade));
        for (auto* row : rows)
            chances[{row->reward_type, row->reward_id, row->reward_amount}] +=
                float(row->select_rate) / totalRate(rows) * shares[grade];
    }
    Rates rates;
    for (const auto& [reward, chance] : chances)
        if (auto [type, id, amount] = reward; chance > 0)
            rates.push_back(eventLine(eventId, id, type, id, amount, percentText(chance, 1)));
    return rates;
}

Rates unsortedRates(const UI::UIParamGachaDropProbabilityData& draw) {
    switch (draw.dataType) {
    case GachaDropProbabilityDataType::Shop: return shopRates(draw.itemGroupId);
    case GachaDropProbabilityDataType::Event: return eventRates(draw.eventId, draw.itemGroupId);
    case GachaDropProbabilityDataType::PersonalEvent: return puzzleBoxRates(draw.eventId, draw.itemGroupId);
    case GachaDropProbabilityDataType::CostumeRandomBox: return costumeBoxRates(draw.itemGroupId);
    // For a mini game the event id carries the number of the game.
    case GachaDropProbabilityDataType::MiniGame: return consolationRates(MiniGame_Type(draw.eventId));
    default: return {};
    }
}

} // namespace

std::vector<DropRate> dropRatesOf(const UI::UIParamGachaDropProbabilityData& draw) {
    Rates rates = unsortedRates(draw);
    // Stable, so that lines with equal sortId keep the order of their source. Puzzle lines sort by
    // reward id, and amounts 1 and 5 of one reward stay in the order of the map, the smaller
    // first.
    std::ranges::stable_sort(rates, {}, &DropRate::sortId);
    return rates;
}
