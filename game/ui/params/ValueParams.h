#pragma once

#include "game/data/Enumerations.h"

// Records with a single value, for several screens.
namespace UI {

struct UIParamInt {
    int value = 0;
};

struct UIParamString {
    std::string value;
};

/// The screen from which another was opened.
struct UIParamPreMenuType {
    E_UIType uiType{};
};

} // namespace UI
