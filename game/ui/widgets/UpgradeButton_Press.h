#pragma once

#include "engine/template/Template.h"
#include "game/shell/GameRoutine.h"
#include "game/ui/widgets/BaseUpgradeButton.h"

ENUM(UpgradeButtonType, None, AreaUpgrade, HappyLevelUpgrade)

/// Buys at the first touch, and goes on while it is held, faster and faster: `hold-button` of the kit.
class UpgradeButton_Press : public GameRoutine<BaseUpgradeButton> {
public:
    FIELDS(UpgradeButton_Press, upgradeButtonType, soundPrefab, _fMaxSpeed, _fMinSpeed)

    void Execute(float fElapsed) override;
    void onPointerDown(const Pointer& pointer) override;
    void onPointerUp(const Pointer& pointer) override;
    void onPointerExit(const Pointer& pointer) override;
    void onPointerClick(const Pointer&) override {}

protected:
    void onStart() override;
    void onDisable() override;
    void onPause(bool) override { _Release(); }
    void onState(ControlState state, bool atOnce) override { Control::onState(state, atOnce); }

private:
    /// Each upgrade is two steps: the button sinks with it, and rises before the next.
    enum class E_PressState { Press, Update };
    void _OnUpgrade();
    void _Release();
    void _CheckPressTip();

    UpgradeButtonType upgradeButtonType = UpgradeButtonType::None; ///< the first one teaches the player to hold it
    Asset<Template> soundPrefab;
    float _fMaxSpeed = 0.1f, _fMinSpeed = 0.04f; ///< seconds of a step, at first and in the end

    bool _bPointerDown = false;
    E_PressState _pressState = E_PressState::Press;
    float _fTime = 0, _fSpeed = 0;
    int _clickCount = 0;
};
