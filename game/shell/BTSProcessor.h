#pragma once

#include "game/Engine.h"

class BTSLoadingUI;

/// One step of the boot. A step that can't go on shows a popup that starts the game over, and never completes.
class BTSProcessor : public Component {
public:
    FIELDS(BTSProcessor)

    virtual void Enter(Callback<void()> onComplete);

protected:
    virtual Routine Execute() = 0;
    /// Moves the bar to where the step ends, and lets the next one begin; once, however often it is called.
    void Leave(float percent);

    Ref<BTSLoadingUI> _loadingUI;

private:
    Callback<void()> _onCompleteProcessor;
};
