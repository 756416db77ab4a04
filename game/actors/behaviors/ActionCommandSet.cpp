#include "game/actors/behaviors/ActionCommandSet.h"

#include "game/actors/BaseActor.h"
#include "game/actors/behaviors/ActionBehavior.h"

COMPONENT(ActionCommandSet)

bool ActionCondition::Holds(BaseActor& caster, BaseActor& target) const {
    switch (conditionType) {
    case ActionConditionType::CasterHappinessLevel:
        return caster.HappinessLevel().GetHappinessLevel() >= conditionValue;
    case ActionConditionType::TargetHappinessLevel:
        return target.HappinessLevel().GetHappinessLevel() >= conditionValue;
    case ActionConditionType::CasterTravelerId: return contains(travelerIdList, caster.actorId);
    case ActionConditionType::TargetTravelerId: return contains(travelerIdList, target.actorId);
    }
    return false;
}

void ActionCommandSet::RequestAction(BaseActor& caster, BaseActor& target) {
    _Queue(target, targetCommands, targetHehaviors);
    _Queue(caster, casterCommands, casterHehaviors);
}

/// Whoever has nothing to play is done at once, or it would stand there for ever.
void ActionCommandSet::_Queue(BaseActor& actor, const std::vector<ActionCommand>& commands,
                              const std::vector<Ref<ActionBehavior>>& behaviors) {
    if (commands.empty()) actor.Release();
    for (ActionCommand command : commands) {
        command.startActionCallback = {this, std::bind_front(ActionBehavior::TellStart, std::cref(behaviors))};
        command.endActionCallback = {this, std::bind_front(ActionBehavior::TellEnd, std::cref(behaviors))};
        actor.PushActionCommand(command);
    }
}
