/*
 * Builds a cloud copy of a place from the meshes that stand on its walkable ground, all put
 * directly below one preview object. Of makes it hidden and gives it its start pose through
 * ResetPos, which also undoes later moves. Leave destroys it, after a short sinking motion if it
 * is active.
 */
#include "game/scenery/TravelAreaPreview.h"

#include "engine/motion/Motion.h"
#include "engine/nav/WalkableGround.h"
#include "engine/particles/Emitter.h"
#include "engine/render/MeshRenderer.h"
#include "game/scenery/TravelArea.h"
#include "game/scenery/TravelPlace.h"

COMPONENT(TravelAreaPreview)

static bool standsOnLand(const MeshRenderer& mesh) {
    const Object& own = mesh.object();
    // Hidden meshes, particles and materials whose alpha isn't exactly 1 get no likeness.
    return own.shown() && own.findAbove<WalkableGround>() && !own.findAbove<Emitter>() && mesh.material().color.a == 1;
}

static void addLikeness(const MeshRenderer& original, const Object& place, Object& preview) {
    Object& made = Object::make(original.name(), &preview);
    const Transform& pose = original.transform();
    // The copies lose their parents, so their pose is taken relative to the place. A mesh turned
    // by 90 degrees about y, in a place turned by 30, gets 60.
    made.transform().setLocalPosition(place.transform().toLocal(pose.position()));
    made.transform().setLocalRotation(place.transform().rotation().inverse() * pose.rotation());
    made.transform().setLocalScale(pose.scale());
    Material cloud;
    cloud.surface = "preview";
    auto& likeness = made.add<MeshRenderer>();
    likeness.setMesh(original.mesh());
    likeness.setMaterial(cloud);
}

TravelAreaPreview& TravelAreaPreview::Of(const TravelPlace& place, int areaId) {
    constexpr Vec3 belowTheNeighbours{0, -0.06f, 0};
    Object& made = Object::make(place.name() + "_Preview", place.object().parent());
    made.hide();
    for (const Ref<MeshRenderer>& mesh : place.object().findAll<MeshRenderer>())
        if (standsOnLand(*mesh)) addLikeness(*mesh, place.object(), made);

    auto& preview = made.add<TravelAreaPreview>();
    preview.areaId = areaId;
    preview.startPosition = place.startPosition + belowTheNeighbours;
    preview.startAngle = place.startAngle;
    preview.ResetPos();
    return preview;
}

void TravelAreaPreview::Leave() {
    constexpr float seconds = 0.3f, remains = 0.1f;
    constexpr Vec3 belowTheSea{0, -1.5f, 0};
    if (!object().active()) return object().destroyNow();
    scale(this, remains, seconds).ease(Ease::InQuad);
    // Both motions last 0.3 seconds, and the end of this one destroys the object.
    moveLocal(this, transform().localPosition() + belowTheSea, seconds)
        .ease(Ease::InQuad)
        .then(&object(), &Object::destroy);
}

void TravelAreaPreview::ResetPos() {
    transform().setLocalPosition(startPosition);
    transform().setLocalAngles(startAngle);
    transform().setLocalScale(startScale);
}
