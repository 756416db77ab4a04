#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/CommonParams.h"

/// A line that is there for a moment: E_UIType::SystemMessageUI with UI::SystemMessageUIData. Another takes its place
/// for the time that is left. It stands in the first of its `places` where nothing else is written, or in the last.
class SystemMessageUI : public UIBase {
public:
    FIELDS(SystemMessageUI, places, message, messageText, closeTime)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void DoClose();

private:
    bool _IsFree(const Object& place) const;

    Ref<Object> places, message;
    Ref<LocalFont> messageText;
    float closeTime = 1.6f;
    Callback<void()> _closeAction;
    Motion _timer;
};
