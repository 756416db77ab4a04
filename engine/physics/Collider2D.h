#pragma once

#include "engine/object/Link.h"

class b2Body;

namespace engine {

class Physics2D;

/// The shape of a rect for the Physics2D around it: a wall, or a thing that moves when there is a Body2D too. Setting
/// the rect's position puts it there at rest.
class Collider2D : public Component {
public:
    FIELDS(Collider2D, round_, trigger_, bounce_, friction_, inside)

    /// Told at each fixed step of everything that is in a trigger, or touches it.
    Event<Ref<Collider2D>> inside;

protected:
    void onEnable() override { rejoin(); }
    void onDisable() override { rejoin(); }

private:
    friend class Body2D;
    friend class Physics2D;
    /// Takes part anew, with the place and size that the rect has now, or no longer.
    void rejoin();
    void push(Vec2 velocity);

    bool round_ = false;   ///< a circle as wide as the rect, instead of a box
    bool trigger_ = false; ///< only notices what others would bump into
    float bounce_ = 0.2f, friction_ = 0.3f;

    Ref<Physics2D> space_;
    b2Body* body_ = nullptr; ///< while it takes part
    Mat4 pose_;              ///< in the space, when the body was made or last moved it
    Vec2 size_;
};

} // namespace engine
