#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Graphic.h"

namespace engine {

ENUM(ImageFill, Whole, ToRight, ToLeft, Up, Down, Clockwise, CounterClockwise)

/// A picture on a screen. Without a sprite it is a plain area of its colour; given neither, it is not seen.
class Image : public Graphic {
public:
    FIELDS(Image, sprite_, keepAspect_, fill_, fillAmount_)

    const Asset<Sprite>& sprite() const { return sprite_; }
    void setSprite(Asset<Sprite> sprite);
    /// A name that no atlas has leaves the old picture.
    void setSprite(std::string_view path);
    /// Whether it has nothing to show, or not what it was last given the name of.
    bool lacksSprite() const { return missedSprite_ || (!sprite_ && !hasColor()); }

    bool keepAspect() const { return keepAspect_; }

    /// Which way it grows from nothing to whole; round ones begin at the top.
    ImageFill fill() const { return fill_; }
    void setFillAmount(float amount); ///< held within 0 and 1

    using Graphic::wantedSize;
    Vec2 wantedSize(float width) const override;
    void paint(Painter& painter) const override;

private:
    Asset<Sprite> sprite_;
    ImageFill fill_ = ImageFill::Whole;
    float fillAmount_ = 1;
    bool keepAspect_ = false, missedSprite_ = false;
};

} // namespace engine
