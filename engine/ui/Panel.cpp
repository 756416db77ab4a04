#include "engine/ui/Panel.h"

namespace engine {

COMPONENT(Panel)

void Panel::setStyle(std::string name) {
    if (name == style_) return;
    style_ = std::move(name);
    changed();
}

void Panel::paint(Painter&) const {}

} // namespace engine
