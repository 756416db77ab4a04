#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

#include <optional>

/// A lever gives tickets of six grades, of which the first four run out; a ticket opens a box of its grade. Draws are
/// counted and saved, and the screen grants them.
class LotteryBoxRules {
public:
    static constexpr int catchRewardEvent = 27; ///< whose third grade gives nothing twice

    static void SetEventLotteryBoxInfo(int eventId);
    static int GetRemainRewardTicket(int eventId); ///< capsules to show
    static engine::Found<CSVData::EventLotteryBoxData> GetEventLotteryBoxData(int eventId);

    static DefsValue::EventRewardInfo GetEventLotteryTicket(int eventId);
    static DefsValue::EventRewardInfo GetLotteryBoxReward(int eventId, int grade);
    static void UpdateEventLotteryReward(int eventId, int ticketRank, int get, int use);

    struct Boxes {
        int left, most;
    };
    static std::optional<Boxes> GetBoxesLeft(int eventId, int grade); ///< none for a grade that never runs out

    static bool HasTicketFor(int eventId, int grade); ///< and its box is still there
    /// Takes the ticket for it, and answers what it has given.
    static DefsValue::EventRewardInfo OpenBox(int eventId, int grade, const DefsValue::EventRewardInfo& reward);

    /// Whether a ticket can be used.
    static bool CheckCanGetLotteryBoxReward(int eventId);
};
