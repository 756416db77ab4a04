#include "game/ui/widgets/drag/CommonDragPanel.h"

COMPONENT(CommonDragPanel)

void CommonDragPanel::Init(Action beginAction, Action dragAction, Action endAction) {
    _beginAction = std::move(beginAction);
    _dragAction = std::move(dragAction);
    _endAction = std::move(endAction);
}

void CommonDragPanel::onPointerDown(const Pointer& pointer) {
    _bStartDrag = true;
    _beginAction(pointer.position);
}

void CommonDragPanel::onDrag(const Pointer& pointer) {
    if (_bStartDrag) _dragAction(pointer.position);
}

void CommonDragPanel::onPointerUp(const Pointer& pointer) {
    _bStartDrag = false;
    _endAction(pointer.position);
}
