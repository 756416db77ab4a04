#pragma once

#include "engine/ui/Image.h"
#include "game/data/EventRewardInfo.h"
#include "game/framework/localization/LocalFont.h"

/// Stays above a space: a place to tap, and a bubble with what the space holds. `space-mark`
class EventBoardMark : public Component {
public:
    FIELDS(EventBoardMark, bubble, rewardIconImg, rewardAmountTxt)
    OPERATIONS(EventBoardMark, OnClickSpace)

    void Init(int order);
    void ShowRewardInfo(const DefsValue::EventRewardInfo& reward);
    void HideRewardInfo() { bubble->hide(); }

private:
    void OnClickSpace();

    Ref<Object> bubble;
    Ref<Image> rewardIconImg;
    Ref<LocalFont> rewardAmountTxt;
    int _order = 0;
};
