#pragma once

#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

/// One of the fixed rewards of an event: `event-star`.
class EventZodiacStar : public Component {
public:
    FIELDS(EventZodiacStar, rewardIcon, amountTxt, notOpenStar, openedStar, endOpenStar, needPointTxt, getCountTxt)
    OPERATIONS(EventZodiacStar, _OnClickGetReward)

    /// A star whose letter would bring nothing new counts as claimed at once.
    void Init(const CSVData::EventShootingStarZodiacRewardData& star);
    void Show();

private:
    Routine _OnClickGetReward();
    void _TellWhatItNeeds() const;

    Ref<Image> rewardIcon;
    Ref<Object> notOpenStar, openedStar, endOpenStar; ///< the second while it can be claimed
    Ref<LocalFont> amountTxt, needPointTxt, getCountTxt;
    Found<const CSVData::EventShootingStarZodiacRewardData> _zodiacStarData;
};
