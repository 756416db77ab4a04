#include "engine/shape/Shape.h"

namespace engine {

/// A box around its place.
class Box : public Shape {
public:
    FIELDS(Box, size, round)
    Vec3 size{1, 1, 1};
    float round = 0; ///< radius of its edges

private:
    Solid build() const override { return roundedBox(size, round, steps(round)); }
};
COMPONENT(Box)

} // namespace engine
