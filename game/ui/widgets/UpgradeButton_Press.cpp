/*
 * A touch that can be paid upgrades at once and starts the hold, which Execute then drives frame
 * by frame. It alternates two timed steps, the button rising and the next upgrade, until a
 * release, an exit, a pause or an unusable button clears _bPointerDown. Each touch on a usable
 * button also counts towards the tip about holding.
 */
#include "game/ui/widgets/UpgradeButton_Press.h"

#include "engine/store/Store.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/SoundManager.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(UpgradeButton_Press)

void UpgradeButton_Press::onPointerDown(const Pointer& pointer) {
    GameRoutine::onPointerDown(pointer);
    if (!pointer.primary || !Button::usable()) return;
    if (IsUpgradeAble()) {
        _bPointerDown = true;
        _fSpeed = _fMaxSpeed;
        _OnUpgrade();
    } else {
        giveWay(true); // it can't be paid, but it was felt
    }
    _CheckPressTip();
}

void UpgradeButton_Press::_OnUpgrade() {
    _fTime = 0;
    _pressState = E_PressState::Update;
    if (auto sounds = SoundManager::Instance()) sounds->PlayEvent(soundPrefab);
    giveWay(true);
    click();
    // The click may have left the button unusable, and then the hold ends here.
    if (!usable()) _Release();
}

void UpgradeButton_Press::Execute(float fElapsed) {
    if (!_bPointerDown) return;
    if (!usable()) return _Release();
    _fTime += fElapsed;
    if (_fTime < _fSpeed) return;
    // What is left over is dropped, so a slow frame makes one step, not several.
    _fTime = 0;
    if (_pressState == E_PressState::Update) {
        _pressState = E_PressState::Press;
        giveWay(false);
    } else {
        // Two steps make one upgrade: with the defaults the second comes 0.2 s after the first,
        // the third 0.18 s after that, down to 0.08 s.
        _fSpeed = std::max(_fSpeed - 0.01f, _fMinSpeed);
        _OnUpgrade();
    }
}

void UpgradeButton_Press::_Release() {
    _bPointerDown = false;
    giveWay(false);
}

void UpgradeButton_Press::onPointerUp(const Pointer& pointer) {
    GameRoutine::onPointerUp(pointer);
    _Release();
}

void UpgradeButton_Press::onPointerExit(const Pointer& pointer) {
    GameRoutine::onPointerExit(pointer);
    _Release();
}

void UpgradeButton_Press::onDisable() {
    _bPointerDown = false;
    GameRoutine::onDisable();
}

// Who taps five times is told that one can hold it, once.

static constexpr const char* tipKey = "TipTextTypeAreaUpgrade";
static constexpr int tipShown = 99;

// Only tipShown is ever saved here, so a count that stopped below five isn't kept.
void UpgradeButton_Press::onStart() { _clickCount = int(settings().integer(tipKey)); }

void UpgradeButton_Press::_CheckPressTip() {
    constexpr int areasOpen = 8, holdLearnt = 25, taps = 5;
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    // The count stands last, so that only touches on an area button between the two tutorial steps
    // raise it.
    if (upgradeButtonType != UpgradeButtonType::AreaUpgrade || _clickCount == tipShown ||
        !player.IsClearedTutorial(areasOpen) || player.IsClearedTutorial(holdLearnt) || ++_clickCount < taps)
        return;
    _clickCount = tipShown;
    settings().set(tipKey, tipShown);
    MessageSender::Instance().MenuTipTextShow("local_press_button_tip_desc", transform().screenArea().max().y);
}
