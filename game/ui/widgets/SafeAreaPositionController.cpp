/*
 * Compares the window's insets with the last ones each frame and stretches its object only when
 * they differ.
 */
#include "game/ui/widgets/SafeAreaPositionController.h"

#include "engine/device/Window.h"
#include "engine/ui/Canvas.h"

COMPONENT(SafeAreaPositionController)

void SafeAreaPositionController::onFrame() {
    // Brings the insets to the canvas's units: 60 at a scale of 2 become 30.
    Vec4 insets = window().insets() * (1 / object().findAbove<Canvas>()->scale());
    if (std::exchange(_insets, insets) != insets) transform().stretch(insets.x, insets.y, insets.z, insets.w);
}
