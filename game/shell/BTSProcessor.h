#pragma once

#include "game/Engine.h"
#include "game/framework/localization/Phrase.h"

class BTSLoadingUI;

/// One step of the boot. A step that can't go on shows a popup, and never completes.
class BTSProcessor : public Component {
public:
    FIELDS(BTSProcessor)

    void Enter(Callback<void()> onComplete);

protected:
    /// `barWhenDone` is where it leaves the bar of the loading screen.
    explicit BTSProcessor(float barWhenDone)
        : _barWhenDone(barWhenDone) {}

    /// The work of the step, which ends with Leave. Without any it takes a frame.
    virtual Routine Execute();
    /// Lets the next step begin. With `isError` it tells that the network fails, and the player can only start over.
    virtual void Leave(bool isError);
    /// The boot ends at this popup. Its button, if it is to have one, opens the address and leaves it standing.
    void StopAt(const char* titleKey, const Phrase& text, const std::optional<std::string>& address);

    Ref<BTSLoadingUI> _loadingUI;

private:
    void _OnCompleteProcessor() { std::exchange(_onCompleteProcessor, nullptr)(); }

    const float _barWhenDone;
    Callback<void()> _onCompleteProcessor;
};
