/*
 * Runs a coroutine that reveals one more letter at a time and starts over after the last, until
 * the label is gone or the component is disabled.
 */
#include "game/ui/widgets/LoopPrintText.h"

#include "engine/ui/Text.h"

COMPONENT(LoopPrintText)

Routine LoopPrintText::_Type() {
    co_await nextFrame();
    Ref<Text> label = get<Text>();
    for (int shown = 1; label; shown++) {
        // At least 1, so that an empty label does not divide by zero.
        int length = std::max(label->characterCount(), 1); // another in each language
        if (shown > length) shown = 1;
        label->setTyped(float(shown) / float(length));
        // At a speed of 2 a letter waits for five frames' time; zero or less counts as 1.
        co_await gameSeconds(clocks().gameDelta() * 10 / (printSpeed > 0 ? printSpeed : 1));
    }
}
