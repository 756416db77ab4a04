#include "engine/shape/Shape.h"

namespace engine {

/// A profile turned round the y axis: cups, hats, lanterns. It runs from below to above, x away from the axis.
class Lathe : public Shape {
public:
    FIELDS(Lathe, profile, round, curved)
    std::vector<Vec2> profile;
    float round = 0;     ///< radius of its corners
    bool curved = false; ///< a curve through its points

private:
    Solid build() const override {
        if (profile.size() < 2) throw Error("a profile has at least two points");
        float reach = 0;
        for (Vec2 p : profile) reach = std::max(reach, p.x);
        return lathe(curved ? curveThrough(profile, clamp(steps(reach) + 1, 2, 4), false)
                            : roundCorners(profile, round, 3),
                     sides(reach));
    }
};
COMPONENT(Lathe)

} // namespace engine
