#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Waits for one touch of one control, for as long as it lasts itself.
class TouchChecker : public Mortal {
public:
    TouchChecker() = default;
    ~TouchChecker() override { Cancel(); }

    /// Both are false when there is no such control.
    bool SetInTutorial(const std::string& touchObjTag, bool isUI, E_UIType uiType, Callback<void()> addAction);
    bool SetInNormal(const std::string& touchObjTag, E_UIType uiType, Callback<void()> addAction);
    void Cancel();

private:
    bool _Set(Ref<Object> touchObj, Callback<void()> addAction);
    void _TouchAction();

    Callback<void()> _addTouchAction;
    Ref<Object> _touchObj;
};
