#include "engine/shape/Shape.h"

namespace engine {

/// A flat rectangle that looks up.
class Plane : public Shape {
public:
    FIELDS(Plane, size)
    Vec2 size{1, 1};

private:
    Solid build() const override {
        Vec2 half = size * 0.5f;
        return {{{-half.x, 0, -half.y}, {-half.x, 0, half.y}, {half.x, 0, half.y}, {half.x, 0, -half.y}},
                {0, 1, 2, 0, 2, 3}};
    }
};
COMPONENT(Plane)

} // namespace engine
