#include "engine/ui/CameraView.h"

#include "engine/device/Window.h"
#include "engine/object/Link.h"
#include "engine/render/RenderTarget.h"
#include "engine/ui/Canvas.h"

namespace engine {

COMPONENT(CameraView)

/// Its picture has the size that it shows at rest, so that growing and shrinking costs nothing.
void CameraView::onLateFrame() {
    Ref<Canvas> canvas = object().findAbove<Canvas>();
    if (!camera || !canvas || !hasWindow()) return;
    Vec2 size = transform().size() * canvas->scale();
    int width = int(std::lround(size.x)), height = int(std::lround(size.y));
    if (width < 1 || height < 1) return;
    std::shared_ptr<RenderTarget> target = camera->target();
    if (!target || target->width() != width || target->height() != height) {
        target = std::make_shared<RenderTarget>(width, height);
        camera->setTarget(target);
    }
    if (texture().get() != &target->texture()) setTexture({target, &target->texture()});
}

} // namespace engine
