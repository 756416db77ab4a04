#pragma once

#include "engine/object/Object.h"

namespace engine {

/// Cuts off what its object and all below it draw outside the object's area, and touches there.
class Mask : public Component {
public:
    FIELDS(Mask, radius_)

    float radius() const { return radius_; } ///< of its corners
    void setRadius(float radius);
    /// How far from its upper and its lower edge things begin to fade out, as a list does where it goes on.
    Vec2 fade() const { return fade_; }
    void setFade(Vec2 fade);

protected:
    void onEnable() override;
    void onDisable() override;

private:
    float radius_ = 0;
    Vec2 fade_;
};

} // namespace engine
