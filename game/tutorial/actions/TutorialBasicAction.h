#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

class TutorialUI;

namespace Fernhollow::Tutorial {

class TutorialBasicAction;
class TutorialPage;

using Actions = std::vector<Ref<TutorialBasicAction>>;
void startAll(const Actions& actions);

/// Does one thing to the game or to the overlay, and says when that has ended. It does nothing, and waits for nothing,
/// unless its page runs.
class TutorialBasicAction : public Component {
public:
    FIELDS(TutorialBasicAction)

    void StartAction();
    virtual void EndAction();
    /// What is called when it starts and when it ends.
    void SetActions(Callback<void()> startAction, Callback<void()> endAction);

protected:
    virtual void Perform() = 0;
    void onDisable() override;
    /// Whether it has started since its page began last. A screen or a spot may still answer to the time before.
    bool IsStarted() const { return _isStarted; }

    TutorialUI& Overlay() const;
    TutorialPage& Page() const;
    /// Finds what a page points at. When there is none, that is reported and the action ends, so that the page goes on.
    Ref<Object> FindOrGiveUp(const std::string& tag, bool isUI, E_UIType uiType);
    void GiveUp(const std::string& lackingTag);
    void StartAfterFrame(const Actions& actions);
    /// Calls back after so many seconds of game time.
    void After(float seconds, Callback<void()> call);

    MessageListeners _messages;

private:
    Callback<void()> _startAction, _endAction;
    bool _isStarted = false;
};

/// An action that has ended as soon as it is done.
class TutorialInstantAction : public TutorialBasicAction {
protected:
    virtual void Do() = 0;

private:
    void Perform() final {
        Do();
        EndAction();
    }
};

} // namespace Fernhollow::Tutorial
