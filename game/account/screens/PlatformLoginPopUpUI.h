#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Invites the player to sign in with the makers of the device.
class PlatformLoginPopUpUI : public UIBase {
public:
    FIELDS(PlatformLoginPopUpUI, titleTxt, detailTxt)
    OPERATIONS(PlatformLoginPopUpUI, OnClickConfirm, OnClickCancel)

    /// Unless the player is a newcomer or signed in.
    static void DoOpenGoogleLoginPopUp();

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    bool BackKey() override;
    void OnClickConfirm() { _Answer(_onReturnConfirm); }
    void OnClickCancel() { _Answer(_onReturnCancel); }

private:
    void _Answer(Callback<void()> action);

    Ref<LocalFont> titleTxt, detailTxt;
    Callback<void()> _onReturnConfirm, _onReturnCancel;
};
