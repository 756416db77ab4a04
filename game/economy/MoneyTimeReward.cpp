/*
 * Runs the side effects of a state change once, and tells listeners on each call, even when the
 * state stays the same.
 */
#include "game/economy/MoneyTimeReward.h"

void MoneyTimeReward::ChangeRewardState(E_RewardState state) {
    if (state != _eState) {
        UpdateChangeState(_eState, state);
        _eState = state;
        UpdateQuickButton();
    }
    onChangeState(state);
}
