#include "game/ui/popups/DecoLoadingUI.h"

#include "game/ui/params/DecoParams.h"

COMPONENT(DecoLoadingUI)

void DecoLoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    bool enters = param.as<UI::UIParamDecoLoading>()->enterDecoMode;
    loadingText->SetLocalizedText(enters ? "local_deco_mode_enter" : "local_deco_mode_exit");
}
