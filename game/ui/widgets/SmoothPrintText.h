#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Types the text on its object letter by letter, a long one as quickly as a short one.
class SmoothPrintText : public Component {
public:
    FIELDS(SmoothPrintText, printSpeed, isLoop)

    void DoPrintManually(const std::string& text);
    void DoPrintOnce(const std::string& text); ///< all of it at once
    bool IsPrinting() const { return _typing.playing(); }

protected:
    void onEnable() override {
        if (isLoop) _Type();
    }
    void onDisable() override;

private:
    void _Type();

    float printSpeed = 1; ///< texts a second
    bool isLoop = false;  ///< begins by itself, again and again, as while the game waits for something
    Motion _typing;
};
