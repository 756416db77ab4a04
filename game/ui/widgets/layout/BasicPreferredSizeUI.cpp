/*
 * Measures the text when enabled and then at intervals, and calls _Apply of the subclass only when
 * the result differs from the last one.
 */
#include "game/ui/widgets/layout/BasicPreferredSizeUI.h"

void BasicPreferredSizeUI::onEnable() {
    GameRoutine::onEnable();
    _prevSize.reset();
    _Measure();
    _prevSize.reset(); // layouts around it may have yet to place the text
}

void BasicPreferredSizeUI::Execute(float elapsed) {
    constexpr float secondsBetweenLooks = 0.05f;
    _passedTime += elapsed;
    // Frames of 0.02 seconds lead to a look on every third.
    if (_passedTime >= secondsBetweenLooks) _Measure();
}

void BasicPreferredSizeUI::_Measure() {
    _passedTime = 0;
    if (!targetText) return;
    Vec2 area = targetText->transform().size(), letters = targetText->wantedSize(area.x);
    Vec2 size{std::min(letters.x, area.x), std::max(letters.y, area.y)};
    // An empty _prevSize differs from any size, so after a reset the next measurement is applied
    // in any case.
    if (std::exchange(_prevSize, size) != size) _Apply(size);
}
