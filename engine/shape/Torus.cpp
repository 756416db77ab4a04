/*
 * Sweeps a closed circle of points around an axis to make a ring.
 */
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
        int around = sides(radius), corners = clamp(int(float(around) * thickness / radius), 5, 16);
        for (int i = 0; i <= corners; i++) {
            // `i % corners` brings the last point back to exactly the first, so rounding leaves no
            // gap in the profile.
            float angle = 2 * pi * float(i % corners) / float(corners);
            profile.push_back(Vec2{radius, 0} + Vec2{std::cos(angle), std::sin(angle)} * (thickness / 2));
        }
        return lathe(profile, around);
    }
};
COMPONENT(Torus)

} // namespace engine
