#include "game/ui/widgets/SmoothPrintText.h"

COMPONENT(SmoothPrintText)

void SmoothPrintText::DoPrintManually(const std::string& text) {
    if (!object().active()) return;
    get<Text>()->setText(text);
    _Type();
}

void SmoothPrintText::DoPrintOnce(const std::string& text) {
    _typing.kill();
    get<Text>()->setText(text);
    get<Text>()->setTyped(1);
}

void SmoothPrintText::_Type() {
    _typing.kill();
    _typing = animate(0, 1, 1 / printSpeed, get<Text>().get(), &Text::setTyped).ease(Ease::Linear).inGameTime();
    if (isLoop) _typing.loop();
}

void SmoothPrintText::onDisable() {
    _typing.kill();
    get<Text>()->setTyped(1);
}
