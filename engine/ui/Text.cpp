#include "engine/ui/Text.h"

#include "engine/object/Object.h"

namespace engine {

COMPONENT(Text)

void Text::setText(std::string text) {
    if (text == text_) return;
    text_ = std::move(text);
    reshaped();
}

void Text::setStyle(std::string name) {
    if (name == style_) return;
    style_ = std::move(name);
    reshaped();
}

void Text::setFont(std::string name) {
    font_ = std::move(name);
    reshaped();
}

float Text::fontSize() const { return fontSize_.value_or(24); }
void Text::setFontSize(float size) {
    fontSize_ = size;
    reshaped();
}

bool Text::bold() const { return bold_.value_or(false); }
void Text::setBold(bool bold) {
    bold_ = bold;
    reshaped();
}

void Text::setAlign(Align align) {
    align_ = align;
    reshaped();
}

void Text::setWrap(bool wrap) {
    wrap_ = wrap;
    reshaped();
}

void Text::setTruncate(bool truncate) {
    truncate_ = truncate;
    reshaped();
}

void Text::reshaped() {
    transform().resized();
    changed();
}

Vec2 Text::wantedSize(float) const { return {float(text_.size()) * fontSize() * 0.5f, fontSize() * 1.4f}; }
int Text::lineCount() const { return 1; }
int Text::characterCount() const { return int(text_.size()); }
Area Text::caret(size_t offset) const {
    return {transform().area().min + Vec2{float(offset) * fontSize() * 0.5f, 0}, {0, fontSize()}};
}
size_t Text::offsetAt(Vec2 point) const {
    return size_t(clamp((point.x - transform().area().min.x) / (fontSize() * 0.5f) + 0.5f, 0.f, float(text_.size())));
}

Color Text::ownColor() const { return {0.35f, 0.27f, 0.21f, 1}; }
void Text::paint(Painter&) const {}

} // namespace engine
