#include "game/ui/widgets/SmoothPrintText.h"

#include "engine/ui/Text.h"

COMPONENT(SmoothPrintText)

void SmoothPrintText::DoPrintManually(const std::string& text) {
    if (!object().active()) return;
    DoPrintOnce(text);
    Ref<Text> label = get<Text>();
    label->setTyped(0);
    _typing = animate(0, 1, 1 / printSpeed, label.get(), &Text::setTyped).ease(Ease::Linear).inGameTime();
}

void SmoothPrintText::DoPrintOnce(const std::string& text) {
    if (!object().active()) return;
    _typing.finish();
    if (!text.empty()) get<Text>()->setText(text);
}
