#pragma once

#include "game/actors/states/ActorBehavior.h"
#include "game/data/Enumerations.h"

// States that decide which comes next. Most write the animator's "Result".

struct WeightResult {
    int resultParam = 0;
    float weight = 0;
    FIELDS(WeightResult, resultParam, weight)
};

class RandResultBehavior : public StateBehavior {
    FIELDS(RandResultBehavior, results)
    std::vector<WeightResult> results;
    static int RandWegiht(const std::vector<WeightResult>& paramList);
    void onEnter(Animator& animator) override;
};

/// Fires "EndInternalLoop" after some game seconds.
class RandomLoopBehavior : public StateBehavior {
    FIELDS(RandomLoopBehavior, minDuration, maxDuration)
    float minDuration = 5, maxDuration = 20;
    void onEnter(Animator&) override;
    void onMove(Animator& animator) override;

private:
    std::optional<double> _end;
};

/// The pivot of something that it wears, another each time; -1 when it wears nothing.
class BranchAccessoryBehavior : public ActorBehavior {
    FIELDS(BranchAccessoryBehavior)
    void Enter(BaseActor& actor, Animator& animator) override;

private:
    AttachPivotType _lastPlayed = AttachPivotType::None;
};

/// While the player watches it closely, it may show off what it wears.
class BranchIdleBehavior : public ActorBehavior {
    FIELDS(BranchIdleBehavior, baseIdle, accessoryIdle)
    WeightResult baseIdle, accessoryIdle;
    void Enter(BaseActor& actor, Animator& animator) override;
};

struct HappinessBranchData {
    int happinessLevel = 0, animationCount = 1;
    FIELDS(HappinessBranchData, happinessLevel, animationCount)
};

/// The happier it is, the more animations it chooses from.
class HappinessBranchBehavior : public ActorBehavior {
    FIELDS(HappinessBranchBehavior, datas)
    std::vector<HappinessBranchData> datas;
    void Enter(BaseActor& actor, Animator& animator) override;
};
