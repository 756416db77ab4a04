#include "engine/shape/Shape.h"

namespace engine {

/// Stands on its place.
class Cylinder : public Shape {
public:
    FIELDS(Cylinder, radius, topRadius, length, round)
    float radius = 1;
    std::optional<float> topRadius; ///< when it is another than below
    float length = 1;
    float round = 0; ///< radius of its edges

private:
    Solid build() const override {
        float top = topRadius.value_or(radius);
        return lathe(roundCorners({{0, 0}, {radius, 0}, {top, length}, {0, length}}, round, 3),
                     sides(std::max(radius, top)));
    }
};
COMPONENT(Cylinder)

} // namespace engine
