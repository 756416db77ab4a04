#include "engine/shape/Shape.h"

namespace engine {

/// A rod along a curve through its points: tails, ropes, handles.
class Tube : public Shape {
public:
    FIELDS(Tube, path, radius, steps)
    std::vector<Vec3> path;
    std::vector<float> radius{0.1f}; ///< one for all points, or one for each
    int steps = 3;                   ///< pieces from each point to the next

private:
    Solid build() const override {
        if (path.size() < 2) throw Error("a path has at least two points");
        if (radius.size() != 1 && radius.size() != path.size()) throw Error("give one radius, or one for each point");
        int pieces = clamp(steps, 1, 32);
        std::vector<float> radii;
        for (size_t i = 0; i + 1 < path.size(); i++)
            for (int k = 0; k < pieces; k++)
                radii.push_back(
                    lerp(radius[i % radius.size()], radius[(i + 1) % radius.size()], float(k) / float(pieces)));
        radii.push_back(radius.back());
        return tube(curveThrough(path, pieces, false), radii, sides(*std::max_element(radii.begin(), radii.end())));
    }
};
COMPONENT(Tube)

} // namespace engine
