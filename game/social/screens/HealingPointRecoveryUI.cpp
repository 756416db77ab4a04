/*
 * Shows one plant, either growing with a countdown or ready with its harvest button, along with
 * the helpers of the current round. OnOpenStart resolves the plant from the parameter, and _Init
 * draws everything from it. A state message draws the screen again, and a harvest closes it
 * through the controller's callback.
 */
#include "game/social/screens/HealingPointRecoveryUI.h"

#include "game/framework/messages/SocialMessages.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/social/SocialController.h"
#include "game/social/screens/SocialManage_Profile.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(HealingPointRecoveryUI)

void HealingPointRecoveryUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto plant = param.as<UI::UIParamHealingPointRecoveryData>();
    _healingPointElement =
        plant ? HealingPointController::Instance()->GetHealingPointElementData(plant->objectId) : nullptr;
    // Without a plant parameter, or with an objectId that yields no element, the screen closes
    // before it hides the lobby or listens to messages. The code below can therefore rely on the
    // element.
    if (!_healingPointElement) return Close();
    keep(hideLobby());
    _Init();
    Listen(&HealingPointRecoveryUI::_OnUpdateHealingPointState);
}

void HealingPointRecoveryUI::_Init() {
    bool isGrowing = _healingPointElement->IsGrowing();
    inProductionObj->setShown(isGrowing);
    completeObj->setShown(!isGrowing);
    harvestBtn->setShown(!isGrowing);
    // The countdown runs towards startTime, so that field is read here as the moment when growth
    // ends.
    if (isGrowing)
        inProductionRemainTimeText->countDownTo(_healingPointElement->localObjectData.startTime,
                                                {.style = TimeStyle::Clock});
    int grown = HealingPointElement::NormalProductionPoint(), helped = HealingPointElement::HelpProducePoint();
    completeProductionText->show("local_healing_point_recovery_total_production_count", grown + helped);
    completeProductionDetailText1->show("local_healing_point_recovery_normal_production_count", grown);
    completeProductionDetailText2->show("local_healing_point_recovery_help_me_production_count", helped);
    friendDescText->show(isGrowing ? "local_healing_point_recovery_help_me_inproduction_desc"
                                   : "local_healing_point_recovery_help_me_complete_desc");
    // Must be set before the list is shown, since _FillRow indexes into this copy.
    _helpers = SocialController::Instance()->GetHelpMeCurrentRoundList();
    helpers->object().setShown(!_helpers.empty());
    helpers->show(int(_helpers.size()), {this, &HealingPointRecoveryUI::_FillRow});
}

void HealingPointRecoveryUI::_FillRow(Object& row, int index) {
    row.find("_profile")->get<SocialManage_Profile>()->SetData(*_helpers[size_t(index)]);
}

void HealingPointRecoveryUI::_OnUpdateHealingPointState(const Message::UpdateHealingPointState& update) {
    // Friends' plants and updates to unripe plants leave the screen as it is.
    if (update.isFriend || !update.healingPointElement->IsRipe()) return;
    _Init();
    // The screen has already turned to its ripe state with the helpers known so far; this draws it
    // again once the list has been loaded.
    SocialController::Instance()->LoadHelpMeListByCurrentRound({this, &HealingPointRecoveryUI::_Init});
}

Routine HealingPointRecoveryUI::OnClickBtnHealingPointRecovery() {
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    HealingPointController::Instance()->GetHealingPointReward(_healingPointElement, {this, &UIBase::Close});
}

void HealingPointRecoveryUI::OnClickBtnGuide() { openGuide(33); }
