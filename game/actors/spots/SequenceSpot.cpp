/*
 * Chains spots into a path: when an actor is released here, it is sent on to one of the branches
 * instead of being let go. _GetNextSpot chooses the branch by the decision type, and only when it
 * returns null does the ordinary release of ActionSpot apply. Parent, nav group and ReleaseAll are
 * passed down to the branches, so a whole tree of sequences acts as one.
 */
#include "game/actors/spots/SequenceSpot.h"

#include "engine/motion/Animator.h"
#include "game/actors/BaseActor.h"
#include "game/data/Draw.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(SequenceSpot)

void SequenceSpot::onFieldsSet() {
    // Written branches win. Otherwise a nested sequence brings its own branchValue and a plain
    // spot counts as 1.
    if (!sequenceBranchDatas.empty()) return;
    for (const auto& spot : _SpotsBelow())
        sequenceBranchDatas.push_back({spot, spot.as<SequenceSpot>() ? spot.as<SequenceSpot>()->branchValue : 1});
}

void SequenceSpot::UpdateChild() {
    for (const auto& branch : sequenceBranchDatas)
        if (branch.spot) branch.spot->SetParent(*this);
}

void SequenceSpot::UpdateNavGroupIdRecursive(int groupId) {
    navGroupId = groupId;
    for (const auto& branch : sequenceBranchDatas)
        if (branch.spot) branch.spot->UpdateNavGroupIdRecursive(groupId);
}

void SequenceSpot::ReleaseActor(BaseActor& actor) {
    Ref<ActionSpot> next = _GetNextSpot();
    if (!next) return ActionSpot::ReleaseActor(actor);
    // The actor gives up this spot before the next one is asked to take it.
    _Vacate(actor);
    if (isTeleport && destinationPivot) {
        actor.animationController->restart();
        actor.InitAnimator();
        actor.PlaceAt(destinationPivot->transform());
    }
    next->RequestMovement(actor);
}

void SequenceSpot::ReleaseAll() {
    ActionSpot::ReleaseAll();
    for (const auto& branch : sequenceBranchDatas)
        if (branch.spot) branch.spot->ReleaseAll();
}

Ref<ActionSpot> SequenceSpot::_GetNextSpot() const {
    // A single branch is taken whatever the decision type, so its value does not matter.
    if (sequenceBranchDatas.size() < 2) return sequenceBranchDatas.empty() ? nullptr : sequenceBranchDatas[0].spot;
    if (decisionType == BranchDecisionType::TimeRatio) return _GetDayTimeSpot();
    if (decisionType == BranchDecisionType::RandomWeight) return _GetRandomWeightSpot();
    return anyOf(sequenceBranchDatas).spot;
}

Ref<ActionSpot> SequenceSpot::_GetRandomWeightSpot() const {
    auto* drawn = drawByShare(sequenceBranchDatas, &SequenceBranchData::value, worldDice());
    return drawn ? drawn->spot : nullptr;
}

Ref<ActionSpot> SequenceSpot::_GetDayTimeSpot() const {
    const float now = WeatherController::Instance() ? WeatherController::Instance()->dayTime : 0;
    // Takes the branch whose value is nearest to the current time: at 10, branches of 6 and 18 are
    // 4 and 8 away, so the first is taken.
    return std::ranges::min_element(sequenceBranchDatas, {},
                                    [&](auto& branch) { return std::fabs(branch.value - now); })
        ->spot;
}
