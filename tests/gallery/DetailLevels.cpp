/*
 * Writes one line per watched object into the Text beside it, anew in each frame. The height comes
 * from the joined bounds of its parts, the triangles from the level chosen for each part.
 */
#include "tests/gallery/DetailLevels.h"

#include "engine/object/Link.h"
#include "engine/render/Renderer.h"

#include <fmt/format.h>

using namespace engine;

COMPONENT(DetailLevels)

float DetailLevels::GetRelativeHeight(const Object& thing) const {
    Bounds all;
    for (const auto& part : thing.findAll<MeshRenderer>(Hidden::Skip)) all.add(part->bounds());
    return camera->shareOfPicture(all.center(), all.size().y);
}

int DetailLevels::GetVisibleLOD(const MeshRenderer& part) const {
    const Transform& place = part.transform();
    const float scale = distance(place.toWorld({1, 0, 0}), place.position());
    const float share = camera->shareOfPicture(part.bounds().nearest(camera->transform().position()), 1);
    // The divisor is how many pixels one unit of the mesh covers at the part's nearest point. With
    // 1000 pixels, a share of 0.1 and a scale of 2 that is 200, so an unseen of 1 allows an error
    // of 0.005.
    return part.mesh()->levelFor(renderer().quality.unseen / (camera->pixels().y * share * scale));
}

void DetailLevels::onFrame() {
    std::string lines;
    for (const Ref<Object>& thing : things) {
        size_t drawn = 0, all = 0;
        for (const auto& part : thing->findAll<MeshRenderer>(Hidden::Skip)) {
            if (!part->mesh()) continue;
            drawn += part->mesh()->triangles(GetVisibleLOD(*part)).size() / 3;
            all += part->mesh()->triangles(0).size() / 3;
        }
        lines += fmt::format("{}{}: {:.0f} % high, {} of {} triangles", lines.empty() ? "" : "\n", thing->name(),
                             100 * GetRelativeHeight(*thing), drawn, all);
    }
    get<Text>()->setText(lines);
}
