/*
 * Lets animator states choose what plays next. Most of these behaviors write a number to the
 * result parameter on entry, drawn by weight, by worn accessory or by happiness; the random loop
 * instead fires a trigger when its time is up.
 */
#include "game/actors/states/BranchBehaviors.h"

#include "engine/motion/Animator.h"
#include "game/actors/BaseActor.h"
#include "game/data/Draw.h"
#include "game/data/definitions/DefsAnimation.h"

COMPONENT(RandResultBehavior)
COMPONENT(RandomLoopBehavior)
COMPONENT(BranchAccessoryBehavior)
COMPONENT(BranchIdleBehavior)
COMPONENT(HappinessBranchBehavior)

int RandResultBehavior::RandWegiht(const std::vector<WeightResult>& paramList) {
    auto* drawn = drawByShare(paramList, &WeightResult::weight, worldDice());
    // When nothing is drawn the first entry serves, so the list must not be empty: at(0) would
    // throw.
    return (drawn ? *drawn : paramList.at(0)).resultParam;
}

void RandResultBehavior::onEnter(Animator& animator) { animator.set(DefsAnimation::param_Result, RandWegiht(results)); }

void RandomLoopBehavior::onEnter(Animator&) { _end = clocks().game() + worldDice().range(minDuration, maxDuration); }

void RandomLoopBehavior::onMove(Animator& animator) {
    // The end time is cleared once it has passed, so the trigger fires once for each entry into
    // the state.
    if (!_end || clocks().game() <= *_end) return;
    _end.reset();
    animator.fire(DefsAnimation::trigger_EndInternalLoop);
}

void BranchAccessoryBehavior::Enter(BaseActor& actor, Animator& animator) {
    std::vector<AttachPivotType> worn;
    for (auto& [pivot, part] : actor.GetAccessories()) worn.push_back(pivot);
    // With two or more accessories the last one shown is left out, so none comes twice in a row; a
    // single one may repeat.
    if (worn.size() > 1) std::erase(worn, _lastPlayed);
    _lastPlayed = worn.empty() ? AttachPivotType::None : anyOf(worn);
    animator.set(DefsAnimation::param_Result, int(_lastPlayed));
}

void BranchIdleBehavior::Enter(BaseActor& actor, Animator& animator) {
    const bool mayShowOff = actor.IsViewed() && !actor.GetAccessories().empty();
    animator.set(DefsAnimation::param_Result,
                 mayShowOff ? RandResultBehavior::RandWegiht({baseIdle, accessoryIdle}) : baseIdle.resultParam);
}

void HappinessBranchBehavior::Enter(BaseActor& actor, Animator& animator) {
    if (datas.empty()) return;
    const int level = !actor.LocalData ? 0 : actor.HappinessLevel().GetHappinessLevel();
    // Finds the highest step that the level has reached, with 100 ranking the unreached ones last.
    // For steps 0, 3 and 6 at level 4 the distances are 4, 1 and 100, so step 3 is taken.
    auto reached = std::ranges::min_element(
        datas, {}, [&](auto& step) { return level >= step.happinessLevel ? level - step.happinessLevel : 100; });
    animator.set(DefsAnimation::param_Result, datas.size() == 1 ? 0 : worldDice().below(reached->animationCount));
}
