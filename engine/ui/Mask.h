#pragma once

#include "engine/object/Object.h"

namespace engine {

/// Cuts off what its object and all below it draw outside the object's area, and touches there.
class Mask : public Component {
public:
    FIELDS(Mask, radius_)

    float radius() const { return radius_; } ///< of its corners
    void setRadius(float radius);

protected:
    void onEnable() override;
    void onDisable() override;

private:
    float radius_ = 0;
};

} // namespace engine
