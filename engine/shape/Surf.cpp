#include "engine/object/Object.h"
#include "engine/shape/Part.h"
#include "engine/shape/Scatter.h"
#include "engine/shape/Shoreline.h"
#include "engine/shape/Solid.h"
#include "engine/shape/Triangulation.h"

namespace engine {

/// Water along a shore: around an island or, with `to` below `from`, inside a pond. Its surface finds in `uv.x` how far
/// the shore is away. Melts into the part around it.
class Surf : public Component {
public:
    FIELDS(Surf, outline, from, to, height)
    std::vector<Vec2> outline; ///< of the land, or of the pond
    float from = 0.8f;         ///< how far outside the outline the water begins
    float to = 4;              ///< and where it ends
    float height = 0;

private:
    void onRead() override {
        if (outline.size() < 3) throw Error("an outline has at least three points");
        Shoreline line(outline);
        const float step = 0.4f, way = to > from ? 1 : -1, width = std::fabs(to - from);
        auto away = [&](Vec2 p) { return (-line.inland(p) - from) * way; };
        Scatter scatter(step);
        for (float ring = -step; ring < width + step; ring += step)
            for (Vec2 p : line.moved(-from - ring * way, int(line.length() / step)))
                if (std::fabs(away(p) - ring) < step * 0.1f) scatter.add(p, step * 0.6f);

        Solid solid;
        std::vector<float> distances;
        for (Vec2 p : scatter.points()) {
            solid.points.push_back({p.x, height, p.y});
            distances.push_back(away(p));
        }
        std::vector<int> triangles = triangulate(scatter.points());
        for (size_t i = 0; i < triangles.size(); i += 3) {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            float middle = (distances[a] + distances[b] + distances[c]) / 3;
            if (middle > -step && middle < width + step) solid.add(b, a, c);
        }
        Part& part = Part::around(object());
        solid.transform(transform().matrixWithin(part.object()));
        part.melt(solid, false, [&](size_t point) -> Part::Look { return {.uv = {distances[point], 0}}; });
        object().remove(this);
    }
};
COMPONENT(Surf)

} // namespace engine
