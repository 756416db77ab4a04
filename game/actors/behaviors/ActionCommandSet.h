#pragma once

#include "game/actors/ActionCommand.h"

class ActionBehavior;

ENUM(ActionConditionType, CasterHappinessLevel, TargetHappinessLevel, CasterTravelerId, TargetTravelerId)

namespace Pebblestone::Actor {

struct ActionCondition {
    ActionConditionType conditionType = ActionConditionType::CasterHappinessLevel;
    std::vector<int> travelerIdList;
    int conditionValue = 0; ///< the least level
    FIELDS(ActionCondition, conditionType, travelerIdList, conditionValue)

    bool Holds(BaseActor& caster, BaseActor& target) const;
};

} // namespace Pebblestone::Actor

using Pebblestone::Actor::ActionCondition;

/// One way in which a special guest, the caster, and somebody who meets it, the target, spend a moment together.
class ActionCommandSet : public Component {
public:
    FIELDS(ActionCommandSet, conditionList, casterCommands, targetCommands, casterHehaviors, targetHehaviors)

    std::vector<ActionCondition> conditionList;
    std::vector<ActionCommand> casterCommands, targetCommands;
    std::vector<Ref<ActionBehavior>> casterHehaviors, targetHehaviors;

    void RequestAction(BaseActor& caster, BaseActor& target);

private:
    void _Queue(BaseActor& actor, const std::vector<ActionCommand>& commands,
                const std::vector<Ref<ActionBehavior>>& behaviors);
};
