#include "engine/render/DetailLevels.h"

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(DetailLevels)

void DetailLevels::onLateFrame() {
    Ref<Camera> camera = renderer().camera();
    if (!camera) return;
    float share = camera->shareOfPicture(transform().position(), height * transform().scale().y);
    size_t level = 0;
    while (level < shares.size() && share < shares[level]) level++;
    const std::vector<Object*>& levels = object().children();
    for (size_t i = 0; i < levels.size(); i++) levels[i]->setShown(i == level);
}

} // namespace engine
