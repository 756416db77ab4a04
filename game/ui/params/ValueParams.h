#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

class UIBase;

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

struct UIParamUIBase {
    Ref<UIBase> uibase;
};

struct UIParamTransform {
    Ref<Object> baseTr;
    Callback<void()> callAction;
};

} // namespace UI
