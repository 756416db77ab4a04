#include "game/shop/boxes/DropRates.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/EventCapsuleRewardPoolData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventGameBoardGoalRewardData.h"
#include "game/data/tables/EventGameBoardRandomRewardData.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/data/tables/EventMagicPotRewardPoolData.h"
#include "game/data/tables/EventMatchCardRewardData.h"
#include "game/data/tables/EventRandomRewardData.h"
#include "game/data/tables/EventShootingStarGameRewardData.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventBoxPoolData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventController.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"
#include "game/shop/BoxPool.h"
#include "game/shop/Shop.h"
#include "game/state/records/EventRecords.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

#include <algorithm>
#include <fmt/format.h>

using DefsValue::E_RewardType;

namespace {

using Rates = std::vector<DropRate>;

CSVDataManager& drawTables() { return CSVDataManager::Instance(); }

std::string percentText(float weight, float total) {
    return fmt::format("{:.4f}%", total > 0 ? weight / total * 100 : 0.f);
}
std::string amountText(int fewest, int most) {
    return fewest == most ? fmt::format("x{}", fewest) : fmt::format("x{} ~ x{}", fewest, most);
}
std::string leftText(int left) {
    return left > 0 ? localText("local_goal_reward_popup_ui_amount", left)
                    : localText("local_goal_reward_popup_ui_amount_soldout");
}

template <class Rows> float totalRate(const Rows& rows) {
    float total = 0;
    for (auto* row : rows) total += float(row->select_rate);
    return total;
}

DropRate plainLine(int sortId, E_RewardType type, int id, std::string count, std::string rate) {
    return {sortId, DefsFunc::GetRewardInfo(type == E_RewardType::Recipe ? E_RewardType::Item : type, id),
            DefsFunc::GradeOf(type, id), count, rate};
}

DropRate eventLine(int eventId, int sortId, Event_Reward_Type type, int id, int count, std::string rate) {
    return {sortId, DefsFunc::GetEventRewardInfo(type, id, eventId),
            DefsFunc::GradeOf(DefsFunc::ChangeRewardType(type), id), amountText(count, count), rate};
}

Rates shopRates(int shopId) {
    auto box = drawTables().GetShopData(shopId);
    const BoxPool pool = box ? BoxPool::Of(*box) : BoxPool();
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
    for (auto* row : rows)
        if (row->reward_type == RandomBoxRewardType::Item)
            rates.push_back(plainLine(row->id, E_RewardType::Item, row->reward_id,
                                      amountText(row->reward_amount, row->reward_amount),
                                      percentText(float(row->select_rate), totalRate(rows))));
    return rates;
}

Rates consolationRates(MiniGame_Type game) {
    const auto& constants = drawTables().MiniGameConstantData();
    auto always = [](int id, int amount) {
        return Rates{plainLine(id, E_RewardType::Item, id, amountText(amount, amount), percentText(1, 1))};
    };
    switch (game) {
    case MiniGame_Type::Fish: return always(constants.fishing_fail_reward_id, constants.fishing_fail_reward_amount);
    case MiniGame_Type::Pudding: return always(constants.pudding_fail_reward_id, constants.pudding_fail_reward_amount);
    case MiniGame_Type::InTheDark:
        return always(constants.dark_game_fail_reward_id, constants.dark_game_fail_reward_amount);
    default: return {};
    }
}

// Events

template <class Rows> Rates weightedRates(int eventId, const Rows& rows) {
    Rates rates;
    for (auto* row : rows)
        rates.push_back(eventLine(eventId, row->id, row->reward_type, row->reward_id, row->reward_count,
                                  percentText(float(row->select_rate), totalRate(rows))));
    return rates;
}

Rates magicPotRates(int eventId) {
    const auto rows = drawTables().GetEventMagicPotRewardPoolDatas(eventId);
    Rates rates;
    for (auto* row : rows) {
        rates.push_back(eventLine(eventId, row->id, row->item_type, row->item_id, 0,
                                  percentText(float(row->select_rate), totalRate(rows))));
        rates.back().count = amountText(row->item_amount_min, row->item_amount_max);
    }
    return rates;
}

/// Rows of the same reward are one line. What is used up leaves the total. Goals tell only how many are left.
template <class Rows, class MostOf>
Rates limitedRates(int eventId, const Rows& rows, MostOf mostOf, bool areGoals = false) {
    struct Group {
        typename Rows::value_type first;
        int most = 0, given = 0;
        float weight = 0;
        bool isUsedUp() const { return most > 0 && given >= most; }
    };
    std::map<int, Group> groups;
    for (auto* row : rows) {
        Group& group = groups.try_emplace(row->reward_id, Group{row}).first->second;
        const int given = EventController::Instance()->GetEventRewardDuplicateCheckCount(eventId, row->reward_id);
        group.given = areGoals ? given : group.given + given;
        group.most += mostOf(*row);
        group.weight += float(row->select_rate);
    }
    float total = 0;
    for (const auto& [id, group] : groups) total += group.isUsedUp() ? 0 : group.weight;
    Rates rates;
    for (const auto& [id, group] : groups) {
        std::string text = group.most > 0 ? leftText(group.most - group.given) : areGoals ? "∞" : "";
        if (!areGoals && !group.isUsedUp()) text += (text.empty() ? "" : "\n") + percentText(group.weight, total);
        rates.push_back(
            eventLine(eventId, group.first->id, group.first->reward_type, id, group.first->reward_count, text));
    }
    return rates;
}

constexpr auto selectMax = [](const auto& row) { return row.select_max; };

Rates gameBoardRates(int eventId, int groupId) {
    constexpr int goals = 5;
    auto progress = EventController::Instance()->GetEventLocalData(eventId);
    if (!progress) return {};
    const Event_Grade_Type grade = static_cast<const DataObject::EventTypeAdvantureData&>(*progress).currentGrade;
    return groupId != goals && grade != Event_Grade_Type::Legend
               ? weightedRates(eventId, drawTables().GetEventPoolRandomRewardDatas(eventId, grade))
               : limitedRates(eventId, drawTables().GetEventPoolGoalRewardDatas(eventId), selectMax, true);
}

Rates lotteryTicketRates(int eventId, const CSVData::EventLotteryBoxData& step) {
    auto progress = EventController::Instance()->GetEventLocalData(eventId);
    if (!progress) return {};
    const std::array totals{step.grade1, step.grade2, step.grade3, step.grade4};
    Rates rates;
    for (const std::string& entry :
         static_cast<const DataObject::EventTypeLotteryBoxData&>(*progress).remainRewardList) {
        int grade = 0, drawn = 0;
        if (std::sscanf(entry.c_str(), "%d_%d", &grade, &drawn) != 2 || grade < 1) continue;
        if (auto ticket = drawTables().GetEventLotteryBoxTicketData(eventId, grade))
            rates.push_back(eventLine(eventId, ticket->id, ticket->reward_type, ticket->reward_id, 1,
                                      grade > int(totals.size()) ? "∞" : leftText(totals[size_t(grade - 1)] - drawn)));
    }
    return rates;
}

std::string invitationText(int ticket) {
    auto guest = drawTables().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, ticket);
    if (guest && TravelerController::Instance()->IsHaveTraveler(guest->id)) return localText("local_shop_overlap");
    auto puzzle = PersonalEventController::Instance()->GetPersonalEventData();
    return localText(guest && puzzle && puzzle->target_id == guest->id ? "local_common_progress"
                                                                       : "local_traveler_can_invite");
}

Rates lotteryRates(int eventId, int grade) {
    constexpr std::pair eachOnce{27, 3};
    auto step = EventController::Instance()->GetEventLotteryBoxData(eventId);
    if (!step) return {};
    if (grade == 0) return lotteryTicketRates(eventId, *step);
    const auto rows = drawTables().GetEventLotteryBoxPoolDatas(eventId, grade);
    if (std::pair(eventId, grade) == eachOnce) return limitedRates(eventId, rows, [](const auto&) { return 1; });
    Rates rates;
    for (auto* row : rows) {
        auto add = [&](std::string text) {
            rates.push_back(eventLine(eventId, row->id, row->reward_type, row->reward_id, row->reward_count, text));
        };
        switch (row->reward_type) {
        case Event_Reward_Type::Item:
        case Event_Reward_Type::Deco: add(percentText(float(row->select_rate), totalRate(rows))); break;
        case Event_Reward_Type::TravelerTicket: add(invitationText(row->reward_id)); break;
        case Event_Reward_Type::Dia: add("-"); break;
        case Event_Reward_Type::Costume:
            add(leftText(1 - InventoryController::Instance()->GetItemCount(row->reward_id)));
            break;
        default: break;
        }
    }
    return rates;
}

Rates eventRates(int eventId, int groupId) {
    CSVDataManager& tables = drawTables();
    auto event = tables.GetEventData(eventId);
    if (!event) return {};
    switch (event->type) {
    case Event_Game_Type::MagicPot: return magicPotRates(eventId);
    case Event_Game_Type::GameBoard: return gameBoardRates(eventId, groupId);
    case Event_Game_Type::MatchCard:
        return limitedRates(eventId, tables.GetEventMatchCardRewardData(eventId), selectMax);
    case Event_Game_Type::GachaPong: {
        auto capsule = tables.GetEventCapsuleRewardPoolData(groupId);
        return capsule ? limitedRates(eventId, tables.GetEventCapsuleRewardPoolDatas(eventId, capsule->pool_grade),
                                      selectMax)
                       : Rates();
    }
    case Event_Game_Type::ShootingStar:
        return weightedRates(eventId, tables.GetEventShootingStarGameRewardDatas(eventId));
    case Event_Game_Type::LotteryBox: return lotteryRates(eventId, groupId);
    case Event_Game_Type::ExchangeReward: return weightedRates(eventId, tables.GetEventRandomRewardDatas(groupId));
    case Event_Game_Type::Monopoly:
        return Event_Grade_Type(groupId) == Event_Grade_Type::Legend
                   ? weightedRates(eventId, tables.GetEventPoolGoalRewardDatas(eventId))
                   : weightedRates(eventId, tables.GetEventPoolRandomRewardDatas(eventId, Event_Grade_Type(groupId)));
    default: return {};
    }
}

/// The epic box that is certain after so many is reckoned in.
Rates puzzleBoxRates(int eventId, int boxId) {
    auto box = drawTables().GetPersonalEventBoxData(boxId);
    if (!box) return {};
    std::array shares{float(box->common_box_rate), float(box->uncommon_box_rate), float(box->rare_box_rate),
                      float(box->epic_box_rate)};
    const float sum = shares[0] + shares[1] + shares[2] + shares[3], certainAfter = float(box->epic_fixed_count);
    for (float& share : shares) share *= (certainAfter >= 1 ? certainAfter / (certainAfter + 1) : 1) / sum;
    if (certainAfter >= 1) shares.back() += 1 / (certainAfter + 1);

    std::map<std::tuple<Event_Reward_Type, int, int>, float> chances;
    for (size_t grade = 0; grade < shares.size(); grade++) {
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
    case GachaDropProbabilityDataType::MiniGame: return consolationRates(MiniGame_Type(draw.eventId));
    default: return {};
    }
}

} // namespace

std::vector<DropRate> dropRatesOf(const UI::UIParamGachaDropProbabilityData& draw) {
    Rates rates = unsortedRates(draw);
    std::ranges::stable_sort(rates, {}, &DropRate::sortId);
    return rates;
}
