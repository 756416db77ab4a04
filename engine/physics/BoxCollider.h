#pragma once

#include "engine/physics/Collider.h"

namespace engine {

class BoxCollider : public Collider {
public:
    FIELDS(BoxCollider, center_, size_)

    Vec3 center() const override { return center_; }
    Vec3 size() const { return size_; }
    void set(Vec3 center, Vec3 size);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    Vec3 center_, size_{1, 1, 1};
};

} // namespace engine
