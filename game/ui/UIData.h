#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/ui/UIParam.h"

class UIBase;

namespace UI {

/// All that one opening of a screen carries.
struct UIData {
    using ScreenCallback = Callback<void(UIBase&)>;

    E_UIType uiType{};
    UIParam uiDataParamObject;
    Ref<Object> parentTr; ///< the screen moves there, and stays
    ScreenCallback callBackOpenStart, callBackOpenEnd, callBackCloseStart, callBackCloseEnd;

    /// Lets go of all but the type.
    void Remove() { *this = {.uiType = uiType}; }
};

} // namespace UI
