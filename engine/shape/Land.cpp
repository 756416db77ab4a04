#include "engine/content/Palette.h"
#include "engine/math/Random.h"
#include "engine/object/Object.h"
#include "engine/shape/Part.h"
#include "engine/shape/Solid.h"
#include "engine/shape/Triangulation.h"

#include <map>

namespace engine {

/// The ground of an island. What is written inside its object stands on it, also in groups that were not moved. Like
/// a shape, it melts into the part around it.
class Land : public Component {
public:
    /// Height and colour of the ground at a distance from the shore line, inland or, below 0, out in the sea.
    struct Shore {
        float at = 0, height = 0;
        PaletteColor color;
        FIELDS(Shore, at, height, color)
    };
    /// A round rise, or a hollow when its height is below 0. Those that overlap make one of a richer outline.
    struct Hill {
        Vec2 at, radius{1, 1};
        float height = 0.5f;
        float flat = 0.2f; ///< how much of the radius is level
        std::optional<PaletteColor> color;
        FIELDS(Hill, at, radius, height, flat, color)
    };
    /// Paint along a curve, or around its only point.
    struct Path {
        std::vector<Vec2> points;
        float width = 1, soft = 0.2f; ///< the edge fades over that length
        float strength = 1;
        PaletteColor color;
        FIELDS(Path, points, width, soft, strength, color)
    };

    FIELDS(Land, outline, shore, hill, path, cell)
    std::vector<Vec2> outline; ///< the shore line seen from above, counter-clockwise, as a curve through its points
    std::vector<Shore> shore;  ///< from the sea inland
    std::vector<Hill> hill;
    std::vector<Path> path;
    float cell = 0.35f; ///< length of the edges of its triangles

private:
    struct Ground {
        float height;
        Color color;
    };
    void onRead() override;
    Solid build() const;
    void raise(Object& group) const;
    Ground groundAt(Vec2 p) const;

    std::vector<Vec2> line_;
    std::vector<std::vector<Vec2>> curves_; ///< of the paths
};
COMPONENT(Land)

/// The nearest distance from a point to a line of points.
static float distanceTo(const std::vector<Vec2>& line, Vec2 p, bool closed) {
    float nearest = 1e9f;
    size_t count = line.size();
    for (size_t i = 0; i < (closed ? count : std::max<size_t>(count - 1, 1)); i++) {
        Vec2 a = line[i], along = line[(i + 1) % count] - a;
        float t = clamp01(dot(p - a, along) / std::max(dot(along, along), 1e-9f));
        Vec2 away = p - a - along * t;
        nearest = std::min(nearest, dot(away, away));
    }
    return std::sqrt(nearest);
}

static bool isInside(const std::vector<Vec2>& line, Vec2 p) {
    bool inside = false;
    for (size_t i = 0, before = line.size() - 1; i < line.size(); before = i++) {
        Vec2 a = line[i], b = line[before];
        if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y)) inside = !inside;
    }
    return inside;
}

/// Above 0 on land.
static float fromShore(const std::vector<Vec2>& line, Vec2 p) {
    return distanceTo(line, p, true) * (isInside(line, p) ? 1.f : -1.f);
}

static float smooth(float t) { return t * t * (3 - 2 * t); }

/// Slow random waves, -1 to 1, so that no large surface is of one colour.
static float patches(Vec2 p) {
    return (std::sin(p.x * 0.9f + 1.7f * std::sin(p.y * 0.6f)) + std::sin(p.y * 1.1f + 2.1f * std::sin(p.x * 0.5f))) /
           2;
}

Land::Ground Land::groundAt(Vec2 p) const {
    float inland = fromShore(line_, p);
    size_t next = 1;
    while (next + 1 < shore.size() && shore[next].at < inland) next++;
    const Shore &a = shore[next - 1], &b = shore[next];
    float t = inverseLerp(a.at, b.at, inland);
    Ground ground{lerp(a.height, b.height, t), lerp(Color(a.color), Color(b.color), t)};

    float rise = 0, fall = 0;
    for (const Hill& h : hill) {
        Vec2 away = (p - h.at) / h.radius;
        float part = smooth(1 - inverseLerp(h.flat, 1, length(away)));
        rise = std::max(rise, h.height * part), fall = std::min(fall, h.height * part);
        if (h.color) ground.color = lerp(ground.color, *h.color, inverseLerp(0.05f, 0.4f, part));
    }
    ground.height += rise + fall;
    for (size_t i = 0; i < path.size(); i++) {
        float outside = distanceTo(curves_[i], p, false) - path[i].width / 2;
        float paint = smooth(1 - inverseLerp(-path[i].soft / 2, path[i].soft / 2, outside));
        ground.color = lerp(ground.color, path[i].color, paint * path[i].strength);
    }
    float light = 1 + 0.025f * patches(p);
    ground.color = ground.color * Color{light, light, light};
    return ground;
}

namespace {

/// Collects points that keep their distance from one another.
class Scatter {
public:
    explicit Scatter(float gap)
        : gap_(gap) {}

    void add(Vec2 p, float gap) {
        auto [x, y] = cellOf(p);
        for (int i = x - 1; i <= x + 1; i++)
            for (int k = y - 1; k <= y + 1; k++)
                for (Vec2 other : cells_[{i, k}])
                    if (distance(other, p) < std::min(gap, gap_)) return;
        cells_[{x, y}].push_back(p);
        points.push_back(p);
    }
    std::vector<Vec2> points;

private:
    std::pair<int, int> cellOf(Vec2 p) const { return {int(std::floor(p.x / gap_)), int(std::floor(p.y / gap_))}; }

    float gap_;
    std::map<std::pair<int, int>, std::vector<Vec2>> cells_;
};

/// Points at equal steps along a line.
std::vector<Vec2> evenly(const std::vector<Vec2>& line, float step, bool closed) {
    std::vector<Vec2> result;
    float left = 0;
    for (size_t i = 0; i + (closed ? 0 : 1) < line.size(); i++) {
        Vec2 a = line[i], b = line[(i + 1) % line.size()];
        float size = distance(a, b);
        for (; left < size; left += step) result.push_back(lerp(a, b, left / size));
        left -= size;
    }
    if (result.empty()) result = line;
    return result;
}

} // namespace

/// Corners lie along all lines that the eye shall see: the steps of the shore, the edges of paths and hollows.
Solid Land::build() const {
    Scatter scatter(cell * 0.7f);
    std::vector<Vec2> even = evenly(line_, cell, true);
    for (const Shore& step : shore)
        for (size_t i = 0; i < even.size(); i++) {
            Vec2 along = normalized(even[(i + 1) % even.size()] - even[(i + even.size() - 1) % even.size()]);
            Vec2 p = even[i] + Vec2{-along.y, along.x} * step.at;
            if (std::fabs(fromShore(line_, p) - step.at) < cell * 0.2f) scatter.add(p, cell * 0.1f);
        }
    for (const Hill& h : hill)
        for (float ring : {1.f, (1 + h.flat) / 2, h.flat}) {
            float around = 2 * pi * ring * std::max(h.radius.x, h.radius.y);
            int count = std::max(int(around / cell), 1);
            for (int i = 0; i < count; i++) {
                float angle = 2 * pi * float(i) / float(count);
                scatter.add(h.at + h.radius * Vec2{std::cos(angle), std::sin(angle)} * ring, cell * 0.5f);
            }
        }
    for (size_t i = 0; i < path.size(); i++) {
        float half = path[i].width / 2, soft = path[i].soft / 2;
        std::vector<Vec2> steps = evenly(curves_[i], cell * 0.8f, false);
        int corners = steps.size() > 1 ? 2 : std::max(int(2 * pi * half / cell), 6);
        for (float reach : {half - soft, half + soft})
            for (size_t k = 0; k < steps.size(); k++) {
                Vec2 along = steps.size() > 1
                                 ? normalized(steps[std::min(k + 1, steps.size() - 1)] - steps[k ? k - 1 : 0])
                                 : Vec2{1, 0};
                for (int c = 0; c < corners; c++) {
                    float angle = pi / 2 + 2 * pi * float(c) / float(corners);
                    Vec2 way{std::cos(angle), std::sin(angle)};
                    Vec2 p = steps[k] + along * (way.x * reach) + Vec2{-along.y, along.x} * (way.y * reach);
                    if (distanceTo(curves_[i], p, false) > reach - cell * 0.1f)
                        scatter.add(p, std::min(soft, cell * 0.5f));
                }
            }
    }
    Random random;
    Vec2 low = line_[0], high = low;
    for (Vec2 p : line_)
        low = {std::min(low.x, p.x), std::min(low.y, p.y)}, high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    for (float y = low.y; y < high.y; y += cell * 0.87f)
        for (float x = low.x; x < high.x; x += cell) {
            Vec2 p = Vec2{x, y} + random.inCircle() * (cell * 0.25f);
            if (fromShore(line_, p) > shore.back().at + cell * 0.5f) scatter.add(p, cell * 0.7f);
        }

    Solid solid;
    for (Vec2 p : scatter.points) solid.points.push_back({p.x, groundAt(p).height, p.y});
    solid.triangles = triangulate(scatter.points);
    // Seen from above, x and z turn the other way round than x and y.
    for (size_t i = 0; i < solid.triangles.size(); i += 3) std::swap(solid.triangles[i], solid.triangles[i + 1]);
    return solid;
}

void Land::raise(Object& group) const {
    for (Object* child : group.children()) {
        Transform& transform = child->transform();
        Vec3 at = transform.localPosition();
        if (at == Vec3{})
            raise(*child);
        else
            transform.setLocalPosition(at + Vec3{0, groundAt(at.xz()).height, 0});
    }
}

void Land::onRead() {
    if (outline.size() < 3) throw Error("an outline has at least three points");
    if (shore.size() < 2) throw Error("a shore has at least two steps");
    if (cell < 0.05f) throw Error("cells below 0.05 are too many");
    line_ = curveThrough(outline, 8, true);
    for (const Path& p : path) {
        if (p.points.empty()) throw Error("a path has at least one point");
        curves_.push_back(curveThrough(p.points, 8, false));
    }
    Part& part = Part::around(object());
    Solid solid = build();
    Mat4 pose = part.poseOf(object()), back = pose.inverse();
    solid.transform(pose);
    part.melt(solid, false, [&](Vec3 point) -> Part::Look { return {groundAt(back.point(point).xz()).color}; });
    raise(object());
    object().remove(this);
}

} // namespace engine
