#include "engine/ui/ScreenDrawing.h"

#include "engine/device/Window.h"
#include "engine/render/RenderTarget.h"
#include "engine/text/Fonts.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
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

void ScreenDrawing::prepare(const Object& screen) {
    for (const Ref<Image>& image : screen.findAll<Image>())
        if (image->sprite()) soon_.push_back(image->sprite()->texture);
}

void ScreenDrawing::showWhole(Object& element) { whole_.push_back(&element); }

void ScreenDrawing::keep(Object& screen) {
    std::erase(kept_, nullptr);
    kept_.push_back(&screen);
}

/// Once a minute, as the driver forgets what nobody uses for two. What was never seen isn't loaded for it.
void ScreenDrawing::useKept() {
    const int minute = int(clocks().engine() / 60);
    if (std::exchange(minute_, minute) == minute) return;
    for (const Ref<Object>& screen : kept_)
        if (screen)
            for (const Ref<Image>& image : screen->findAll<Image>())
                if (image->sprite() && !image->sprite()->texture->forgotten()) image->sprite()->texture->id();
}

/// A screen may show dozens of pictures for the first time, and portraits are drawn for it. After a quarter of a frame
/// the others wait for the next one, so that no frame is missed. Played scripts see all at once, and so does whoever
/// comes back to a screen that the driver has forgotten.
static void makeTextures(const std::vector<Sheet::Part>& parts, std::vector<std::shared_ptr<const Texture>>& soon,
                         bool atOnce) {
    using Clock = std::chrono::steady_clock;
    const auto end = atOnce ? Clock::time_point::max() : Clock::now() + std::chrono::milliseconds(4);
    for (const Sheet::Part& part : parts) part.prepareTextures(end);
    for (; !soon.empty() && Clock::now() < end; soon.pop_back()) soon.back()->id();
}

void ScreenDrawing::frame() {
    if (!hasWindow()) return;
    bool otherFonts = std::exchange(fonts_, fonts().changes()) != fonts().changes();
    bool otherDriver = std::exchange(driverStarts_, driverStarts()) != driverStarts();
    auto parts = updated(otherFonts || otherDriver);
    if (Painter::makeRoom()) parts = updated(true);
    for (const Ref<Object>& element : std::exchange(whole_, {}))
        if (element)
            for (const Ref<Image>& image : element->findAll<Image>(Hidden::Skip))
                if (image->sprite()) image->sprite()->texture->id();
    useKept();
    makeTextures(parts, soon_, otherDriver || clocks().played());
    RenderTarget::bindWindow();
    for (const Sheet::Part& part : parts) part.draw(window().size());
}

} // namespace engine
