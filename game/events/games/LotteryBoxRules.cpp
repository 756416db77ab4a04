/*
 * Runs a lottery in two stages: a lever draws tickets from a limited stock, and a ticket then
 * opens a box of its own grade. The state of each grade is one text, "grade_drawn_used", in the
 * record's `remainRewardList`. The lever's pool is worked out from the drawn numbers and the boxes
 * left from the used ones, both against the stock of the current step. `UpdateEventLotteryReward`
 * raises either number and saves. Spending a ticket is a separate matter, done in `OpenBox`.
 */
#include "game/events/games/LotteryBoxRules.h"

#include "engine/store/Store.h"
#include "game/data/tables/EventLotteryBoxData.h"
#include "game/data/tables/EventLotteryBoxPoolData.h"
#include "game/data/tables/EventLotteryBoxTicketData.h"
#include "game/events/EventWords.h"
#include "game/events/games/GachaPongRules.h"
#include "game/items/InventoryController.h"

namespace {
// Grades run from 1. Those up to `limitedTicketGrades` use up their stock, and 5 and 6 do not.
constexpr int ticketGrades = 6, limitedTicketGrades = 4;
struct Tickets {
    int grade, drawn, used;
};
} // namespace

static Found<DataObject::EventTypeLotteryBoxData> lottery(int eventId) {
    return Events::recordOf<DataObject::EventTypeLotteryBoxData>(eventId, Event_Game_Type::LotteryBox);
}

// The lottery must be there, as its record is read directly. Callers make sure by fetching the
// step first, which is null without one.
static std::vector<Tickets> ticketsOf(int eventId) {
    std::vector<Tickets> all;
    // Entries that can't be read or name a grade outside 1 to 6 are passed over, which also keeps
    // `stockOf` within its array.
    for (const std::string& entry : lottery(eventId)->remainRewardList)
        if (auto saved = Events::numbersOf(entry, 3); !saved.empty() && saved[0] >= 1 && saved[0] <= ticketGrades)
            all.push_back({saved[0], saved[1], saved[2]});
    return all;
}

// `grade` must be 1 to 6, because it becomes an index from 0 to 5.
static int stockOf(const CSVData::EventLotteryBoxData& step, int grade) {
    return std::array{step.grade1, step.grade2, step.grade3, step.grade4, step.grade5, step.grade6}[size_t(grade - 1)];
}

/// What the lever gives. The last two grades never run out, so that of them the stock is a weight alone.
static EventPool ticketPool(int eventId) {
    auto step = LotteryBoxRules::GetEventLotteryBoxData(eventId);
    if (!step) return {};
    EventPool pool{.tells = EventPool::Left};
    for (const Tickets& tickets : ticketsOf(eventId)) {
        auto row = Events::tables().GetEventLotteryBoxTicketData(eventId, tickets.grade);
        if (!row) continue;
        bool isLimited = tickets.grade <= limitedTicketGrades;
        // With a stock of 10 and 4 drawn, a limited grade has 6 left and a weight of 6, so it
        // grows rarer as it is drawn. An endless grade with a stock of 50 keeps the weight 50
        // however many were drawn. The floor of 0 covers a stock smaller than the number already
        // drawn.
        int left = std::max(stockOf(*step, tickets.grade) - (isLimited ? tickets.drawn : 0), 0);
        pool.prizes.push_back({.reward = Events::reward(row->reward_type, row->reward_id, 1, row->grade, row->id),
                               .weight = float(left),
                               .left = isLimited ? left : EventPool::endless});
    }
    return pool;
}

/// Of what a ticket of the first grade opens the player chooses.
static EventPool boxPool(int eventId, int grade) {
    auto rows = Events::tables().GetEventLotteryBoxPoolDatas(eventId, grade);
    EventPool pool = Events::poolOf(rows);
    bool isOnceOnly = eventId == LotteryBoxRules::catchRewardEvent && grade == 3;
    // Prizes and rows are matched by index here and below, so the pool must keep the order of the
    // rows. A reward already given gets 0 left, and another gets 1.
    for (size_t i = 0; isOnceOnly && i < rows.size(); i++)
        pool.prizes[i].left = Events::givenBy(eventId).contains(rows[i]->reward_id) ? 0 : 1;
    if (grade != 1) return pool;
    pool.tells = EventPool::Choice;
    for (size_t i = 0; i < rows.size(); i++) pool.prizes[i].reward = Events::rewardOf(rows[i], 0, rows[i]->id);
    return pool;
}

static const struct LotteryBoxGame : EventGame {
    LotteryBoxGame()
        : EventGame(Event_Game_Type::LotteryBox, true) {}

    void begin(CurrentEventInfo& event) const override {
        auto& box = event.record<DataObject::EventTypeLotteryBoxData>();
        readGiven(event, box.limitedRewardGetInfo);
        if (box.currentDataStep == "-1") LotteryBoxRules::SetEventLotteryBoxInfo(event.id());
        // Only a negative count is filled at the start. A count of 0 has been used up and stays so
        // until the day is refilled.
        if (box.adRemainCount < 0) refillDay(event);
    }
    void refillDay(CurrentEventInfo& event) const override {
        // `special_fee1` serves as a number of ads here, not as a price.
        event.localEventData->adRemainCount = event.constantData->special_fee1;
    }
    void writeRecord(CurrentEventInfo& event) const override {
        event.localEventData->questInfoList = event.questEntries();
        writeGiven(event, event.record<DataObject::EventTypeLotteryBoxData>().limitedRewardGetInfo);
    }
    bool canPay(const CurrentEventInfo& event) const override {
        return LotteryBoxRules::GetRemainRewardTicket(event.id()) >= 1 &&
               Events::canAfford(event, event.constantData->base_fee);
    }
    bool isWaiting(const CurrentEventInfo& event) const override {
        return LotteryBoxRules::CheckCanGetLotteryBoxReward(event.id());
    }
    /// Without a grade, of the lever.
    EventPool poolOf(int eventId, int grade) const override {
        // Ticket grades start at 1, which leaves 0 free to stand for the lever.
        return grade == 0 ? ticketPool(eventId) : boxPool(eventId, grade);
    }
} lotteryBoxGame;

void LotteryBoxRules::SetEventLotteryBoxInfo(int eventId) {
    auto box = lottery(eventId);
    if (!box) return;
    settings().set(GachaPongRules::capsuleEventLocalPosKey, "");
    box->leverCount = 0;
    box->currentDataStep = "1";
    box->remainRewardList.clear();
    // Each grade starts with nothing drawn and nothing used, as in "3_0_0".
    for (int grade = 1; grade <= ticketGrades; grade++) box->remainRewardList.push_back(fmt::format("{}_0_0", grade));
}

// The number comes straight from the event's constants and doesn't fall as tickets are drawn. It
// is 0 when the event isn't running.
int LotteryBoxRules::GetRemainRewardTicket(int eventId) {
    auto event = Events::running(eventId);
    return event ? event->constantData->limited_free_play_count : 0;
}

Found<CSVData::EventLotteryBoxData> LotteryBoxRules::GetEventLotteryBoxData(int eventId) {
    auto box = lottery(eventId);
    return box ? Events::tables().GetLotteryBoxData(eventId, Events::numberOf(box->currentDataStep)) : nullptr;
}

// Draws one ticket and counts it as drawn, which also saves. An empty pool answers no reward and
// leaves the lever's count alone.
DefsValue::EventRewardInfo LotteryBoxRules::GetEventLotteryTicket(int eventId) {
    auto ticket = ticketPool(eventId).Draw();
    if (!ticket) return Events::noReward();
    // The record needs no test here, since a pool without a lottery is empty and draws nothing.
    lottery(eventId)->leverCount++;
    UpdateEventLotteryReward(eventId, ticket->reward.grade, 1, 0);
    return ticket->reward;
}

DefsValue::EventRewardInfo LotteryBoxRules::GetLotteryBoxReward(int eventId, int grade) {
    if (!lottery(eventId)) return Events::noReward();
    auto reward = Events::take(eventId, boxPool(eventId, grade));
    // The box counts as used only when something came out of it, so a failed draw doesn't shrink
    // the number of boxes left.
    if (reward.rewardType != Event_Reward_Type::None) UpdateEventLotteryReward(eventId, grade, 0, 1);
    return reward;
}

// Adds `get` to the drawn number and `use` to the used one: "3_4_1" with a `get` of 1 and a `use`
// of 0 becomes "3_5_1".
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
    // Boxes go by tickets used, not drawn. With a stock of 10, 4 drawn and 1 used, the lever has 6
    // tickets left but 9 boxes are still closed, 3 of them for tickets already drawn.
    for (const Tickets& tickets : ticketsOf(eventId))
        if (tickets.grade == grade) return Boxes{std::max(most - tickets.used, 0), most};
    return Boxes{0, most};
}

// Grades without a limit have no box count, and for them holding the ticket is enough.
bool LotteryBoxRules::HasTicketFor(int eventId, int grade) {
    auto ticket = Events::tables().GetEventLotteryBoxTicketData(eventId, grade);
    auto boxes = GetBoxesLeft(eventId, grade);
    return GetEventLotteryBoxData(eventId) && ticket &&
           InventoryController::Instance()->IsHaveItem(ticket->reward_id) && (!boxes || boxes->left > 0);
}

// `HasTicketFor` should have said yes before this, as the row of the ticket is read without a
// test. The used number is not raised here but in `GetLotteryBoxReward`.
DefsValue::EventRewardInfo LotteryBoxRules::OpenBox(int eventId, int grade, const DefsValue::EventRewardInfo& reward) {
    Events::changeItem(Events::tables().GetEventLotteryBoxTicketData(eventId, grade)->reward_id, -1);
    Events::controller().GetEventEndReward(eventId, reward.rewardId);
    return Events::controller().GiveDrawn(eventId, reward, E_GetItemPrice::Event, grade);
}

bool LotteryBoxRules::CheckCanGetLotteryBoxReward(int eventId) {
    // The loop ends at grade 5, so a ticket of the sixth grade alone doesn't make the event show
    // as waiting.
    for (int grade = 1; grade <= limitedTicketGrades + 1; grade++)
        if (HasTicketFor(eventId, grade)) return true;
    return false;
}
