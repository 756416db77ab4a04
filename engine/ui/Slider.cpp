/*
 * Turns a finger's place into a value, and the value into the places of handle and filling.
 * Fingers, code and new ranges all go through setValue(), which raises the event only when the
 * value changes.
 */
#include "engine/ui/Slider.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(Slider)

void Slider::setValue(float value) {
    value = value >= min_ ? std::min(value, max_) : min_; // no number at all is the least
    if (whole_) value = std::round(value);
    if (value == value_) return;
    value_ = value;
    place();
    changed(value);
}

void Slider::setRange(float min, float max) {
    min_ = min;
    max_ = std::max(min, max);
    setValue(value_);
    // Needed even if the value stays, as setValue() then returns early although its share of the
    // range may have changed.
    place();
}

void Slider::onFieldsSet() { setRange(min_, max_); }

void Slider::place() {
    float part = max_ > min_ ? (value_ - min_) / (max_ - min_) : 0;
    if (handle) handle->transform().setAnchors({part, 0.5f}, {part, 0.5f});
    if (!filling) return;
    // Never narrower than its round ends.
    Transform& fill = filling->transform();
    float height = filling->parent()->transform().size().y;
    fill.setPivot({0, 0.5f});
    fill.setAnchors({0, 0}, {part, 1});
    // In a bar 200 wide and 20 high, half the range gives 100 + 10, the full range 200.
    fill.setSizeDelta({height * (1 - part), 0});
    fill.setAnchoredPosition({0, 0});
    filling->setShown(part > 0);
}

void Slider::onPointerDown(const Pointer& pointer) {
    Control::onPointerDown(pointer);
    follow(pointer);
}

void Slider::onDrag(const Pointer& pointer) { follow(pointer); }

void Slider::follow(const Pointer& pointer) {
    if (!pointer.primary || !usable()) return;
    Area area = transform().area();
    // Beyond the bar this leaves 0 to 1, and setValue() holds the result within the ends.
    float part = (transform().toLocal(pointer.position).x - area.min.x) / area.size.x;
    setValue(lerp(min_, max_, part));
}

} // namespace engine
