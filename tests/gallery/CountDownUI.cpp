/*
 * Shows the whole seconds left of three and closes its screen once none are left.
 */
#include "engine/ui/Text.h"
#include "game/ui/UIBase.h"

/// Counts down, and closes itself in its own step.
class CountDownUI : public UIBase {
public:
    FIELDS(CountDownUI, secondsTxt)

    void OnOpenStart(const UI::UIParam& param) override {
        UIBase::OnOpenStart(param);
        _secondsLeft = 3;
    }
    void Execute(float deltaTime) override {
        _secondsLeft -= deltaTime;
        if (_secondsLeft <= 0) return Close();
        // Rounded up, so 2.98 shows as 3 and 0.2 as 1, and 0 never appears.
        secondsTxt->setText(std::to_string(int(std::ceil(_secondsLeft))));
    }

private:
    Ref<Text> secondsTxt;
    float _secondsLeft = 0;
};
COMPONENT(CountDownUI)
