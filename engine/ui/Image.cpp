#include "engine/ui/Image.h"

namespace engine {

COMPONENT(Image)

void Image::setSprite(Asset<Sprite> sprite) {
    if (sprite == sprite_) return;
    sprite_ = std::move(sprite);
    changed();
}

void Image::setSprite(std::string_view path) {
    if (auto found = Asset<Sprite>::find(path)) setSprite(std::move(found));
}

void Image::setKeepAspect(bool keep) {
    keepAspect_ = keep;
    changed();
}

void Image::setFill(ImageFill fill) {
    fill_ = fill;
    changed();
}

void Image::setFillAmount(float amount) {
    amount = clamp01(amount);
    if (amount == fillAmount_) return;
    fillAmount_ = amount;
    changed();
}

Vec2 Image::wantedSize(float) const { return sprite_ ? sprite_->size : Vec2{}; }

void Image::paint(Painter&) const {}

} // namespace engine
