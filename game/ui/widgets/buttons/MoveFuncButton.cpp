/*
 * Showing, hiding, dragging and a new offset each change one value and call _Slide, which moves
 * and fades the buttons from wherever they are to the place that these values give.
 */
#include "game/ui/widgets/buttons/MoveFuncButton.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(MoveFuncButton)

void MoveFuncButton::onCreate() {
    // Kept before onEnable moves the buttons, as all places are reckoned from it.
    _origin = transform().anchoredPosition();
    if (list) list->SetDragEventDelegate({this, [this] { _OnDrag(true); }}, {this, [this] { _OnDrag(false); }});
}

void MoveFuncButton::onEnable() {
    _isDragged = false;
    transform().setAnchoredPosition(_origin - Vec2{0, _offSetY});
    get<CanvasGroup>()->setAlpha(0);
    _Slide();
}

void MoveFuncButton::DoShowBackButton() {
    _bShow = true;
    _Slide();
}

void MoveFuncButton::DoHideBackButton() {
    _bShow = false;
    _Slide();
}

void MoveFuncButton::DoSetOffsetY(float offsetY) {
    // An unchanged offset starts no slide, which would block touches for 0.3 s.
    if (std::exchange(_fAddOffsetY, offsetY) != offsetY) _Slide();
}

void MoveFuncButton::_OnDrag(bool isDragged) {
    _isDragged = isDragged;
    _Slide();
}

void MoveFuncButton::_Slide() {
    const Ref<CanvasGroup> group = get<CanvasGroup>();
    group->setTouchable(false);
    _backButtonSeq.kill();
    // With an _offSetY of 80 and an added offset of 30, the buttons stand 30 above their origin
    // when shown and 80 below it when not.
    _backButtonSeq = sequence()
                         .append(move(this, _origin + Vec2{0, _IsShown() ? _fAddOffsetY : -_offSetY}, 0.3f))
                         .join(fade(group, _IsShown() ? 1 : 0, 0.3f))
                         .then(this, [this, group] { group->setTouchable(_IsShown()); });
}
