#pragma once

#include "game/Engine.h"

class BTSLoadingUI;

/// One step of the boot. A step that can't go on shows a popup, and never leaves.
class BTSProcessor : public Component {
public:
    FIELDS(BTSProcessor)

    void Enter(Callback<void()> onComplete);

protected:
    virtual Routine Execute() = 0;
    /// Moves the bar to where the step ends, and lets the next one begin.
    void Leave(float percent);
    /// Tells that the network fails; the player can only start over.
    void StopWithoutNetwork() const;

    Ref<BTSLoadingUI> _loadingUI;

private:
    Callback<void()> _onCompleteProcessor;
};
