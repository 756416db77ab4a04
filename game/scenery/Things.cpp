#include "game/scenery/Things.h"

#include "engine/nav/WalkableGround.h"
#include "engine/shape/Part.h"
#include "engine/shape/Shape.h"

COMPONENT(Things)

void Things::onRead() {
    for (Object* thing : object().children()) {
        if (thing->get<Part>() || !thing->find<Shape>()) continue; // a part moves, and is no ground
        thing->add<Part>();
        thing->add<WalkableGround>();
    }
}
