/*
 * Hangs one listener on a control found by its tag and runs a given action at the first touch.
 * SetInTutorial moves the listener, Cancel takes it off, and _TouchAction does so before it runs
 * the action.
 */
#include "game/tutorial/TouchChecker.h"

#include "engine/ui/Button.h"
#include "game/rewards/screens/BaseUpgradeButton.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

/// What the object raises when it is used; none when it is no button of any kind.
static Event<>* useOf(const Object& object) {
    if (auto upgrade = object.get<BaseUpgradeButton>()) return &upgrade->GetButtonEvent();
    auto button = object.get<Button>();
    return button ? &button->click : nullptr;
}

bool TouchChecker::SetInTutorial(const std::string& touchObjTag, bool isUI, E_UIType uiType,
                                 Callback<void()> addAction) {
    Ref<Object> touchObj = UIManager::Instance().tutorialUI->GetTutorialObj(touchObjTag, isUI, uiType);
    // Compared before Cancel forgets the old control. Only a newly found button is made
    // interactable, so asking again doesn't undo what its screen has set since.
    const bool isOther = touchObj != _touchObj;
    Cancel();
    Event<>* use = touchObj ? useOf(*touchObj) : nullptr;
    if (!use) return false;
    if (auto button = touchObj->get<Button>(); button && isOther) button->setInteractable(true);
    use->add(this, &TouchChecker::_TouchAction);
    _touchObj = touchObj;
    _addTouchAction = std::move(addAction);
    return true;
}

void TouchChecker::Cancel() {
    if (Event<>* use = _touchObj ? useOf(*_touchObj) : nullptr) use->remove(this, &TouchChecker::_TouchAction);
    _touchObj = nullptr;
}

void TouchChecker::_TouchAction() {
    // Listener and action are both let go first, because the action may itself call SetInTutorial
    // for the next control.
    Cancel();
    std::exchange(_addTouchAction, {})();
}
