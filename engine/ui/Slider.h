#pragma once

#include "engine/ui/Control.h"

namespace engine {

/// A value between two ends, set by a finger anywhere on it. Switched to not interactable it is a bar of progress.
class Slider : public Control, public DragHandler {
public:
    FIELDS(Slider, value_, min_, max_, whole_, changed, filling, handle)

    float value() const { return value_; }
    void setValue(float value); ///< held within the ends
    float min() const { return min_; }
    float max() const { return max_; }
    void setRange(float min, float max);
    /// Raised with each other value, whoever set it.
    Event<float> changed;

    void onPointerDown(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;

protected:
    void onFieldsSet() override;

private:
    void follow(const Pointer& pointer);
    void place();

    OptionalRef<Object> filling, handle;
    float value_ = 0, min_ = 0, max_ = 1;
    bool whole_ = false; ///< takes whole numbers only
};

} // namespace engine
