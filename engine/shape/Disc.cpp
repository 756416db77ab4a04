#include "engine/shape/Shape.h"

namespace engine {

/// A flat circle that looks up.
class Disc : public Shape {
public:
    FIELDS(Disc, radius)
    float radius = 1;

private:
    Solid build() const override { return lathe({{radius, 0}, {0, 0}}, sides(radius)); }
};
COMPONENT(Disc)

} // namespace engine
