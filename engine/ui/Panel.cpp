#include "engine/ui/Panel.h"

#include "engine/ui/RoundedBox.h"

namespace engine {

COMPONENT(Panel)

void Panel::setStyle(std::string_view name) {
    style_ = Asset<PanelStyle>::fromText(name);
    changed();
}

/// How much of a soft shadow is left `outside` units around its box. Rings of it follow the bell curve well enough.
static float shadeAt(float outside, float blur) {
    float t = clamp01((outside + blur) / (2 * blur));
    return 1 - t * t * (3 - 2 * t);
}

/// Only what is seen around the box above it.
static void paintShadow(Painter& painter, const Area& box, Vec4 radius, const Shadow& shadow, Color color) {
    constexpr int rings = 8;
    float first = std::max(-shadow.blur, -std::fabs(shadow.drop) - 1);
    std::vector<RoundedBox::Ring> colors;
    for (int i = 0; i <= rings; i++) {
        float outside = first + (shadow.blur - first) * float(i) / rings;
        colors.push_back({outside, color.withAlpha(color.a * shadeAt(outside, shadow.blur))});
    }
    RoundedBox({box.min - Vec2{0, shadow.drop}, box.size}, radius).paint(painter, colors);
}

void Panel::paint(Painter& painter) const {
    static const PanelStyle plain;
    const PanelStyle& style = style_ ? *style_ : plain;
    Area box = painter.onPixels(transform().area());
    Vec4 radius = radius_.value_or(style.radius);

    Shadow shadow = shadow_.value_or(style.shadow);
    if (shadow.color.a > 0 && shadow.blur > 0) paintShadow(painter, box, radius, shadow, shadow.color * color());

    RoundedBox outline(box, radius);
    Line edge = edge_.value_or(style.edge);
    if (edge.width > 0) outline.paintSide(painter, edge.width, edge.color * color());

    Gradient fill = fill_.value_or(style.fill);
    if (fill.top.a > 0 || fill.bottom.a > 0) outline.fill(painter, fill.top * color(), fill.bottom * color());

    Line border = border_.value_or(style.border);
    if (border.width > 0) {
        float halfPixel = 0.5f / painter.scale();
        Color line = border.color * color(), none = line.withAlpha(0);
        outline.paint(painter, std::array<RoundedBox::Ring, 4>{{{-border.width - halfPixel, none},
                                                                {-border.width + halfPixel, line},
                                                                {-halfPixel, line},
                                                                {halfPixel, none}}});
    }
}

} // namespace engine
