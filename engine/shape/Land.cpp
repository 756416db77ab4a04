#include "engine/math/Random.h"
#include "engine/object/Object.h"
#include "engine/shape/Footpath.h"
#include "engine/shape/Hill.h"
#include "engine/shape/Part.h"
#include "engine/shape/Scatter.h"
#include "engine/shape/Shoreline.h"
#include "engine/shape/Solid.h"
#include "engine/shape/Triangulation.h"

namespace engine {

/// The ground of an island, with the hills and footpaths on the same object. What is written inside its object stands
/// on it, also in groups that were not moved. Like a shape, it melts into the part around it.
class Land : public Component {
public:
    /// A line around the whole island: height and colour of the ground at a distance from the shore line, inland or,
    /// below 0, out in the sea. Of two at the same place each colours its own side, with a clean edge between them.
    struct Shore {
        float at = 0, height = 0;
        float drip = 0; ///< how far it hangs down here and there
        PaletteColor color;
        FIELDS(Shore, at, height, drip, color)
    };

    FIELDS(Land, outline, shore, cell, waterLevel)
    std::vector<Vec2> outline; ///< the shore line seen from above, counter-clockwise, as a curve through its points.
                               ///< Its bends must be wider than the shore reaches inland
    std::vector<Shore> shore;  ///< from the sea inland
    float cell = 0.35f;        ///< length of the edges of its triangles
    float waterLevel = -1.3f;  ///< what is as low, or where the ground is lower, stays at its height

private:
    struct Surface {
        Solid solid;
        std::vector<Color> colors; ///< of its points
    };

    void onRead() override;
    template <class T> std::vector<T*> take();
    Surface build() const;
    void addShore(Surface& surface, int count) const;
    void addFootpaths(Surface& surface) const;
    std::vector<Vec2> inner(const std::vector<Vec2>& rim, const ClosedLine& border) const;
    void raise(Object& group) const;

    float heightOfShore(float inland) const;
    float rise(Vec2 p) const;
    Color paint(Vec2 p, Color color) const;
    float heightAt(Vec2 p) const { return heightOfShore(line_->inland(p)) + rise(p); }

    std::optional<Shoreline> line_;
    std::vector<Hill*> hills_;
    std::vector<Footpath*> footpaths_;
};
COMPONENT(Land)

/// Where the shore hangs over, the upper ground counts.
float Land::heightOfShore(float inland) const {
    if (inland >= shore.back().at) return shore.back().height;
    float height = shore.front().height;
    for (size_t i = 1; i < shore.size(); i++) {
        const Shore &a = shore[i - 1], &b = shore[i];
        if (std::min(a.at, b.at) <= inland && inland <= std::max(a.at, b.at))
            height = std::max(height, lerp(a.height, b.height, inverseLerp(a.at, b.at, inland)));
    }
    return height;
}

float Land::rise(Vec2 p) const {
    float up = 0, down = 0;
    for (const Hill* hill : hills_) {
        float height = hill->height * hill->part(p);
        up = std::max(up, height), down = std::min(down, height);
    }
    return up + down;
}

/// Slow random waves, -1 to 1, so that no large surface is of one colour.
static float patches(Vec2 p) {
    return (std::sin(p.x * 0.9f + 1.7f * std::sin(p.y * 0.6f)) + std::sin(p.y * 1.1f + 2.1f * std::sin(p.x * 0.5f))) /
           2;
}

Color Land::paint(Vec2 p, Color color) const {
    for (const Hill* hill : hills_)
        if (hill->color) color = lerp(color, *hill->color, inverseLerp(0.05f, 0.4f, hill->part(p)));
    float warmth = patches(p + transform().position().xz()); // lands that overlap show no seam
    return color * Color{1 + 0.07f * warmth, 1 + 0.035f * warmth, 1};
}

/// The shore is made of rings around the island, each with `count` points. Where two lie at the same place, their
/// points follow each other: from afar, with fewer triangles, they still hang together.
void Land::addShore(Surface& surface, int count) const {
    auto isEdge = [&](size_t ring) {
        return ring + 1 < shore.size() && shore[ring].at == shore[ring + 1].at &&
               shore[ring].height == shore[ring + 1].height;
    };
    int low = 0, lowSides = 0;
    for (size_t ring = 0; ring < shore.size();) {
        const int high = int(surface.solid.points.size()), sides = isEdge(ring) ? 2 : 1;
        std::vector<Vec2> points = line_->moved(shore[ring].at, count);
        for (int i = 0; i < count; i++)
            for (int side = 0; side < sides; side++) {
                const Shore& step = shore[ring + size_t(side)];
                Vec2 p = points[i];
                float around = 2 * pi * float(i) / float(count), waves = std::round(line_->length() / 2.4f);
                float drip =
                    step.drip * (std::sin(around * waves) + std::sin(around * std::round(waves * 1.7f) + 1)) / 2;
                surface.solid.points.push_back({p.x, step.height + drip + rise(p), p.y});
                surface.colors.push_back(&step == &shore.back() ? paint(p, step.color) : Color(step.color));
            }
        for (int i = 0; i < count && ring > 0; i++) {
            auto below = [&](int at) { return low + (at + 1) * lowSides - 1; };
            int next = (i + 1) % count;
            surface.solid.addQuad(below(i), high + i * sides, high + next * sides, below(next));
        }
        low = high, lowSides = sides, ring += size_t(sides);
    }
}

/// They lie a little above the grass, so that their edges are clean.
void Land::addFootpaths(Surface& surface) const {
    for (const Footpath* footpath : footpaths_) {
        Solid path = footpath->build();
        int first = int(surface.solid.points.size());
        for (Vec3 p : path.points) {
            surface.solid.points.push_back({p.x, heightAt(p.xz()) + 0.035f, p.z});
            surface.colors.push_back(paint(p.xz(), footpath->color));
        }
        for (int corner : path.triangles) surface.solid.triangles.push_back(first + corner);
    }
}

/// Corners lie along the edges of hills and hollows, as the eye sees them.
std::vector<Vec2> Land::inner(const std::vector<Vec2>& rim, const ClosedLine& border) const {
    Scatter scatter(cell);
    for (Vec2 p : rim) scatter.add(p, 0);
    auto add = [&](Vec2 p, float gap) {
        if (border.isAround(p) && !border.isWithin(cell * 0.5f, p)) scatter.add(p, gap);
    };
    for (const Hill* hill : hills_)
        for (float up : {0.f, 0.25f, 0.5f, 1.f}) { // closer at the foot, where a footpath bends upwards
            const float ring = lerp(1.f, hill->flat, up);
            int count = std::max(int(2 * pi * ring * std::max(hill->radius.x, hill->radius.y) / cell), 1);
            for (int i = 0; i < count; i++) {
                float angle = 2 * pi * float(i) / float(count);
                add(hill->at + hill->radius * Vec2{std::cos(angle), std::sin(angle)} * ring, cell * 0.5f);
            }
        }
    Random random;
    Vec2 low = rim[0], high = low;
    for (Vec2 p : rim)
        low = {std::min(low.x, p.x), std::min(low.y, p.y)}, high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    for (float y = low.y; y < high.y; y += cell * 0.87f)
        for (float x = low.x; x < high.x; x += cell) add(Vec2{x, y} + random.inCircle() * (cell * 0.25f), cell * 0.7f);
    return scatter.points();
}

Land::Surface Land::build() const {
    int count = std::max(int(line_->length() / (cell * 0.7f)), 8), rimStart = int(shore.size() - 1) * count;
    Surface surface;
    addShore(surface, count);
    std::vector<Vec2> rim = line_->moved(shore.back().at, count);
    ClosedLine border(rim, cell);
    std::vector<Vec2> points = inner(rim, border);
    for (size_t i = rim.size(); i < points.size(); i++) {
        Vec2 p = points[i];
        surface.solid.points.push_back({p.x, shore.back().height + rise(p), p.y});
        surface.colors.push_back(paint(p, shore.back().color));
    }
    std::vector<int> triangles = triangulate(points);
    for (size_t i = 0; i < triangles.size(); i += 3) {
        int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
        if (!border.isAround((points[a] + points[b] + points[c]) / 3)) continue;
        // Seen from above, x and z turn the other way round than x and y.
        surface.solid.add(rimStart + b, rimStart + a, rimStart + c);
    }
    addFootpaths(surface);
    return surface;
}

void Land::raise(Object& group) const {
    for (Object* child : group.children()) {
        Transform& transform = child->transform();
        Vec3 at = transform.localPosition();
        if (at == Vec3{})
            raise(*child);
        else if (float height = heightAt(at.xz()); height > waterLevel && at.y > waterLevel)
            transform.setLocalPosition(at + Vec3{0, height, 0});
    }
}

template <class T> std::vector<T*> Land::take() {
    std::vector<T*> found;
    for (Component* component : object().components())
        if (T* wanted = dynamic_cast<T*>(component)) found.push_back(wanted);
    return found;
}

void Land::onRead() {
    if (outline.size() < 3) throw Error("an outline has at least three points");
    if (shore.size() < 2) throw Error("a shore has at least two steps");
    if (cell < 0.05f) throw Error("cells below 0.05 are too many");
    line_.emplace(outline);
    hills_ = take<Hill>();
    footpaths_ = take<Footpath>();

    Part& part = Part::around(object());
    Surface surface = build();
    surface.solid.transform(transform().matrixWithin(part.object()));
    part.melt(surface.solid, false, [&](size_t point) -> Part::Look { return {surface.colors[point]}; });
    raise(object());
    for (Hill* hill : hills_) object().remove(hill);
    for (Footpath* footpath : footpaths_) object().remove(footpath);
    object().remove(this);
}

} // namespace engine
