#include "engine/math/Quat.h"
#include "engine/shape/Shape.h"

#include <map>

namespace engine {

/// There are thousands of balls, of only a few kinds.
static const Solid& unitBall(int steps) {
    static std::map<int, Solid> balls;
    auto [ball, isNew] = balls.try_emplace(steps);
    if (isNew) ball->second = roundedBox({2, 2, 2}, 1, steps);
    return ball->second;
}

/// A ball around its place; scaled, an egg, a bean or a button. With `patch` it is a round piece of skin that lies on
/// a ball of the same place, scale and taper: a white belly, a mask around the eyes.
class Sphere : public Shape {
public:
    FIELDS(Sphere, radius, taper, patch, toward, lift)
    float radius = 1;
    float taper = 0;           ///< how much narrower the upper end is, wider the lower
    std::optional<Vec2> patch; ///< how many degrees it reaches sideways and upwards from its middle
    Vec2 toward;               ///< where that lies: degrees to the right and upwards from the front
    float lift = 0.02f;        ///< how far a patch stands out

private:
    Solid build() const override {
        Solid solid = patch ? skin() : unitBall(steps(radius));
        for (Vec3& p : solid.points) {
            float width = 1 - taper * p.y;
            p = p * Vec3{width, 1, width} * radius;
        }
        return solid;
    }

    Solid skin() const {
        Solid solid{{{0, 0, 1 + lift}}, {}};
        // Fine enough not to cut into the ball.
        float reach = std::max(patch->x, patch->y);
        int rings = clamp(int(reach / 13), 1, 12);
        int count = std::max(sides(radius * std::sin(std::min(reach, 90.f) * degrees)), 10);
        Quat turn = Quat::euler(-toward.y, toward.x, 0);
        solid.points[0] = turn * solid.points[0];
        for (int ring = 1; ring <= rings + 1; ring++)
            for (int i = 0; i < count; i++) {
                float angle = 2 * pi * float(i) / float(count);
                float part = std::min(float(ring) / float(rings), 1.f);
                Vec2 away = Vec2{std::cos(angle), std::sin(angle)} * *patch * (part * degrees);
                float far = length(away),
                      height = ring > rings ? 1 - lift : 1 + lift; // the rim goes down into the ball
                solid.points.push_back(turn * Vec3{away / far * std::sin(far), std::cos(far)} * height);
                int next = (i + 1) % count, outer = 1 + (ring - 1) * count, inner = outer - count;
                if (ring == 1)
                    solid.add(0, outer + i, outer + next);
                else
                    solid.addQuad(inner + i, outer + i, outer + next, inner + next);
            }
        return solid;
    }
};
COMPONENT(Sphere)

} // namespace engine
