#pragma once

#include "game/Engine.h"

/// A reward that time alone earns, and that the player claims at a popup.
class MoneyTimeReward : public Mortal {
public:
    enum class E_RewardState { None, CoolTime, RewardAble, Complete };

    E_RewardState RewardState() const { return _eState; }
    void ChangeRewardState(E_RewardState state);
    /// Whether there was something to open.
    virtual bool OpenUI() = 0;
    virtual void UpdateQuickButton() {}

    Event<E_RewardState> onChangeState;

protected:
    virtual void UpdateChangeState(E_RewardState, E_RewardState) {}

    E_RewardState _eState = E_RewardState::None;
    bool _bSyncTime = false; ///< it has been looked at by the server's clock
};
