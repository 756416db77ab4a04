/*
 * Follows one finger at a time and passes its positions to the three callbacks given to Init. A
 * press always takes over, while moves and releases count only for the finger being followed.
 */
#include "game/ui/widgets/drag/CommonDragPanel.h"

COMPONENT(CommonDragPanel)

void CommonDragPanel::Init(Action beginAction, Action dragAction, Action endAction) {
    _beginAction = std::move(beginAction);
    _dragAction = std::move(dragAction);
    _endAction = std::move(endAction);
}

void CommonDragPanel::onPointerDown(const Pointer& pointer) {
    _finger = pointer.finger;
    _beginAction(pointer.position);
}

void CommonDragPanel::onDrag(const Pointer& pointer) {
    // Nobody is followed after a release or after onDisable, so the next finger that moves is
    // taken as a fresh press.
    if (!_finger) return onPointerDown(pointer);
    if (_finger == pointer.finger) _dragAction(pointer.position);
}

void CommonDragPanel::onPointerUp(const Pointer& pointer) {
    if (_finger != pointer.finger) return;
    // Cleared before the callback, so IsDrag() is already false inside it, and an onEndDrag after
    // the release finds no match and ends nothing twice.
    _finger.reset();
    _endAction(pointer.position);
}
