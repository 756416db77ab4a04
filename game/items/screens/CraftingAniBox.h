#pragma once

#include "game/Engine.h"

/// Lets its children jump out of it one after another, for as long as it is shown.
class CraftingAniBox : public Component {
public:
    FIELDS(CraftingAniBox)

private:
    void onEnable() override { _Jump(); }
    Routine _Jump();
};
