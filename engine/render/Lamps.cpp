#include "engine/render/Lamps.h"

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Shader.h"

namespace engine {

static constexpr size_t most = 24; ///< as many as the shader has room for

void Lamps::choose(const std::vector<Ref<Light>>& lights, const Camera& camera, const Frustum& frustum,
                   float strength) {
    places_.clear(), colors_.clear(), seen_.clear();
    if (strength <= 0) return;
    for (const Ref<Light>& light : lights) {
        if (light->kind != LightKind::Lamp || !(camera.layers & layerBit(light->object().layer()))) continue;
        Vec3 place = light->transform().position(), reach = Vec3{1, 1, 1} * light->range;
        Bounds lit;
        lit.add(place - reach), lit.add(place + reach);
        if (!frustum.touches(lit)) continue;
        float away = std::max(distance(place, camera.transform().position()), 0.01f);
        seen_.emplace_back(light->range * light->intensity / away, light.get());
    }
    if (seen_.size() > most) {
        std::nth_element(seen_.begin(), seen_.begin() + most, seen_.end(), std::greater());
        seen_.resize(most);
    }
    for (auto [size, light] : seen_) {
        Color color = light->color.linear();
        Vec3 place = light->transform().position();
        places_.push_back({place.x, place.y, place.z, light->range});
        colors_.push_back(Vec4{color.r, color.g, color.b, 0} * (light->intensity * strength));
    }
}

void Lamps::apply(const Shader& shader) const {
    shader.set("lampCount", int(places_.size()));
    if (places_.empty()) return;
    shader.set("lampPlaces", places_);
    shader.set("lampColors", colors_);
}

} // namespace engine
