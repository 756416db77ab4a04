#pragma once

#include "game/ui/UIBase.h"

/// The bar with all that the player owns.
class TopUI : public UIBase {
public:
    FIELDS(TopUI)

    /// Closes the panel of all moneys, if it is open.
    bool BackKey() override { return false; }
};
