#pragma once

#include "game/framework/loop/GameRoutine.h"
#include "game/rewards/screens/BaseUpgradeButton.h"

ENUM(UpgradeButtonType, None, AreaUpgrade, HappyLevelUpgrade)

/// Buys at the first touch, and goes on while it is held, faster and faster: `hold-button` of the kit.
class UpgradeButton_Press : public GameRoutine<BaseUpgradeButton>, public HoverHandler {
public:
    FIELDS(UpgradeButton_Press, upgradeButtonType, _fMaxSpeed, _fMinSpeed)

    void SetInteractive(bool interactive) override;
    void Execute(float fElapsed) override;

    void onPointerDown(const Pointer& pointer) override;
    void onPointerUp(const Pointer& pointer) override;
    void onPointerExit(const Pointer& pointer) override { onPointerUp(pointer); }

protected:
    void onEnable() override;
    void onPause(bool) override { _LetGo(); }
    void _OnUpgrade() override;

private:
    /// Each upgrade is two steps: the button sinks with it, and rises before the next.
    enum class E_PressState { Press, Update };
    bool _MayGoOn() const { return IsUpgradeAble() && Interactive(); }
    void _LetGo();
    void _CheckPressTip();

    UpgradeButtonType upgradeButtonType = UpgradeButtonType::None; ///< that of an area teaches the player to hold it
    float _fMaxSpeed = 0.1f, _fMinSpeed = 0.04f;                   ///< seconds of a step, at first and in the end

    bool _bPointerDown = false;
    E_PressState _pressState = E_PressState::Press;
    float _fTime = 0, _fSpeed = 0;
    int _clickCount = 0;
};
