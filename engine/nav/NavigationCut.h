#pragma once

#include "engine/math/Mat4.h"
#include "engine/object/Component.h"

namespace engine {

/// A box that nobody walks through. It moves, turns and grows with its object, and is gone while that is hidden.
class NavigationCut : public Component {
public:
    FIELDS(NavigationCut, center, width, height, depth)
    Vec3 center; ///< in the object's own units, as the sizes are
    float width = 1, height = 1, depth = 1;

protected:
    void onEnable() override { cut(); }
    void onLateFrame() override { cut(); }
    void onDisable() override;

private:
    void cut();
    std::optional<Mat4> box_; ///< as Navigation knows it
};

} // namespace engine
