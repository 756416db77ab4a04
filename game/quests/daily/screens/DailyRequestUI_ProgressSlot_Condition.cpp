/*
 * Shows one item or decoration a request asks for, with its icon, its count and a colour that
 * tells whether it is met. RequestNeedView calls _OnUpdate when a need is set and again on its
 * updates, so the look is rebuilt from _element. A click reads the same element to choose between
 * the deco screen and the payment check.
 */
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_Condition.h"

#include "game/data/rules/Icons.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/quests/daily/DailyRequestQuestElement.h"
#include "game/rewards/Price.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(DailyRequestUI_ProgressSlot_Condition)

void DailyRequestUI_ProgressSlot_Condition::_OnUpdate() {
    using DefsValue::E_RewardType;
    // RequestNeedView sets _element before it calls this; a click can come without one and has to
    // check.
    const DailyRequestQuestElement& need = *_element;
    icon->setSprite(
        DefsFunc::GetRewardIcon(need.IsDeco() ? E_RewardType::Deco : E_RewardType::Item, need.NeedItemId()));
    grade->object().setShown(need.IsDeco());
    if (need.IsDeco()) grade->SetDeco(need.NeedItemId());
    countTxt->showPlain("{0}/{1}", need.CurrentItemCount(), need.NeedItemAmount());
    countTxt->font()->setColor(need.IsFillQuestCount() ? completeColor : deCompleteColor);
}

/// A decoration can be made. Of anything else the player reads where it comes from.
void DailyRequestUI_ProgressSlot_Condition::OnClickMakingUI() {
    if (!_element) return;
    if (!_element->IsDeco())
        (void)canPayOrTell(Price::ofItem(_element->NeedItemId(), _element->NeedItemAmount()));
    else if (DecoObjectController::Instance()->IsCustomOpen())
        DecoModeController::Instance()->EnterDecoMode({}, UI::DecoMakingUIData{.itemId = _element->NeedItemId()});
}
