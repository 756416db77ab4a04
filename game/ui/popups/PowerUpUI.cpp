/*
 * Puts lines into free slots and takes the whole banner down after a wait. Each new line starts
 * the wait afresh, so all lines leave together; ClosePowerUp() starts it with 0 instead.
 */
#include "game/ui/popups/PowerUpUI.h"

COMPONENT(PowerUpUI)

void PowerUpUI::UpdatePowerValue(const std::string& icon_path, const Phrase& desc, const Phrase& value, bool bForce) {
    object().show();
    transform().setAnchoredPosition({0, _height});
    auto slot = bForce ? _listSlot.begin()
                       : std::find_if(_listSlot.begin(), _listSlot.end(), [](auto& line) { return !line->IsOpen(); });
    // With no slot free the line is dropped, yet the banner's time still starts again.
    if (slot != _listSlot.end()) (*slot)->Open(icon_path, desc, value);
    _tweenGroup->Show();
    _coUpdate.stop();
    _coUpdate = _CoUpdate(_waitTime);
}

void PowerUpUI::UpdatePowerValue(std::vector<PowerInfoData>& lines) {
    // Of five lines, three stay in the caller's list.
    for (int taken = 0; taken < 2 && !lines.empty(); taken++) {
        UpdatePowerValue(lines.front().icon_path, lines.front().desc, lines.front().value, false);
        lines.erase(lines.begin());
    }
}

void PowerUpUI::ClosePowerUp() {
    if (!_coUpdate.running()) return;
    _coUpdate.stop();
    _coUpdate = _CoUpdate(0);
}

Routine PowerUpUI::_CoUpdate(float waitTime) {
    co_await engineSeconds(waitTime);
    co_await engineSeconds(_tweenGroup->Hide());
    for (const Ref<PowerUpSlot>& slot : _listSlot) slot->Close();
    object().hide();
}
