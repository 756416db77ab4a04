/*
 * Draws a sprite or a plain colour, whole or filled in part. `outline` gives the visible shape as
 * points in a unit square, and `paint` maps each to a place on the screen and a place in the
 * sprite, then joins them into triangles. Setters report a change only when the value is a new
 * one.
 */
#include "engine/ui/Image.h"

#include "engine/ui/Painter.h"

namespace engine {

COMPONENT(Image)

void Image::setSprite(Asset<Sprite> sprite) {
    // Cleared before the comparison, as setting the present sprite again also ends an earlier
    // miss.
    missedSprite_ = false;
    if (sprite == sprite_) return;
    sprite_ = std::move(sprite);
    changed();
}

void Image::setSprite(std::string_view path) {
    if (auto found = Asset<Sprite>::find(path))
        setSprite(std::move(found));
    else
        missedSprite_ = true;
}

void Image::setFillAmount(float amount) {
    amount = clamp01(amount);
    if (amount == fillAmount_) return;
    fillAmount_ = amount;
    changed();
}

Vec2 Image::wantedSize(float) const { return sprite_ ? sprite_->size : Vec2{}; }

/// The largest area of that shape in the middle of another.
static Area fitted(const Area& area, Vec2 shape) {
    // The smaller ratio decides, so that both sides fit: a 50 x 50 shape in 200 x 100 has ratios 4
    // and 2 and becomes 100 x 100.
    Vec2 scale = area.size / shape;
    Vec2 size = shape * std::min(scale.x, scale.y);
    return {area.center() - size * 0.5f, size};
}

/// What is seen of a square from 0 to 1, as points around it.
static std::vector<Vec2> outline(ImageFill fill, float amount) {
    auto square = [](Vec2 low, Vec2 high) { return std::vector<Vec2>{low, {high.x, low.y}, high, {low.x, high.y}}; };
    switch (fill) {
    case ImageFill::Whole: return square({0, 0}, {1, 1});
    case ImageFill::ToRight: return square({0, 0}, {amount, 1});
    case ImageFill::ToLeft: return square({1 - amount, 0}, {1, 1});
    case ImageFill::Up: return square({0, 0}, {1, amount});
    case ImageFill::Down: return square({0, 1 - amount}, {1, 1});
    default: break;
    }
    // Round fills start with the centre, which all their triangles share.
    std::vector<Vec2> points{{0.5f, 0.5f}};
    auto addAt = [&](float turn) {
        // Turns count from the top, clockwise: 0 is up, 0.25 is right.
        Vec2 way{std::sin(turn * 2 * pi), std::cos(turn * 2 * pi)};
        way = way / std::max(std::fabs(way.x), std::fabs(way.y)); // out to the edge of the square
        if (fill == ImageFill::CounterClockwise) way.x = -way.x;
        points.push_back(Vec2{0.5f, 0.5f} + way * 0.5f);
    };
    addAt(0);
    // The square's corners lie at 1/8, 3/8, 5/8 and 7/8 of a turn. Those already passed need
    // points of their own, or a straight edge would cut them off: an amount of 0.5 adds the
    // corners at 0.125 and 0.375 between top and bottom.
    for (float corner = 0.125f; corner < amount; corner += 0.25f) addAt(corner);
    addAt(amount);
    return points;
}

void Image::paint(Painter& painter) const {
    if ((!sprite_ && !hasColor()) || (fill_ != ImageFill::Whole && fillAmount_ == 0)) return;
    uint32_t ink = painter.ink(color());
    Area area = painter.onPixels(transform().area()), part;
    if (sprite_) part = sprite_->part;
    if (sprite_ && keepAspect_) area = fitted(area, sprite_->size);
    std::vector<Painter::Corner> corners;
    std::vector<uint32_t> triangles;
    for (Vec2 point : outline(fill_, fillAmount_)) {
        auto next = uint32_t(corners.size());
        // The same fraction is used in the area and in the sprite's part, so a partial fill crops
        // the picture instead of squeezing it.
        corners.push_back({painter.toPixel(area.min + area.size * point), part.min + part.size * point, ink});
        // From the third point on, each one closes a triangle with the first point and the one
        // before: four points give 0 1 2 and 0 2 3.
        if (next > 1) triangles.insert(triangles.end(), {0, next - 1, next});
    }
    painter.add(sprite_ ? sprite_->texture.get() : nullptr, corners, triangles);
}

} // namespace engine
