#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"

/// A line that is there for a moment: E_UIType::SystemMessageUI with UI::SystemMessageUIData. Another takes its place
/// for the time that is left.
class SystemMessageUI : public UIBase {
public:
    FIELDS(SystemMessageUI, messageText, closeTime)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void DoClose();

private:
    Ref<LocalFont> messageText;
    float closeTime = 1.6f;
    Callback<void()> _closeAction;
    Motion _timer;
};
