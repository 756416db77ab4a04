#pragma once

#include "engine/object/Component.h"

#include <memory>

class b2Body;
class b2World;

namespace engine {

class Collider2D;

/// Lets the rects below its own fall, roll and bump into each other: those with a Collider2D, of which those with a
/// Body2D move. It works in the units of its own rect, so it can be moved and scaled without shaking what is inside.
/// Switched off, everything stands still.
class Physics2D : public Component {
public:
    FIELDS(Physics2D, gravity_)
    Physics2D();
    ~Physics2D() override;

protected:
    void onFixedStep() override;

private:
    friend class Collider2D;
    b2Body* makeBody(Collider2D& collider);
    void followRects();
    void moveRects();
    void tellTriggers();

    float gravity_ = 2000; ///< downwards, in units for each second of a second
    std::unique_ptr<b2World> world_;
};

} // namespace engine
