#pragma once

#include "game/Engine.h"

/// Types the short text on its object again and again, while the game waits for something.
class LoopPrintText : public Component {
public:
    FIELDS(LoopPrintText, printSpeed)

protected:
    void onEnable() override { _updateText = _Type(); }
    void onDisable() override { _updateText.stop(); }

private:
    Routine _Type();

    float printSpeed = 1; ///< letters in ten frames
    Routine _updateText;
};
