#include "engine/shape/Shape.h"

namespace engine {

/// A rod with round ends that stands on its place.
class Capsule : public Shape {
public:
    FIELDS(Capsule, radius, length)
    float radius = 0.5f;
    float length = 2; ///< with both ends

private:
    Solid build() const override {
        return tube({{0, radius, 0}, {0, std::max(length - radius, radius * 1.01f), 0}}, {radius, radius},
                    sides(radius));
    }
};
COMPONENT(Capsule)

} // namespace engine
