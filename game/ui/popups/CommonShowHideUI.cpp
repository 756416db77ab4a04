#include "game/ui/popups/CommonShowHideUI.h"

COMPONENT(CommonShowHideUI)

void CommonShowHideUI::Open() {
    _hideCoroutine.stop();
    object().show();
    TweenGroup(object(), "Show").restart();
}

void CommonShowHideUI::Close() {
    if (!object().active()) return;
    _hideCoroutine.stop();
    _hideCoroutine = _CoHide();
}

Routine CommonShowHideUI::_CoHide() {
    TweenGroup hiding(object(), "Hide");
    hiding.restart();
    co_await until([&] { return !hiding.playing(); });
    object().hide();
}
