#pragma once

#include "engine/ui/Toggle.h"
#include "game/ui/UIBase.h"

/// Tells what the code on a photo is for, until the player has heard enough of it.
class SocialPopupUI : public UIBase {
public:
    FIELDS(SocialPopupUI, toggleBtn)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;

private:
    Routine _LetFingersLand();

    Ref<Toggle> toggleBtn;
};
