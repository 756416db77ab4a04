#include "engine/shape/Shape.h"

#include <utility>

namespace engine {

/// A ball of few large triangles: leaves, stones, and with spikes a hedgehog.
class Icosphere : public Shape {
public:
    FIELDS(Icosphere, radius, level, spikes)
    float radius = 1;
    int level = 1;    ///< each has four times the triangles of the one before
    float spikes = 0; ///< how far the middle of each triangle stands out

private:
    Solid build() const override {
        Solid solid = icosphere(clamp(level, 0, 4));
        for (Vec3& p : solid.points) p *= radius;
        if (spikes > 0) grow(solid);
        return solid;
    }

    void grow(Solid& solid) const {
        std::vector<int> corners = std::exchange(solid.triangles, {});
        for (size_t i = 0; i < corners.size(); i += 3) {
            int a = corners[i], b = corners[i + 1], c = corners[i + 2], tip = int(solid.points.size());
            solid.points.push_back((solid.points[a] + solid.points[b] + solid.points[c]) * ((1 + spikes) / 3));
            solid.add(a, b, tip), solid.add(b, c, tip), solid.add(c, a, tip);
        }
    }
};
COMPONENT(Icosphere)

} // namespace engine
