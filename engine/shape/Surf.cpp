#include "engine/object/Object.h"
#include "engine/shape/Part.h"
#include "engine/shape/Scatter.h"
#include "engine/shape/Shoreline.h"
#include "engine/shape/Solid.h"
#include "engine/shape/Triangulation.h"

namespace engine {

/// The water around an island. Its surface finds in `uv.x` how far it is to the beach. Melts into the part around it.
class Surf : public Component {
public:
    FIELDS(Surf, outline, from, to)
    std::vector<Vec2> outline; ///< of the land
    float from = 0.8f;         ///< how far out the sea begins
    float to = 4;              ///< and how far out it is deep

private:
    void onRead() override {
        if (outline.size() < 3) throw Error("an outline has at least three points");
        Shoreline line(outline);
        const float step = 0.4f;
        Scatter scatter(step);
        for (float out = from - step; out < to + step; out += step)
            for (Vec2 p : line.moved(-out, int(line.length() / step)))
                if (std::fabs(line.inland(p) + out) < step * 0.1f) scatter.add(p, step * 0.6f);

        Solid solid;
        std::vector<Vec2> uvs;
        for (Vec2 p : scatter.points()) {
            solid.points.push_back({p.x, 0, p.y});
            uvs.push_back({-line.inland(p) - from, 0});
        }
        std::vector<int> triangles = triangulate(scatter.points());
        for (size_t i = 0; i < triangles.size(); i += 3) {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            float out = uvs[a].x + uvs[b].x + uvs[c].x;
            if (out / 3 > -step && out / 3 < to - from + step) solid.add(b, a, c);
        }
        Part& part = Part::around(object());
        solid.transform(part.poseOf(object()));
        part.melt(solid, false, [&](size_t point) -> Part::Look { return {.uv = uvs[point]}; });
        object().remove(this);
    }
};
COMPONENT(Surf)

} // namespace engine
