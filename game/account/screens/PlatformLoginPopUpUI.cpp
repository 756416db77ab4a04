/*
 * Opens a sign-in invitation with its texts and callbacks packed in one parameter, takes these
 * over when the pop-up opens, and runs one callback when the player answers. Confirm, cancel and
 * the back key all end in the same answering step.
 */
#include "game/account/screens/PlatformLoginPopUpUI.h"

#include "game/platform/PlatformManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(PlatformLoginPopUpUI)

void PlatformLoginPopUpUI::DoOpenGoogleLoginPopUp() {
    if (!LocalUserInfo::Instance()->KnowsTheCamp() || PlatformManager::Instance().IsLogin()) return;
    UIManager::Instance().Show(E_UIType::PlatformLoginPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_social_login_campaign_name",
                                                     .descStr = "local_social_login_campaign_desc",
                                                     .onConfirmAction = Callback<void()>(
                                                         [] { PlatformManager::Instance().OnClickLoginGPGS(); })});
}

void PlatformLoginPopUpUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto& data = *param.as<UI::UIParamCommonData>();
    titleTxt->showPhrase(data.titleStr);
    detailTxt->showPhrase(data.descStr);
    _onReturnConfirm = data.onConfirmAction;
    _onReturnCancel = data.onCancelAction;
}

void PlatformLoginPopUpUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    _onReturnConfirm = _onReturnCancel = {};
}

bool PlatformLoginPopUpUI::BackKey() {
    OnClickCancel();
    return true;
}

/// Closed first, so that the answer may open something else.
void PlatformLoginPopUpUI::_Answer(Callback<void()> action) {
    // OnCloseStart empties both stored callbacks, so the answer is held here by value and can
    // still be called if closing gets to them first.
    Close();
    action();
}
