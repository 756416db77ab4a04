/*
 * Asks the subclass for the target's size and for its own size from that. What it remembers is the
 * target's size, so Execute can tell when that changes.
 */
#include "game/ui/widgets/layout/FollowingSize.h"

#include "engine/ui/Layout.h"

void FollowingSize::CheckFixedSize() {
    Layout::arrangeChanged(); // what it follows may be a layout
    _prevSize = _TargetSize();
    if (!_prevSize) return;
    transform().setSize(_SizeFor(*_prevSize));
    Layout::arrangeChanged();
}

void FollowingSize::Execute(float) {
    if (checkUpdate && _TargetSize() != _prevSize) CheckFixedSize();
}
