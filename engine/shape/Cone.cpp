#include "engine/shape/Shape.h"

namespace engine {

/// Stands on its place.
class Cone : public Shape {
public:
    FIELDS(Cone, radius, length, round)
    float radius = 1;
    float length = 1;
    float round = 0; ///< radius of its edge and tip

private:
    Solid build() const override {
        return lathe(roundCorners({{0, 0}, {radius, 0}, {0, length}}, round, 3), sides(radius));
    }
};
COMPONENT(Cone)

} // namespace engine
