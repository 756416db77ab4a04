#include "game/actors/activators/SpotConditionActivator.h"

#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/economy/SkillElement.h"
#include "game/framework/messages/LandMarkMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/travelers/TravelerController.h"

COMPONENT(SpotConditionActivator)
COMPONENT(LandMarkConditionActivator)

void SpotConditionActivator::onEnable() {
    _messages.Listen(eMESSAGE_CODE::UpdateVisitingInfo, this, &SpotConditionActivator::_CheckCondition);
    _messages.Listen(eMESSAGE_CODE::TravelersChange, this, &SpotConditionActivator::_OnTravelersChange);
    _messages.Listen(this, &SpotConditionActivator::_OnTravelerMove);
    _messages.Listen(this, &SpotConditionActivator::_OnUseSkill);
    _CheckCondition();
}

void SpotConditionActivator::onDisable() {
    LeaveTheDay();
    _messages.StopListening();
}

void SpotConditionActivator::EnableSpots(bool enable) {
    const bool isOn = enable == isActiveCheck;
    for (const auto& spot : targetSpots) {
        if (ignoreParentSpot) spot->SetActivate(isOn);
        spot->Switch(isOn);
    }
}

void SpotConditionActivator::DelayActivate(float seconds, bool activation) {
    _delayedActivate.stop();
    _delayedActivate = _ActivateLater(seconds, activation);
}

Routine SpotConditionActivator::_ActivateLater(float seconds, bool activation) {
    co_await gameSeconds(seconds);
    EnableSpots(activation);
}

void SpotConditionActivator::_CheckCondition() {
    switch (condition) {
    case ActivateCondition::VisitActor:
        return EnableSpots(bool(InteractiveObjectManager::Instance().GetAllActor(targetId)));
    case ActivateCondition::DayTime: return FollowTheDay();
    case ActivateCondition::Delay: EnableSpots(false); return DelayActivate(delay, true);
    case ActivateCondition::SkillActivating: return EnableSpots(false);
    case ActivateCondition::FriendCount:
        return EnableSpots(TravelerController::Instance()->OnlyNormalTravelerCount() >= inviteCount);
    default: return EnableSpots(true);
    }
}

static bool compare(float value, ConditionOperator how, float with) {
    switch (how) {
    case ConditionOperator::NotEqual: return value != with;
    case ConditionOperator::Less: return value < with;
    case ConditionOperator::LessEqual: return value <= with;
    case ConditionOperator::Greater: return value > with;
    case ConditionOperator::GreatEqual: return value >= with;
    }
    return false;
}

void SpotConditionActivator::UpdateDayTime(float time) {
    if (condition == ActivateCondition::DayTime) EnableSpots(compare(time, conditionOperator, targetDayTime));
}

void SpotConditionActivator::_OnTravelersChange() {
    if (condition == ActivateCondition::VisitActor) _CheckCondition();
}

void SpotConditionActivator::_OnTravelerMove(const Message::TravelerNavGroup& message) {
    if (condition == ActivateCondition::VisitActor && message.travelerId == targetId) _CheckCondition();
}

void SpotConditionActivator::_OnUseSkill(const Message::DeactiveUseSkill& message) {
    if (!message.SkillElement || message.SkillElement->skillId != targetSkillId) return;
    EnableSpots(true);
    DelayActivate(duration, false);
}
