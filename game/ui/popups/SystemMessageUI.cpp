#include "game/ui/popups/SystemMessageUI.h"

#include "engine/motion/Sequence.h"

COMPONENT(SystemMessageUI)

void SystemMessageUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto message = param.as<UI::SystemMessageUIData>();
    if (!message) return Close();
    messageText->setText(message->context);
    _closeAction = message->closeAction;
    _timer.kill();
    _timer = sequence().wait(closeTime).call(this, &SystemMessageUI::DoClose);
}

void SystemMessageUI::DoClose() {
    Close();
    std::exchange(_closeAction, {})();
}
