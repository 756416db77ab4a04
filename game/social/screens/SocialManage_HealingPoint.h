#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

class RewardIcon;

/// The season's healing points on their way to the next reward.
class SocialManage_HealingPoint : public Component {
public:
    FIELDS(SocialManage_HealingPoint, resetText, pointText, pointBar, itemIcon, alarmIconObj, rewardCompleteObj,
           rewardUI, rewardSlot, rewardName)
    OPERATIONS(SocialManage_HealingPoint, OnClickBtnGuide, OnClickBtnReward)

    Ref<Object> rewardUI; ///< presents an item or a decoration

    void Init();
    void Execute();
    void OnClickBtnGuide();
    void OnClickBtnReward();

private:
    void _PresentReward();

    Ref<LocalFont> resetText, pointText, rewardName;
    Ref<Slider> pointBar;
    Ref<Image> itemIcon;
    Ref<Object> alarmIconObj, rewardCompleteObj;
    Ref<RewardIcon> rewardSlot;
    double _shownSecond = 0;
};
