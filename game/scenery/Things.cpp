/*
 * When read, turns direct children that hold a shape into parts with walkable ground of their own,
 * and tells which meshes are solid pieces of such things. Deeper objects stay pieces of their
 * child.
 */
#include "game/scenery/Things.h"

#include "engine/nav/WalkableGround.h"
#include "engine/render/MeshRenderer.h"
#include "engine/shape/Part.h"
#include "engine/shape/Shape.h"
#include "game/actors/BaseActor.h"

COMPONENT(Things)

bool Things::Owns(const MeshRenderer& mesh) {
    return mesh.get<Part>() && !mesh.material().surface && !mesh.object().findAbove<Pebblestone::Actor::BaseActor>();
}

void Things::onRead() {
    for (Object* thing : object().children()) {
        if (thing->get<Part>() || !thing->find<Shape>()) continue; // a part moves, and is no ground
        thing->add<Part>();
        thing->add<WalkableGround>();
    }
}
