#include "game/ui/popups/SystemMessageUI.h"

#include "engine/motion/Sequence.h"

COMPONENT(SystemMessageUI)

void SystemMessageUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto message = param.as<UI::SystemMessageUIData>();
    if (!message) return Close();
    messageText->showPhrase(message->context);
    _closeAction = message->closeAction;
    if (!_timer.playing()) _timer = sequence().wait(closeTime).call(this, &SystemMessageUI::DoClose);
}

void SystemMessageUI::OnCloseStart(bool bForceHide) {
    _timer.kill();
    UIBase::OnCloseStart(bForceHide);
}

/// Closed first, so that the action may say the next line.
void SystemMessageUI::DoClose() {
    Callback<void()> action = std::exchange(_closeAction, {});
    Close();
    action();
}
