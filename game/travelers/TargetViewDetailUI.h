#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Goes with the camera to a traveler.
class TargetViewDetailUI : public UIBase {
public:
    FIELDS(TargetViewDetailUI, travelerName)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;

private:
    Ref<LocalFont> travelerName;
};
