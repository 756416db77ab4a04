/*
 * Declares a reward box that Init ties to one table row; until then updates and clicks do nothing,
 * and afterwards both go by that row and by the traveler found for its ticket.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

class EventBaseBingoUI;

/// A box along the bar of points: `bingo-box`.
class EventBingoRewardBox : public Component {
public:
    FIELDS(EventBingoRewardBox, rewardImg, rewardCountTxt, alarmMark, gotRewardObj)
    OPERATIONS(EventBingoRewardBox, OnClickGetBingoReward)

    void Init(const CSVData::EventBingoProgressRewardData& row);
    void UpdateBingoPointInfo();

private:
    void OnClickGetBingoReward();
    void _ShowContents(EventBaseBingoUI& screen) const;

    Ref<Image> rewardImg;
    Ref<LocalFont> rewardCountTxt;
    Ref<Object> alarmMark, gotRewardObj;
    Found<const CSVData::EventBingoProgressRewardData> _rewardData;
    Found<CSVData::TravelerData> _travelerData; ///< whom its ticket invites
};
