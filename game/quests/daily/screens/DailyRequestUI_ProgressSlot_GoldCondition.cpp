/*
 * Shows the gold or hearts a request asks for as an icon, the needed amount and a bar, redrawn
 * from _element when RequestNeedView passes on an update.
 */
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_GoldCondition.h"

#include "game/data/rules/Icons.h"
#include "game/quests/daily/DailyRequestQuestElement.h"
#include "game/quests/screens/QuestGauge.h"

COMPONENT(DailyRequestUI_ProgressSlot_GoldCondition)

void DailyRequestUI_ProgressSlot_GoldCondition::_OnUpdate() {
    using DefsValue::E_MoneyType;
    const DailyRequestQuestElement& need = *_element;
    bool isGold = need.QuestType() == E_TravelerQuestType::GoldScale, isFilled = need.IsFillQuestCount();
    moneyIcon->setSprite(DefsFunc::GetMoneyIcon(isGold ? E_MoneyType::Gold : E_MoneyType::Heart));
    // A met need shows a full bar whatever the player holds now; else 250 of 1000 gives 25, and
    // the gauge gets 0.25.
    float percent = isFilled ? 100 : (need.CurrentMoney() * 100 / need.NeedMoneyAmount()).toFloat();
    gauge->show(Phrase::plain("{0}", need.NeedMoneyAmount()), percent * 0.01f, isFilled);
}
