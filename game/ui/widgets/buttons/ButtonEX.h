#pragma once

#include "engine/ui/Button.h"
#include "game/Engine.h"

class ButtonState;
class TabButtonState;

/// The button of all screens. Of a double tap it takes the first click alone, so that nothing is bought or opened
/// twice, and it tells each ButtonState below it how to look. With a TabButtonState it is a tab, and the current one
/// while it is not interactable.
class ButtonEX : public Button {
public:
    FIELDS(ButtonEX, fadeDuration, everyClick, beginsAd)
    OPERATIONS(ButtonEX, SetInteractable)

    void SetInteractable(bool enable) { setInteractable(enable); }
    bool takesClick(const Pointer& pointer) const override { return usable() && (everyClick || pointer.clicks <= 1); }
    bool isCostly() const override;

protected:
    void onCreate() override;
    void onState(ControlState state, bool atOnce) override;

private:
    float fadeDuration = 0.1f; ///< seconds from one colour to the next
    bool everyClick = false;   ///< also of a double tap
    bool beginsAd = false;
    std::vector<Ref<ButtonState>> _buttonStates;
    std::vector<Ref<TabButtonState>> _tabButtonStates;
};
