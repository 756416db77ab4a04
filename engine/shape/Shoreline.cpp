#include "engine/shape/Shoreline.h"

#include "engine/shape/Solid.h"

namespace engine {

Shoreline::Shoreline(const std::vector<Vec2>& points)
    : points_(curveThrough(points, 8, true)) {}

float Shoreline::inland(Vec2 point) const {
    return distanceTo(points_, point, true) * (isInside(points_, point) ? 1.f : -1.f);
}

float Shoreline::length() const {
    float sum = 0;
    for (size_t i = 0; i < points_.size(); i++) sum += distance(points_[i], points_[(i + 1) % points_.size()]);
    return sum;
}

std::vector<Vec2> Shoreline::moved(float inland, int count) const {
    std::vector<Vec2> line = evenly(points_, length() / float(count), true), result;
    line.resize(size_t(count), line.back()); // the last may be lost or doubled by rounding
    for (int i = 0; i < count; i++) {
        Vec2 along = normalized(line[(i + 1) % count] - line[(i + count - 1) % count]);
        result.push_back(line[i] + Vec2{-along.y, along.x} * inland);
    }
    return result;
}

float distanceTo(const std::vector<Vec2>& line, Vec2 point, bool closed) {
    float nearest = 1e9f;
    size_t count = line.size();
    for (size_t i = 0; i < (closed ? count : std::max<size_t>(count - 1, 1)); i++) {
        Vec2 a = line[i], along = line[(i + 1) % count] - a;
        float t = clamp01(dot(point - a, along) / std::max(dot(along, along), 1e-9f));
        Vec2 away = point - a - along * t;
        nearest = std::min(nearest, dot(away, away));
    }
    return std::sqrt(nearest);
}

bool isInside(const std::vector<Vec2>& line, Vec2 point) {
    bool inside = false;
    for (size_t i = 0, before = line.size() - 1; i < line.size(); before = i++) {
        Vec2 a = line[i], b = line[before];
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y))
            inside = !inside;
    }
    return inside;
}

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

} // namespace engine
