/*
 * Picks the text by whether decorating is entered or left, and hides it when opened without that
 * data.
 */
#include "game/ui/popups/DecoLoadingUI.h"

#include "game/ui/params/DecoParams.h"

COMPONENT(DecoLoadingUI)

void DecoLoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto loading = param.as<UI::UIParamDecoLoading>();
    loadingTextObj->setShown(bool(loading));
    if (loading) loadingText->show(loading->enterDecoMode ? "local_deco_mode_enter" : "local_deco_mode_exit");
}
