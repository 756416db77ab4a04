/*
 * Ties an icon to a target: the icon follows while the target exists, and goes back to the pool
 * once it is gone.
 */
#include "game/travelers/icons/WorldIconSlot.h"

#include "game/ui/Words.h"

COMPONENT(WorldIconSlot)

void WorldIconSlot::Init(const WorldIcon::WorldIconInfo& info) {
    _iconInfo = info;
    object().show();
    _UpdatePosition();
    play(object(), "Open");
}

void WorldIconSlot::Remove() {
    RemoveTarget();
    // Makes Target() null, so that later taps and position updates do nothing.
    _iconInfo = {};
    object().hide();
}

void WorldIconSlot::Execute(float fElapsed) {
    if (Target()) return WorldPositionFollow::Execute(fElapsed);
    Remove();
    ReturnToPool();
}

void WorldIconSlot::_UpdatePosition() {
    if (!Target()) return;
    SetTargetPosition(Target()->transform().position() + _positionOffset);
    WorldPositionFollow::_UpdatePosition();
}

void WorldIconSlot::OnClickIcon() {
    if (!Target()) return;
    if (!isOnlineOrTell()) return;
    _iconInfo.onReturnIconUI(this);
}
