#include "engine/ui/ScreenDrawing.h"

#include "engine/device/Window.h"
#include "engine/render/RenderTarget.h"
#include "engine/text/Fonts.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

#include <algorithm>

namespace engine {

ScreenDrawing& screenDrawing() {
    static ScreenDrawing& drawing = *new ScreenDrawing; // outlives every other static
    return drawing;
}

/// The undermost first.
static std::vector<Sheet::Part> updated(bool anew) {
    std::vector<Sheet::Part> parts;
    for (const Ref<Canvas>& canvas : Canvas::tops()) canvas->sheet().update({canvas->scale()}, anew, parts);
    std::ranges::stable_sort(parts, {}, &Sheet::Part::order);
    return parts;
}

void ScreenDrawing::frame() {
    if (!hasWindow()) return;
    bool otherFonts = std::exchange(fonts_, fonts().changes()) != fonts().changes();
    bool otherDriver = std::exchange(driverStarts_, driverStarts()) != driverStarts();
    auto parts = updated(otherFonts || otherDriver);
    if (Painter::makeRoom()) parts = updated(true);
    for (const Sheet::Part& part : parts) part.prepareTextures();
    RenderTarget::bindWindow();
    for (const Sheet::Part& part : parts) part.draw(window().size());
}

} // namespace engine
