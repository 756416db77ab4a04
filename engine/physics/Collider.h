#pragma once

#include "engine/math/Bounds.h"
#include "engine/object/Link.h"

class btCollisionObject;
class btCollisionShape;

namespace engine {

/// A shape that rays meet. It follows its object wherever that goes; nothing is stopped or moved by it.
class Collider : public Component {
public:
    FIELDS(Collider, center_, trigger_, entered, left)
    Collider();
    ~Collider() override;

    Vec3 center() const { return center_; } ///< of the shape, in the object's units
    void setCenter(Vec3 center);

    /// A trigger notices what overlaps with it.
    bool trigger() const { return trigger_; }
    void setTrigger(bool trigger);

    /// Both colliders are told, at the next fixed step, when one of them is a trigger. Hiding or switching off one that
    /// overlaps is no leaving.
    Event<Ref<Collider>> entered, left;

    /// The box around it, as it lies in the world now.
    Bounds bounds();

protected:
    void onEnable() override;
    void onDisable() override;

    virtual std::unique_ptr<btCollisionShape> makeShape() const = 0;
    /// What makeShape() reads has changed.
    void reshape() { outdated_ = true; }

private:
    friend class Physics;
    void follow();

    Vec3 center_;
    bool trigger_ = false;
    std::unique_ptr<btCollisionShape> shape_;
    std::unique_ptr<btCollisionObject> body_;
    Mat4 pose_;            ///< of the object, when the body last followed it
    bool outdated_ = true; ///< the shape
    uint32_t movedIn_ = 0; ///< which step of Physics
};

} // namespace engine
