#pragma once

#include "game/Engine.h"

/// Keeps its object out of what notches and round corners take from the display.
class SafeAreaPositionController : public Component {
public:
    FIELDS(SafeAreaPositionController)

protected:
    void onEnable() override { onFrame(); }
    void onFrame() override;

private:
    std::optional<Vec4> _insets;
};
