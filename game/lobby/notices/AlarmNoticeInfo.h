#pragma once

#include "game/Engine.h"

class MenuContentUnlockNotice;
class MenuPackageNotice;

/// What the player is told once the lobby is free, one after another: of a package in its last hour, of what has been
/// unlocked, and of new packages.
class AlarmNoticeInfo : public Component {
public:
    FIELDS(AlarmNoticeInfo, packageNotice, contentUnlockNotice)

    Ref<MenuPackageNotice> packageNotice;
    Ref<MenuContentUnlockNotice> contentUnlockNotice;

    /// Shows what is new at the start of play, and whenever an offer has been closed.
    void ShowFirstOpenUI();
    void ShowInfo();
};
