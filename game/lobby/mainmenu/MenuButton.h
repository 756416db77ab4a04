#pragma once

#include "game/Engine.h"

/// A tab of a MenuTab. Its tweens "Open" play when it is selected, those called "Close" when it is no longer.
class MenuButton : public Component {
public:
    FIELDS(MenuButton, _selectTab, _notselectTab, _lockObj)

    void SelectTab(bool bSelect);
    void Lock(bool bLock);
    bool IsLock() const { return _isLock; }

private:
    Ref<Object> _selectTab, _notselectTab;
    OptionalRef<Object> _lockObj;
    bool _isLock = false;
};
