#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

// Records with a single value, for several screens.
namespace UI {

struct UIParamInt {
    int value = 0;
    operator int() const { return value; }
};

struct UIParamString {
    std::string value;
    operator const std::string&() const { return value; }
};

/// The screen from which another was opened.
struct UIParamPreMenuType {
    E_UIType uiType{};
};

} // namespace UI
