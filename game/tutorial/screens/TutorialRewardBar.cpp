/*
 * Fills in the icon and the amount, then lets one routine play the show motion to its end, play
 * the hide motion after it, and hide the object.
 */
#include "game/tutorial/screens/TutorialRewardBar.h"

#include "game/data/rules/Icons.h"
#include "game/ui/words/Playing.h"

COMPONENT(TutorialRewardBar)

void TutorialRewardBar::ShowRewardBar(DefsValue::E_MoneyType moneyType, int value) {
    object().hide(); // ends the one before
    object().show();
    rewardIconImg->setSprite(DefsFunc::GetMoneyIcon(moneyType));
    rewardValueTxt->showPlain("+{0}", value);
    _ComeAndGo();
}

Routine TutorialRewardBar::_ComeAndGo() {
    co_await play(object(), "RewardShow");
    co_await play(object(), "RewardHide");
    object().hide();
}
