/*
 * Reveals a text gradually in game time, and a new touch completes it at once. DoPrintManually
 * sets the text through DoPrintOnce, which first finishes a running reveal, then hides it and
 * animates it in. Both do nothing while the object is inactive.
 */
#include "game/ui/widgets/SmoothPrintText.h"

#include "engine/device/Input.h"
#include "engine/ui/Text.h"

COMPONENT(SmoothPrintText)

void SmoothPrintText::DoPrintManually(const std::string& text) {
    if (!object().active()) return;
    DoPrintOnce(text);
    Ref<Text> label = get<Text>();
    label->setTyped(0);
    // The time does not depend on the length of the text: a speed of 0.5 takes two seconds for
    // any.
    _typing = animate(0, 1, 1 / printSpeed, label.get(), &Text::setTyped).ease(Ease::Linear).inGameTime();
}

void SmoothPrintText::DoPrintOnce(const std::string& text) {
    if (!object().active()) return;
    _typing.finish();
    // An empty text keeps what the label already says.
    if (!text.empty()) get<Text>()->setText(text);
}

void SmoothPrintText::onFrame() {
    if (!_typing.playing()) return;
    const std::vector<Touch>& touches = input().touches();
    if (std::ranges::any_of(touches, [](const Touch& touch) { return touch.phase == Touch::Phase::Began; }))
        _typing.finish();
}
