/*
 * Runs the life of one tutorial step. StartAction marks it as started, calls the start callback
 * and hands over to the derived Perform; EndAction drops the listeners and calls the end callback.
 * The started flag ties these together: disabling clears it, and an end that comes later is not
 * reported. A failed lookup goes through GiveUp, which logs the tag and still ends the step.
 */
#include "game/tutorial/actions/TutorialBasicAction.h"

#include "game/framework/loop/GamePlayManager.h"
#include "game/platform/LogManager.h"
#include "game/tutorial/TutorialPage.h"
#include "game/tutorial/TutorialUI.h"

namespace Fernhollow::Tutorial {

void startAll(const Actions& actions) {
    // Goes over a copy, as an action that starts may change the list it came from.
    for (const Ref<TutorialBasicAction>& action : Actions(actions))
        if (action) action->StartAction();
}

void TutorialBasicAction::StartAction() {
    if (!running()) return;
    // Set before Perform, since an instant action ends within that call and its end would
    // otherwise go unreported.
    _isStarted = true;
    _startAction();
    Perform();
}

void TutorialBasicAction::EndAction() {
    _messages.StopListening();
    // The flag stays set, so a second call reports the end again. Whoever ends an action must stop
    // its other watches.
    if (_isStarted) _endAction();
}

void TutorialBasicAction::onDisable() {
    _isStarted = false;
    _messages.StopListening();
}

void TutorialBasicAction::SetActions(Callback<void()> startAction, Callback<void()> endAction) {
    _startAction = std::move(startAction);
    _endAction = std::move(endAction);
}

TutorialUI& TutorialBasicAction::Overlay() const { return *object().findAbove<TutorialUI>(); }
TutorialPage& TutorialBasicAction::Page() const { return *object().findAbove<TutorialPage>(); }

Ref<Object> TutorialBasicAction::FindOrGiveUp(const std::string& tag, bool isUI, E_UIType uiType) {
    Ref<Object> found = Overlay().GetTutorialObj(tag, isUI, uiType);
    if (!found) GiveUp(tag);
    return found;
}

void TutorialBasicAction::GiveUp(const std::string& lackingTag) {
    LogManager::SendTutorialCrashEvent(name(), lackingTag);
    EndAction();
}

void TutorialBasicAction::StartAfterFrame(const Actions& actions) {
    if (_isStarted) GamePlayManager::_FrameRoutine(*this, [actions] { startAll(actions); });
}

void TutorialBasicAction::After(float seconds, Callback<void()> call) {
    if (_isStarted) GamePlayManager::_FrameRoutine(*this, seconds, std::move(call));
}

} // namespace Fernhollow::Tutorial
