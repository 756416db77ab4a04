/*
 * One call shows an amount of money, and the bar takes itself away after its motions.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/LocalFont.h"

/// Tells of a present of money.
class TutorialRewardBar : public Component {
public:
    FIELDS(TutorialRewardBar, rewardValueTxt, rewardIconImg)

    void ShowRewardBar(DefsValue::E_MoneyType moneyType, int value);

private:
    // Hides the object itself as well, so that it does not come back when what holds it is shown
    // again.
    void onDisable() override { object().hide(); }
    Routine _ComeAndGo();

    Ref<LocalFont> rewardValueTxt;
    Ref<Image> rewardIconImg;
};
