/*
 * Hands Navigation the cut's box when it changes, and takes it back on disable.
 */
#include "engine/nav/NavigationCut.h"

#include "engine/nav/Navigation.h"
#include "engine/object/Transform.h"

namespace engine {

COMPONENT(NavigationCut)

void NavigationCut::cut() {
    Mat4 box = transform().matrix() * Mat4::pose(center, {}, {width, height, depth});
    if (box == box_) return;
    box_ = box;
    navigation().setCut(id(), box);
}

void NavigationCut::onDisable() {
    // Otherwise enabling again at the same place would send nothing.
    box_.reset();
    navigation().removeCut(id());
}

} // namespace engine
