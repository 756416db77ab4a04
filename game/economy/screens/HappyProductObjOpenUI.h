#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class PayButton;

/// Sells the next thing that gives hearts, while the camera looks at it.
class HappyProductObjOpenUI : public UIBase {
public:
    FIELDS(HappyProductObjOpenUI, heartUpTxt, openBtn, targetOffset)
    OPERATIONS(HappyProductObjOpenUI, OnClickOpen)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnClickOpen();

private:
    Ref<LocalFont> heartUpTxt;
    Ref<PayButton> openBtn;
    Vec3 targetOffset;
    int _dataId = 0;
};
