#include "game/events/games/LotteryBoxRules.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/events/EventWords.h"
#include "game/events/games/GachaPongRules.h"
#include "game/items/InventoryController.h"

namespace {
constexpr int ticketGrades = 6, limitedTicketGrades = 4;
struct Tickets {
    int grade, drawn, used;
};
} // namespace

static Found<DataObject::EventTypeLotteryBoxData> lottery(int eventId) {
    return Events::recordOf<DataObject::EventTypeLotteryBoxData>(eventId, Event_Game_Type::LotteryBox);
}

static std::vector<Tickets> ticketsOf(int eventId) {
    std::vector<Tickets> all;
    for (const std::string& entry : lottery(eventId)->remainRewardList)
        if (auto saved = Events::numbersOf(entry, 3); !saved.empty() && saved[0] >= 1 && saved[0] <= ticketGrades)
            all.push_back({saved[0], saved[1], saved[2]});
    return all;
}

static int stockOf(const CSVData::EventLotteryBoxData& step, int grade) {
    return std::array{step.grade1, step.grade2, step.grade3, step.grade4, step.grade5, step.grade6}[size_t(grade - 1)];
}

void LotteryBoxRules::SetEventLotteryBoxInfo(int eventId) {
    auto box = lottery(eventId);
    if (!box) return;
    settings().set(GachaPongRules::capsulePositions, "");
    box->leverCount = 0;
    box->currentDataStep = "1";
    box->remainRewardList.clear();
    for (int grade = 1; grade <= ticketGrades; grade++) box->remainRewardList.push_back(fmt::format("{}_0_0", grade));
}

int LotteryBoxRules::GetRemainRewardTicket(int eventId) {
    auto event = Events::running(eventId);
    return event ? event->constantData->limited_free_play_count : 0;
}

Found<CSVData::EventLotteryBoxData> LotteryBoxRules::GetEventLotteryBoxData(int eventId) {
    auto box = lottery(eventId);
    return box ? Events::tables().GetLotteryBoxData(eventId, Events::numberOf(box->currentDataStep)) : nullptr;
}

DefsValue::EventRewardInfo LotteryBoxRules::GetEventLotteryTicket(int eventId) {
    auto step = GetEventLotteryBoxData(eventId);
    if (!step) return Events::noReward();
    auto weightOf = [&](const Tickets& tickets) {
        return stockOf(*step, tickets.grade) - (tickets.grade <= limitedTicketGrades ? tickets.drawn : 0);
    };
    std::vector<Tickets> all = ticketsOf(eventId);
    std::vector<Tickets*> left;
    for (Tickets& tickets : all)
        if (tickets.grade > limitedTicketGrades || weightOf(tickets) > 0) left.push_back(&tickets);
    auto* drawn = drawByShare(left, weightOf);
    auto ticket = drawn ? Events::tables().GetEventLotteryBoxTicketData(eventId, drawn->grade) : nullptr;
    if (!ticket) return Events::noReward();
    lottery(eventId)->leverCount++;
    UpdateEventLotteryReward(eventId, ticket->grade, 1, 0);
    return Events::reward(ticket->reward_type, ticket->reward_id, 1, ticket->grade);
}

DefsValue::EventRewardInfo LotteryBoxRules::GetLotteryBoxReward(int eventId, int grade) {
    EventController& events = Events::controller();
    bool isOnceOnly = eventId == catchRewardEvent && grade == 3;
    auto pool = Events::tables().GetEventLotteryBoxPoolDatas(eventId, grade);
    if (isOnceOnly)
        std::erase_if(pool,
                      [&](auto* row) { return events.GetEventRewardDuplicateCheckCount(eventId, row->reward_id); });
    auto* row = lottery(eventId) ? Events::draw(pool) : nullptr;
    if (!row) return Events::noReward();
    if (isOnceOnly) events.UpdateEventRewardDuplicateCheck(eventId, row->reward_id, 1);
    UpdateEventLotteryReward(eventId, grade, 0, 1);
    return Events::rewardOf(row);
}

void LotteryBoxRules::UpdateEventLotteryReward(int eventId, int ticketRank, int get, int use) {
    auto box = lottery(eventId);
    if (!box) return;
    auto& entries = box->remainRewardList;
    auto entry = std::ranges::find_if(entries, [&](const std::string& text) {
        auto saved = Events::numbersOf(text, 3);
        return !saved.empty() && saved[0] == ticketRank;
    });
    if (entry != entries.end()) {
        auto saved = Events::numbersOf(*entry, 3);
        *entry = fmt::format("{}_{}_{}", ticketRank, saved[1] + get, saved[2] + use);
    } else if (entries.empty()) {
        entries.push_back(fmt::format("{}_1_0", ticketRank));
    }
    Events::save(eventId);
}

std::optional<LotteryBoxRules::Boxes> LotteryBoxRules::GetBoxesLeft(int eventId, int grade) {
    auto step = GetEventLotteryBoxData(eventId);
    if (!step || grade > limitedTicketGrades) return std::nullopt;
    int most = stockOf(*step, grade);
    for (const Tickets& tickets : ticketsOf(eventId))
        if (tickets.grade == grade) return Boxes{std::max(most - tickets.used, 0), most};
    return Boxes{0, most};
}

bool LotteryBoxRules::CheckCanGetLotteryBoxReward(int eventId) {
    auto step = GetEventLotteryBoxData(eventId);
    if (!step) return false;
    auto isHeld = [&](int grade) {
        auto ticket = Events::tables().GetEventLotteryBoxTicketData(eventId, grade);
        return ticket && InventoryController::Instance()->IsHaveItem(ticket->reward_id);
    };
    bool canUse = isHeld(limitedTicketGrades + 1);
    for (int grade = 1; grade <= limitedTicketGrades; grade++)
        canUse |= isHeld(grade) && GetBoxesLeft(eventId, grade)->left > 0;
    Events::setAlarm(E_AlarmType::EventFixedReward, canUse);
    return canUse;
}
