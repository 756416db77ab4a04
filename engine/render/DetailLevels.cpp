/*
 * Measures, late in each frame, how much of the camera's picture the object fills, and shows the
 * child of that level while it hides the others.
 */
#include "engine/render/DetailLevels.h"

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(DetailLevels)

size_t DetailLevels::levelAt(float share) const {
    // The shares must fall: with {0.5, 0.1}, 0.3 gives 1 and 0.05 gives 2.
    size_t level = 0;
    while (level < shares.size() && share < shares[level]) level++;
    return level;
}

void DetailLevels::onLateFrame() {
    Ref<Camera> camera = renderer().camera();
    if (!camera) return;
    const size_t level = levelAt(camera->shareOfPicture(transform().position(), height * transform().scale().y));
    const std::vector<Object*>& levels = object().children();
    for (size_t i = 0; i < levels.size(); i++) levels[i]->setShown(i == level);
}

} // namespace engine
