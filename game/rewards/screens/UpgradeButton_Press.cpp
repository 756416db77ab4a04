/*
 * Buys at the touch and repeats while the finger stays, as a small machine of two states that
 * Execute() drives by time. _OnUpgrade() buys and enters Update with the button sunk; after one
 * step it rises into Press, and after another the next purchase follows. Everything that ends the
 * hold goes through _LetGo().
 */
#include "game/rewards/screens/UpgradeButton_Press.h"

#include "engine/store/Store.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/widgets/buttons/CustomButtonScale.h"

COMPONENT(UpgradeButton_Press)

void UpgradeButton_Press::onPointerDown(const Pointer&) {
    if (_bPointerDown || !Interactive()) return;
    if (IsUpgradeAble()) {
        _bPointerDown = true;
        _fSpeed = _fMaxSpeed;
        _OnUpgrade();
    } else {
        _Squeeze(); // it can't be paid, but it was felt
    }
    _CheckPressTip();
}

void UpgradeButton_Press::_OnUpgrade() {
    _fTime = 0;
    _pressState = E_PressState::Update;
    BaseUpgradeButton::_OnUpgrade();
    // The purchase may have used up what the next one needs, so the hold ends here instead of
    // sinking the button.
    if (!_MayGoOn()) return _LetGo();
    _ShowPressed(true);
    _PlaySound();
}

void UpgradeButton_Press::Execute(float fElapsed) {
    if (!_bPointerDown) return;
    if (!_MayGoOn()) return _LetGo();
    _fTime += fElapsed;
    if (_fTime < _fSpeed) return;
    if (_pressState == E_PressState::Update) {
        _fTime = 0;
        _pressState = E_PressState::Press;
        _ShowPressed(false);
    } else {
        // Each purchase takes 0.01 s off the step. By the default fields the second comes after
        // about 0.2 s, the third 0.18 s later, and in the end they are 0.08 s apart.
        _fSpeed = std::max(_fSpeed - 0.01f, _fMinSpeed);
        _OnUpgrade();
    }
}

void UpgradeButton_Press::_LetGo() {
    _bPointerDown = false;
    _ShowPressed(false);
}

void UpgradeButton_Press::onPointerUp(const Pointer&) { _LetGo(); }

void UpgradeButton_Press::SetInteractive(bool interactive) {
    GameRoutine::SetInteractive(interactive);
    if (interactive || !_bPointerDown) return;
    _LetGo();
    if (auto scale = get<CustomButtonScale>()) scale->StartScale();
}

/// What is hidden under a finger never hears of its end.
void UpgradeButton_Press::onEnable() {
    GameRoutine::onEnable();
    _LetGo();
}

// Whoever taps five times is told that one can hold it, once.

static constexpr const char* tipTextTypeAreaUpgrade = "TipTextTypeAreaUpgrade";
static constexpr int tipShown = 99;

void UpgradeButton_Press::_CheckPressTip() {
    constexpr int areasOpen = 8, holdLearnt = 25, taps = 5;
    if (upgradeButtonType != UpgradeButtonType::AreaUpgrade || settings().integer(tipTextTypeAreaUpgrade) == tipShown)
        return;
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    // The count comes last, so touches before the one tutorial or after the other don't add to it.
    if (!player.IsClearedTutorial(areasOpen) || player.IsClearedTutorial(holdLearnt) || ++_clickCount < taps) return;
    settings().set(tipTextTypeAreaUpgrade, tipShown);
    MessageSender::Instance().MenuTipTextShow("local_press_button_tip_desc", transform().screenArea().max().y);
}
