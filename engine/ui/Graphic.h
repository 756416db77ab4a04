#pragma once

#include "engine/math/Color.h"
#include "engine/object/Object.h"

#include <optional>

namespace engine {

class Painter;

/// Anything that is drawn on a screen or touched there. By itself it is invisible and only catches touches.
class Graphic : public Component {
public:
    FIELDS(Graphic, color_, touchable_)

    /// Multiplies what is drawn; of a text it is the ink.
    Color color() const { return color_.value_or(ownColor()); }
    void setColor(Color color);
    void setAlpha(float alpha) { setColor(color().withAlpha(alpha)); }

    /// Whether it catches touches, so that they reach its object and those above it, and nothing behind it. A fully
    /// transparent one does, too.
    bool touchable() const { return touchable_; }
    void setTouchable(bool touchable) { touchable_ = touchable; }
    /// Whether a pixel of the screen lies on it.
    virtual bool contains(Vec2 pixel) const;

    /// The size it would choose where it may be `width` wide: a text that of its lines, a picture that of its sprite.
    /// Zero when it has no wish.
    virtual Vec2 wantedSize(float width) const;
    Vec2 wantedSize() const;

    /// Draws it in its own units, into transform().area(). Asked again only after something has changed.
    virtual void paint(Painter&) const {}

protected:
    /// To be called when paint() would draw something else than before.
    void changed() { transform().stirred(); }
    /// The colour as long as it was given none.
    virtual Color ownColor() const { return white; }
    bool hasColor() const { return color_.has_value(); }

    void onEnable() override { changed(); }
    void onDisable() override { changed(); }

private:
    std::optional<Color> color_;
    bool touchable_ = true;
};

} // namespace engine
