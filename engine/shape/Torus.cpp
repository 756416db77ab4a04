#include "engine/shape/Shape.h"

namespace engine {

/// A ring that lies around its place.
class Torus : public Shape {
public:
    FIELDS(Torus, radius, thickness)
    float radius = 1;
    float thickness = 0.2f;

private:
    Solid build() const override {
        std::vector<Vec2> profile;
        int corners = std::max(sides(thickness / 2), 6);
        for (int i = 0; i <= corners; i++) {
            float angle = 2 * pi * float(i % corners) / float(corners);
            profile.push_back(Vec2{radius, 0} + Vec2{std::cos(angle), std::sin(angle)} * (thickness / 2));
        }
        return lathe(profile, sides(radius));
    }
};
COMPONENT(Torus)

} // namespace engine
