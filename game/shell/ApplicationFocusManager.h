#pragma once

#include "game/Engine.h"

/// Tells the reminders when the player leaves the game and returns to it.
class ApplicationFocusManager : public Component {
public:
    FIELDS(ApplicationFocusManager)

private:
    void onFocus(bool focus) override;
};
