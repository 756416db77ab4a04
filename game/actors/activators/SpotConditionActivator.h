#pragma once

#include "game/actors/spots/BaseSpot.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/scenery/weather/IDayTimeUpdater.h"

namespace Message {
struct DeactiveUseSkill;
struct TravelerNavGroup;
} // namespace Message

ENUM(ActivateCondition, None = -1, VisitActor, DayTime, Delay, SkillActivating, FriendCount)
ENUM(ConditionOperator, NotEqual, Less, LessEqual, Greater, GreatEqual)

/// Switches spots on and off as a condition comes and goes. It must not stand on one of them.
class SpotConditionActivator : public IDayTimeUpdater {
public:
    FIELDS(SpotConditionActivator, isActiveCheck, ignoreParentSpot, targetSpots, condition, conditionOperator,
           targetDayTime, targetId, delay, targetSkillId, duration, inviteCount)

    bool isActiveCheck = true;     ///< false turns every decision round
    bool ignoreParentSpot = false; ///< slots of groups are switched too
    std::vector<Ref<BaseSpot>> targetSpots;
    ActivateCondition condition = ActivateCondition::VisitActor;
    ConditionOperator conditionOperator = ConditionOperator::NotEqual;
    float targetDayTime = 0;
    int targetId = 0; ///< of the traveler who must be there
    float delay = 1;
    int targetSkillId = 0;
    float duration = 60; ///< game seconds after that skill was used
    int inviteCount = 0;

    virtual void EnableSpots(bool enable);
    void DelayActivate(float seconds, bool activation);
    void UpdateDayTime(float time) override;

protected:
    void onStart() override {}
    void onEnable() override;
    void onDisable() override;

private:
    void _CheckCondition();
    void _OnTravelersChange();
    void _OnTravelerMove(const Message::TravelerNavGroup& message);
    void _OnUseSkill(const Message::DeactiveUseSkill& message);
    Routine _ActivateLater(float seconds, bool activation);

    MessageListeners _messages;
    Routine _delayedActivate;
};

/// The same, from a level of its landmark on.
class LandMarkConditionActivator : public SpotConditionActivator {
public:
    FIELDS(LandMarkConditionActivator, conditionLevel)

    int conditionLevel = 1;

    /// Counts from the next check on.
    void SetLevel(int level) { _levelConditionSuccess |= level >= conditionLevel; }
    void EnableSpots(bool enable) override { SpotConditionActivator::EnableSpots(enable && _levelConditionSuccess); }

private:
    bool _levelConditionSuccess = false;
};
