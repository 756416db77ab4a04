#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Lets Physics2D move its object's rect; a fixed one stays where it is. While it is switched off, nothing touches the
/// collider of its object.
class Body2D : public Component {
public:
    FIELDS(Body2D, fixed_)
    bool fixed() const { return fixed_; }
    /// Adds to its velocity, in units a second.
    void push(Vec2 velocity);

protected:
    void onEnable() override { tellCollider(); }
    void onDisable() override { tellCollider(); }

private:
    void tellCollider();
    bool fixed_ = false;
};

} // namespace engine
