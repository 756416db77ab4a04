#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;

/// A square of quests. Each whole line pays a point, and points open boxes. Cells count from 0, row by row.
class BingoRules {
public:
    using Box = CSVData::EventBingoProgressRewardData;
    static constexpr int clearedCell = -1;

    static void SetNewEventBingoQuest(int eventId, int slotCnt, bool isFree, bool doUpdate);
    /// Gives one cell another quest. False, and nothing is to be charged, when there is no other.
    static bool SetRefreshEventBingoQuest(int eventId, int slotNum);
    static void UpdateEventBingoPieceState(int eventId, int slotNum, int state);
    /// Notes a line as paid, and says whether that is new. With `isReset` the next board begins instead.
    static bool UpdateEventBingoLineOpenInfo(int eventId, bool isReset, int lineNum);
    static int GetMaxBingoLine(int eventId);
    static bool IsBoardWhole(int eventId); ///< the next one costs no wait

    static bool IsEventBingoRewardGet(int eventId, int slotIdx);
    static bool CanGetBox(const Box& box);
    /// What a box of chance draws from; none for others.
    static engine::Found<CSVData::ItemData> ChanceIn(const Box& box);
    /// Answers what was in it. A box of chance shows that by itself.
    static std::vector<DefsValue::EventRewardInfo> TakeBox(const Box& box);
    static DefsValue::EventRewardInfo
    UpdateEventBingoRewardInfo(int eventId, int slotIdx, const DefsValue::EventRewardInfo& rewardInfo, bool getReward);
    static bool _IsCanGetBingoReward(const CurrentEventInfo& eventInfo);
};
