#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Types the text on its object letter by letter, a long one as quickly as a short one. A tap anywhere shows all of it.
/// Both operations take the text that it has when they are given none, and do nothing while it is hidden.
class SmoothPrintText : public Component {
public:
    FIELDS(SmoothPrintText, printSpeed)

    void DoPrintManually(const std::string& text = "");
    void DoPrintOnce(const std::string& text = ""); ///< all of it at once
    bool IsPrinting() const { return _typing.playing(); }

protected:
    void onFrame() override;
    void onDisable() override { _typing.finish(); }

private:
    float printSpeed = 1; ///< texts a second
    Motion _typing;
};
