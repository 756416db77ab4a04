#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// Waits for one touch of one control, for as long as it lasts itself.
class TouchChecker : public Mortal {
public:
    TouchChecker() = default;
    ~TouchChecker() override { Cancel(); }

    /// False when there is no such control. A list that is filled anew forgets its listeners and may pass the tag on to
    /// another row, so this is asked again in each frame.
    bool SetInTutorial(const std::string& touchObjTag, bool isUI, E_UIType uiType, Callback<void()> addAction);
    void Cancel();

private:
    void _TouchAction();

    Callback<void()> _addTouchAction;
    Ref<Object> _touchObj;
};
