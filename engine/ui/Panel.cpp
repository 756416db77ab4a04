/*
 * Paints a rounded box in layers, taking each value from the element, else from the named style,
 * else from a plain default. The order matters, as later layers cover earlier ones: shadow, thick
 * side, inside, border.
 */
#include "engine/ui/Panel.h"

#include "engine/ui/RoundedBox.h"

namespace engine {

COMPONENT(Panel)

void Panel::setStyle(std::string_view name) {
    style_ = Asset<PanelStyle>::fromText(name);
    changed();
}

void Panel::paint(Painter& painter) const {
    static const PanelStyle plain;
    const PanelStyle& style = style_ ? *style_ : plain;
    RoundedBox box(painter.onPixels(transform().area()), radius_.value_or(style.radius));

    Shadow shadow = shadow_.value_or(style.shadow);
    if (shadow.color.a > 0 && shadow.blur > 0)
        box.paintShadow(painter, shadow.drop, shadow.blur, shadow.color * color());
    Stroke edge = edge_.value_or(style.edge);
    if (edge.width > 0) box.paintSide(painter, edge.width, edge.color * color());
    Stroke border = border_.value_or(style.border);
    // A border of 4 starts the fill 2 further in; a negative one lies outside the box and gives 0.
    float underBorder = std::max(0.f, border.width / 2); // so that it doesn't show around it
    Gradient fill = fill_.value_or(style.fill);
    if (fill.top.a > 0 || fill.bottom.a > 0)
        box.paintInside(painter, fill.top * color(), fill.bottom * color(), underBorder);
    if (border.width != 0) box.paintBorder(painter, border.width, border.color * color());
}

} // namespace engine
