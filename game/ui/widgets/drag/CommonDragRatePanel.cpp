/*
 * Turns a drag into a begin, a stream of rates and an end; _bStartDrag gates the last two.
 */
#include "game/ui/widgets/drag/CommonDragRatePanel.h"

COMPONENT(CommonDragRatePanel)

void CommonDragRatePanel::Init(Callback<void()> beginAction, Callback<void(float)> dragAction,
                               Callback<void()> endAction) {
    _beginAction = std::move(beginAction);
    _dragAction = std::move(dragAction);
    _endAction = std::move(endAction);
}

void CommonDragRatePanel::onBeginDrag(const Pointer&) {
    _bStartDrag = true;
    _beginAction();
}

void CommonDragRatePanel::onDrag(const Pointer& pointer) {
    // After ForceEndDrag the rest of the same drag is ignored, until onBeginDrag sets the flag
    // again.
    if (!_bStartDrag) return;
    Vec2 way = (pointer.position - pointer.pressPosition) / transform().scale().xy();
    // With checkSize 200, a way of 50 gives 0.25, and one of 300 is held at 1.
    _dragAction(clamp((isXrate ? way.x : way.y) / checkSize, -1.f, 1.f));
}

void CommonDragRatePanel::_End() {
    // Both the end of the drag and onDisable come here, and the flag lets only the first of them
    // report.
    if (_bStartDrag) ForceEndDrag();
}

void CommonDragRatePanel::ForceEndDrag() {
    _bStartDrag = false;
    _endAction();
}
