#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Welcomes the player back with what the camp has earned meanwhile, and twice that after an ad.
class MoneyRewardUI_Offline : public UIBase {
public:
    FIELDS(MoneyRewardUI_Offline, goldTxt, heartTxt, currentTimeTxt, maxTimeTxt, timeBar)
    OPERATIONS(MoneyRewardUI_Offline, OnClickGetReward, OnClickGetRewardAfterAds)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;
    void OnClickGetReward();
    Routine OnClickGetRewardAfterAds();

private:
    Ref<LocalFont> goldTxt, heartTxt, currentTimeTxt, maxTimeTxt;
    Ref<Slider> timeBar;
};
