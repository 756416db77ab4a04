#include "engine/render/Lamps.h"

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Shader.h"

namespace engine {

/// As many as the shader has room for. The fullest island shows 45 at once. With them the smallest phones spend some
/// three milliseconds of a frame on lamps, and less than one on those of a usual evening.
static constexpr size_t most = 48;

void Lamps::choose(const std::vector<Ref<Light>>& lights, const Camera& camera, const Frustum& frustum,
                   float strength) {
    places_.clear(), colors_.clear(), seen_.clear();
    if (strength <= 0) return;
    for (const Ref<Light>& light : lights) {
        if (light->kind != LightKind::Lamp || !(camera.layers & layerBit(light->object().layer()))) continue;
        const Vec3 place = light->transform().position();
        const float away = std::max(distance(place, camera.transform().position()), 0.01f);
        const float size = light->range * light->intensity / away * frustum.nearness(place, light->range);
        if (size > 0) seen_.emplace_back(size, light.get());
    }
    float leftOut = 0; // the largest of those
    if (seen_.size() > most) {
        std::nth_element(seen_.begin(), seen_.begin() + most, seen_.end(), std::greater());
        leftOut = seen_[most].first;
        seen_.resize(most);
    }
    for (auto [size, light] : seen_) {
        // Whoever is about to make way for another is dim by then, so that none blinks as the view moves.
        const float share = leftOut > 0 ? inverseLerp(leftOut, 1.15f * leftOut, size) : 1;
        Color color = light->color.linear();
        Vec3 place = light->transform().position();
        places_.push_back({place.x, place.y, place.z, 1 / light->range});
        colors_.push_back(Vec4{color.r, color.g, color.b, 0} * (light->intensity * strength * share));
    }
}

void Lamps::apply(const Shader& shader) const {
    shader.set("lampCount", int(places_.size()));
    if (places_.empty()) return;
    shader.set("lampPlaces", places_);
    shader.set("lampColors", colors_);
}

} // namespace engine
