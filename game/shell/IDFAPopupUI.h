#pragma once

#include "game/ui/UIBase.h"

/// Tells the player in the game's own words what the device is about to ask: whether ads may be chosen to suit them.
class IDFAPopupUI : public UIBase {
public:
    FIELDS(IDFAPopupUI)

    void OnCloseEnd() override;
};
