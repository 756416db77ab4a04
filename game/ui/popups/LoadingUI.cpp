/*
 * Holds the loading sign back for `delay` seconds, so short waits pass without it. If another wait
 * opens between OnCloseStart() and OnCloseEnd(), a sign that was seen returns at once.
 */
#include "game/ui/popups/LoadingUI.h"

#include "engine/motion/Sequence.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(LoadingUI)
COMPONENT(ShopLoadingUI)

void LoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    if (!param) bgImg->setColor(basicBgColor);
    if (auto loading = param.as<UI::UIParamLoading>()) bgImg->setColor(loading->loadingBgColor);
    if (_wasSeen) loadingGroupObj->show();
    _sequence.kill();
    _sequence = sequence().wait(delay).call(this, [this] { loadingGroupObj->show(); });
}

void LoadingUI::OnCloseStart(bool bForceHide) {
    // Has to be read before the group is hidden below.
    _wasSeen = loadingGroupObj->shown();
    UIBase::OnCloseStart(bForceHide);
    _sequence.kill();
    loadingGroupObj->hide();
}

void LoadingUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    _wasSeen = false;
}
