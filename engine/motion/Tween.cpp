/*
 * Moves one property of an object between two values given as text. onFieldsSet finds the property
 * and reads both ends, restart runs a motion from 0 to 1, and show turns its share into a value
 * between them.
 */
#include "engine/motion/Tween.h"

#include "engine/ui/Graphic.h"

namespace engine {

COMPONENT(Tween)

void Tween::onFieldsSet() {
    property_ = findProperty();
    // Taken only if not yet there, so that a value the property has in the middle of a tween is
    // not mistaken for the template's own.
    if (!own_) own_ = property_->get();
    // For "current" this is a stand-by until the first show replaces it.
    start_ = valueOf(from == "current" ? "" : from);
    end_ = valueOf(to);
}

Property Tween::findProperty() const {
    switch (kind) {
    case TweenKind::Move: return Property::place(object());
    case TweenKind::Scale: return Property::scale(object());
    case TweenKind::Rotate: return Property::angles(object());
    case TweenKind::Size: return Property::size(object());
    case TweenKind::Fade:
        if (auto fading = Property::fading(object())) return *fading;
        break;
    case TweenKind::Color:
        if (Ref<Graphic> graphic = get<Graphic>()) return Property::color(*graphic);
        break;
    }
    throw Error("there is nothing here that has a colour");
}

Vec4 Tween::valueOf(const std::string& text) const {
    if (kind == TweenKind::Fade) return {keep, keep, keep, text.empty() ? own_->w : parsed<float>(text)};
    if (text.empty()) return *own_;
    if (kind == TweenKind::Color) return four(Color::fromText(text));
    auto blanks = std::count(text.begin(), text.end(), ' ');
    if (blanks == 0 && kind == TweenKind::Rotate) return {0, 0, parsed<float>(text)}; // as things turn on screens
    // One blank means two numbers: a Move "0 -60" from a template place of (100, 20) leads to
    // (100, -40).
    bool flat = blanks == 1 && kind != TweenKind::Scale; // a flattened scale could not be undone
    Vec4 numbers = flat ? four(parsed<Vec2>(text)) : four(parsed<Vec3>(text));
    return kind == TweenKind::Move ? *own_ + numbers : numbers;
}

void Tween::onCreate() {
    if (autoplay) restart();
}

void Tween::reset() {
    motion_.kill();
    startFollows_ = from == "current";
    // Otherwise the object stands at its start during the delay already. With "current" it is left
    // alone, as its start is not known yet.
    if (!startFollows_) show(0);
}

void Tween::restart() {
    reset();
    motion_ = animate(0, 1, duration, this, &Tween::show);
    motion_.delay(delay).ease(ease).loop(rounds, loop).then(this, [this] { finished(); });
}

void Tween::finish() {
    // A tween that is not playing is started first, so that it reaches its end all the same.
    if (!motion_.playing()) restart();
    motion_.finish();
}

void Tween::show(float share) {
    // Only the first call after a reset reads the property; later ones would read what show itself
    // has set.
    if (std::exchange(startFollows_, false)) start_ = property_->get();
    property_->set(start_ + (end_ - start_) * share);
}

} // namespace engine
