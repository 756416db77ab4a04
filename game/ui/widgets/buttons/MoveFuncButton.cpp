#include "game/ui/widgets/buttons/MoveFuncButton.h"

COMPONENT(MoveFuncButton)

void MoveFuncButton::Init() {
    _HideAtOnce();
    if (!_origin) _origin = _btnRectTr->transform().anchoredPosition(); // later it has left that place
    _bShow = false;
    _fAddOffsetY = 0;
}

Motion MoveFuncButton::_Slide(float direction) const {
    return move(_btnRectTr, _origin.value_or(Vec2()) + Vec2{0, direction * (_offSetY + _fAddOffsetY)}, 0.3f);
}

void MoveFuncButton::DoShowBackButton(bool bFade) {
    _bShow = true;
    _SlideIn(_backButtonPanelCanvasGroup, _Slide(1), bFade);
}

void MoveFuncButton::DoHideBackButton() {
    _bShow = false;
    _SlideOut(_backButtonPanelCanvasGroup, _Slide(-1));
}

void MoveFuncButton::DoSetOffsetY(float offsetY) {
    if (std::exchange(_fAddOffsetY, offsetY) != offsetY && _bShow) DoShowBackButton(false);
}
